import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { BackButton } from '../../component/bars/BackButton'
import { NavBar } from '../../component/bars/NavBar'
import { Press } from '../../component/buttons/Press'
import { GradientGround } from '../../component/layout/GradientGround'
import { Page } from '../../component/layout/Page'
import { NetImage } from '../../component/media/NetImage'
import { w1 } from '../../component/screenScale'
import { AppText } from '../../component/text/AppText'
import { colors, radius, type } from '../../component/theme'
import { merchantCalls } from '../../core/calls/merchants'
import { useMount } from '../../core/hooks/lifetime'
import { useScreen } from '../../core/hooks/useScreen'
import { openView } from '../../core/routing/open'
import { touchRouterWechat } from '../../core/routing/wechatRoute'
import { service } from '../../core/service'
import type { Enterprise } from '../../core/types/enterprise'
import type { ShortVideoRecord } from '../../core/types/shortVideo'
import { getMerchantInfoHeadimg } from '../../core/utils/enterpriseLabels'
import { darkColors } from '../look'
import { shortVideoApi } from '../shortVideoApi'
import { ShortVideoTile } from './ShortVideoTile'
import { GRID_PAGE, VideoGrid } from './VideoGrid'

const { merchantInfo } = service(merchantCalls)
const RELOAD_ON = ['shortVideoListRefresh'] as const

function EnterpriseRow({ enterprise }: { enterprise: Enterprise }) {
  const { code, name } = enterprise
  const uri = getMerchantInfoHeadimg(enterprise)
  return (
    <View style={styles.row}>
      {Boolean(uri) && (
        <NetImage
          source={{ uri }}
          width={w1(56)}
          height={w1(56)}
          borderRadius={radius.card}
          borderWidth={1}
        />
      )}
      <AppText numberOfLines={1} style={styles.name}>
        {name}
      </AppText>
      <Press onPress={() => touchRouterWechat(code, 'home', { code })} style={styles.button}>
        <AppText style={styles.buttonText}>查看企业</AppText>
      </Press>
    </View>
  )
}

/** The wall of an enterprise's published videos. */
export default function MerchantShortVideoHome({ merchantCode }: { merchantCode?: string }) {
  const { latest } = useScreen()
  const [enterprise, setEnterprise] = useState<Enterprise | null>(null)

  const loadEnterprise = async () => {
    const answer = merchantCode ? await latest(merchantInfo(merchantCode)) : null
    if (answer?.success) setEnterprise(answer.data)
  }
  useMount(loadEnterprise)

  const request = (pageIndex: number) =>
    merchantCode ? shortVideoApi.getVideoList({ pageIndex, pageLimit: GRID_PAGE, merchantCode }) : null

  const play = (data: ShortVideoRecord[], index: number) => {
    if (enterprise?.code)
      openView('ShortVideoDetailListSecond', { merchantCode: enterprise.code, data, index, uiType: 'C' })
  }

  const header = (
    <View style={styles.header}>
      <GradientGround from={darkColors.ground} to={colors.main} />
      <NavBar backgroundColor="transparent" statusBarIsWhite leftView={<BackButton white />} />
      {enterprise && <EnterpriseRow enterprise={enterprise} />}
    </View>
  )
  return (
    <Page header={header} scroll={false}>
      <VideoGrid
        request={request}
        reloadOn={RELOAD_ON}
        emptyText="暂无视频"
        onPull={loadEnterprise}
        renderTile={(data, index, loaded) => (
          <ShortVideoTile data={data} onPress={() => play(loaded(), index)} />
        )}
      />
    </Page>
  )
}

const styles = StyleSheet.create({
  header: { height: w1(191) },
  row: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: w1(12), paddingHorizontal: w1(16) },
  name: { ...type.heading, flex: 1, color: darkColors.text },
  button: {
    paddingHorizontal: w1(14),
    paddingVertical: w1(6),
    borderRadius: radius.pill,
    backgroundColor: colors.surface,
  },
  buttonText: { ...type.body, color: colors.main },
})
