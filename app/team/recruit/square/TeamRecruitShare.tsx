import { useRef, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { StatusBarView } from '../../../component/bars/StatusBarView'
import { GradientGround } from '../../../component/layout/GradientGround'
import { Page } from '../../../component/layout/Page'
import { CapturedImage } from '../../../component/media/CapturedImage'
import { CapturedView } from '../../../component/media/CapturedView'
import { w1 } from '../../../component/screenScale'
import { ShareSheetView } from '../../../component/shareModule/ShareSheetView'
import { friend, moments, type ShareTarget, save } from '../../../component/shareModule/shareTargets'
import { AppText } from '../../../component/text/AppText'
import { colors, type } from '../../../component/theme'
import { useMount } from '../../../core/hooks/lifetime'
import { useScreen } from '../../../core/hooks/useScreen'
import type { Capturable } from '../../../core/native/types'
import { saveView, sendView } from '../../../core/share/viewPictures'
import { wechatScene } from '../../../core/share/wechatSender'
import { d } from '../../../core/state'
import { toast } from '../../../core/toast'
import { resizeImg, toSource } from '../../../core/utils/mediaAddress'
import { look } from '../../look'
import { advertPictures } from '../advertPictures'
import { advertApi } from '../api'
import type { StaffingAd } from '../calls'
import { ADVERT_PAGE } from './RecruitAdSharePanel'

const TARGETS: ShareTarget<string>[] = [friend, moments, save]

const posterColors = { from: '#7C8CFF', to: '#1F4FD6' }

const HEIGHT = w1(610)

/** The poster of an advert, with the code that opens it. */
export default function TeamRecruitShare({ data }: { data: StaffingAd }) {
  const { latest, exitView } = useScreen()
  const poster = useRef<Capturable>(null)
  const [code, setCode] = useState('')
  const [scale, setScale] = useState(0.8)

  useMount(async () => {
    const { id, merchant } = data
    if (!merchant?.code || !d.user?.code) return
    const scene = `${d.user.code}$${id}`
    const answer = await latest(
      advertApi.wxmlQrcodeMapOther({
        userId: d.user.id,
        merchantCode: merchant.code,
        width: 256,
        scene,
        page: ADVERT_PAGE,
      }),
    )
    if (answer?.success) setCode(answer.data ?? '')
    else if (answer) toast('获取二维码失败！')
  })

  const share = (channel: string) =>
    channel === 'save' ? saveView(poster) : sendView(wechatScene(channel), poster)

  const [picture] = advertPictures(data)
  return (
    <View
      style={look.fill}
      onLayout={({ nativeEvent }) => setScale(Math.min(1, nativeEvent.layout.height / w1(840)))}
    >
      <Page
        header={<StatusBarView />}
        contentStyle={styles.stage}
        foot={
          <ShareSheetView
            header={<AppText style={look.note}>分享海报</AppText>}
            targets={TARGETS}
            onChannel={share}
            onCancel={exitView}
          />
        }
      >
        <View style={{ transform: [{ scale }], marginVertical: (HEIGHT * (scale - 1)) / 2 }}>
          <CapturedView ref={poster} style={styles.poster}>
            <GradientGround from={posterColors.from} to={posterColors.to} />
            <View style={styles.frame}>
              {Boolean(picture) && (
                <CapturedImage
                  source={toSource(resizeImg(picture, Math.round(w1(556)), Math.round(w1(800)), 'fill'))}
                  style={styles.picture}
                />
              )}
            </View>
            <AppText numberOfLines={5} style={styles.text}>
              {data.description}
            </AppText>
            <View style={styles.code}>
              {Boolean(code) && (
                <CapturedImage testID="advert-code" source={toSource(code)} style={look.fill} />
              )}
            </View>
          </CapturedView>
        </View>
      </Page>
    </View>
  )
}

const styles = StyleSheet.create({
  stage: { alignItems: 'center' },
  poster: { width: w1(335), height: HEIGHT, alignItems: 'center', backgroundColor: colors.surface },
  frame: {
    width: w1(291),
    height: w1(413),
    marginTop: w1(35),
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 6,
    backgroundColor: colors.surface,
  },
  picture: { width: w1(278), height: w1(400) },
  text: {
    ...type.body,
    position: 'absolute',
    top: w1(456),
    left: w1(26),
    width: w1(178),
    fontWeight: '500',
    color: colors.onMain,
  },
  code: {
    position: 'absolute',
    top: w1(458),
    right: w1(22),
    width: w1(100),
    height: w1(100),
    overflow: 'hidden',
    borderRadius: 6,
    backgroundColor: colors.surface,
  },
})
