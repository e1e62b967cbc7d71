import type { Ref } from 'react'
import { Image, type ImageSourcePropType, StyleSheet, View } from 'react-native'
import { CapturedView } from '../../component/media/CapturedView'
import { NetImage } from '../../component/media/NetImage'
import { w1 } from '../../component/screenScale'
import { AppText } from '../../component/text/AppText'
import { colors, radius } from '../../component/theme'
import type { Capturable } from '../../core/native/types'
import type { Enterprise } from '../../core/types/enterprise'
import { filter365Name, getMerchantInfoHeadimg } from '../../core/utils/enterpriseLabels'
import { toSource } from '../../core/utils/mediaAddress'
import { posterColors } from './posterColors'

export const LIVE_POSTER = { width: w1(375), height: w1(667) }
const LOGO = w1(64)
const CODE = w1(76)

export interface LiveLook {
  ground: ImageSourcePropType
  /** Colour of the line that names the enterprise's industry. */
  color: string
}

interface Props {
  look: LiveLook
  merchant: Enterprise | null
  /** Address of the code's picture; "" while there is none. */
  code: string
  /** Refs to the poster and to the box of its code, which are saved as pictures. */
  view: Ref<Capturable>
  codeView: Ref<Capturable>
}

/** Invites people to the live room of an enterprise. */
export function LiveRoomPoster({ look, merchant, code, view, codeView }: Props) {
  return (
    <CapturedView ref={view} style={styles.poster}>
      <Image source={look.ground} resizeMode="stretch" style={styles.ground} />
      {merchant && (
        <View style={styles.merchant}>
          <NetImage
            source={toSource(getMerchantInfoHeadimg(merchant))}
            width={LOGO}
            height={LOGO}
            borderRadius={radius.control}
            thumbnailRatio={1.5}
            quality={50}
            isOptional
          />
          <View style={styles.texts}>
            <AppText numberOfLines={2} style={styles.name}>
              {filter365Name(merchant.name)}
            </AppText>
            <AppText style={[styles.tag, { color: look.color }]}>{merchant.tagName}</AppText>
          </View>
        </View>
      )}
      {Boolean(code) && (
        <CapturedView ref={codeView} style={styles.code}>
          <NetImage source={code} width={CODE} height={CODE} />
          <AppText style={styles.hint}>【扫码看直播】</AppText>
        </CapturedView>
      )}
    </CapturedView>
  )
}

const styles = StyleSheet.create({
  poster: { ...LIVE_POSTER, backgroundColor: posterColors.liveGround },
  ground: { ...StyleSheet.absoluteFill, width: '100%', height: '100%' },
  merchant: {
    position: 'absolute',
    bottom: w1(38),
    width: '100%',
    flexDirection: 'row',
    gap: w1(8),
    paddingHorizontal: w1(24),
  },
  texts: { height: LOGO, justifyContent: 'space-between' },
  name: { width: w1(160), fontSize: 14, fontWeight: '500', color: colors.text },
  tag: { fontSize: 12 },
  code: {
    position: 'absolute',
    right: w1(24),
    bottom: w1(16),
    alignItems: 'center',
    padding: w1(4),
    backgroundColor: colors.surface,
  },
  hint: { marginTop: w1(4), fontSize: 12, color: colors.muted },
})
