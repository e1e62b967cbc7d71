import Share2 from 'lucide-react-native/icons/share-2'
import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { BackButton } from '../../component/bars/BackButton'
import { BarButton } from '../../component/bars/BarButton'
import { Press } from '../../component/buttons/Press'
import { HomeSharePopup } from '../../component/dialogs/HomeSharePopup'
import { Page } from '../../component/layout/Page'
import { w1 } from '../../component/screenScale'
import { SharePanel } from '../../component/shareModule/SharePanel'
import { PastDueRenewPrompt } from '../../component/states/PastDueRenewPrompt'
import { AppText } from '../../component/text/AppText'
import { colors, pageMargin, type } from '../../component/theme'
import { useBackKey, useMount } from '../../core/hooks/lifetime'
import { useModel } from '../../core/hooks/Model'
import { useReturn } from '../../core/hooks/useReturn'
import { useScreen } from '../../core/hooks/useScreen'
import { statusBarHeight } from '../../core/native/insets'
import { PagerList } from '../../large_list/PagerList'
import { storeApi } from '../api'
import { look, roomColors } from '../room/look'
import { CoverCard, LivePrecastItem, RecordingItem } from './CoverCard'
import { DetailsBanner } from './DetailsBanner'
import { LivePage } from './LivePage'
import type { LiveDetailsParams } from './params'

type Sharing = 'choice' | 'simple' | 'home' | 'precast' | null

const CHANNELS = ['微信', '朋友圈', '链接']

interface HeaderProps {
  page: LivePage
  params: LiveDetailsParams
  onSharePrecast: () => void
}

function Header({ page, params, onSharePrecast }: HeaderProps) {
  const [{ data, liveStatus, precast, role }] = useModel(page)
  const { liveImage, liveTitle, watchPeopleNumber = 0 } = params
  if (!data) return null
  return (
    <View>
      <DetailsBanner
        data={data}
        isStaff={[0, 1, 2].includes(role)}
        onHome={page.openHome}
        onCollect={page.collect}
      />
      {Boolean(liveStatus?.live) && (
        <CoverCard
          tag="直播中"
          cover={liveImage ?? data.headimg}
          title={liveTitle ?? data.name}
          line={watchPeopleNumber > 0 ? `${watchPeopleNumber}人观看` : ''}
          onPress={page.enterRoom}
          button={['进入直播', page.enterRoom]}
        />
      )}
      {precast?.title ? (
        <LivePrecastItem tag="预播" data={precast} button={['分享', onSharePrecast]} />
      ) : null}
      <AppText style={styles.heading}>录播</AppText>
    </View>
  )
}

interface ShareProps {
  page: LivePage
  sharing: Sharing
  onChoose: (sharing: Sharing) => void
}

function Share({ page, sharing, onChoose }: ShareProps) {
  const [{ data, precast, role }] = useModel(page)
  const close = () => onChoose(null)
  if (!data) return null
  if (sharing === 'choice')
    return (
      <View style={StyleSheet.absoluteFill}>
        <Press onPress={close} accessibilityLabel="收起" style={look.fill} />
        <HomeSharePopup
          top={statusBarHeight() + w1(48)}
          onSimple={() => onChoose('simple')}
          onNormal={() => onChoose('home')}
        />
      </View>
    )
  const subject =
    sharing === 'precast'
      ? ({ type: 'presowing', data: precast, titleString: precast?.title, imgUrl: precast?.bgUrl } as const)
      : ({
          type: 'merchant',
          data,
          titleString: data.name,
          descriptionString: data.intro,
          imgUrl: data.headimg,
        } as const)
  return (
    <SharePanel
      {...subject}
      isShow={sharing !== null}
      isAlone={sharing !== 'home'}
      tempHiddenGround={sharing === 'precast'}
      isStaff={role}
      merchantCode={data.code}
      userId={data.userId}
      bottomArray={CHANNELS}
      onClose={close}
    />
  )
}

/** The live page of an enterprise: its room, its next pre-broadcast and its recordings. */
export default function LiveForDetails(params: LiveDetailsParams) {
  const screen = useScreen()
  const [{ status, data, paging }, page] = useModel(() => new LivePage(screen, params))
  const [sharing, setSharing] = useState<Sharing>(null)

  useMount(() => {
    page.load()
    storeApi.bizUserMerchantVisit(params.code)
  })
  // The user may have collected the enterprise on its home.
  useReturn(page.renewEnterprise)
  // The back key closes dialogs by itself, but not this menu.
  useBackKey(() => {
    if (sharing === 'choice') setSharing(null)
    return sharing === 'choice'
  })

  const shareButton = data && (
    <BarButton onPress={() => setSharing('choice')}>
      <Share2 size={w1(20)} color={colors.onMain} accessibilityLabel="分享" />
    </BarButton>
  )
  return (
    <View style={look.fill}>
      <Page
        title={<AppText style={look.title}>直播详情</AppText>}
        back={<BackButton white />}
        right={shareButton}
        barProps={{ backgroundColor: roomColors.night, statusBarIsWhite: true }}
        status={status}
        onRetry={page.load}
        scroll={false}
      >
        <PagerList
          pager={page.pager}
          paging={paging}
          header={<Header page={page} params={params} onSharePrecast={() => setSharing('precast')} />}
          emptyText="暂无录播内容"
          onRefresh={page.load}
          renderItem={file => <RecordingItem data={file} onPress={() => page.watch(file)} />}
        />
      </Page>
      <PastDueRenewPrompt merchantData={data} />
      <Share page={page} sharing={sharing} onChoose={setSharing} />
    </View>
  )
}

const styles = StyleSheet.create({
  heading: { ...type.title, marginTop: w1(20), marginHorizontal: pageMargin },
})
