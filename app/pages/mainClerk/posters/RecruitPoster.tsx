import Handshake from 'lucide-react-native/icons/handshake'
import Rocket from 'lucide-react-native/icons/rocket'
import type { Ref } from 'react'
import { StyleSheet, View } from 'react-native'
import { QRCode } from '../../../component/graphics/QRCode'
import { GradientGround } from '../../../component/layout/GradientGround'
import { CapturedView } from '../../../component/media/CapturedView'
import { Portrait } from '../../../component/media/Portrait'
import { w1 } from '../../../component/screenScale'
import { AppText } from '../../../component/text/AppText'
import { colors, radius, type } from '../../../component/theme'
import type { Capturable } from '../../../core/native/types'
import { BUSINESS_PARTNER } from '../../../core/types/card'
import type { Enterprise } from '../../../core/types/enterprise'
import { common } from '../parts/common'
import { roleLabel } from '../parts/labels'
import type { PosterLook } from './inviteLinks'

const glassColors = { bubble: '#FFFFFF1F', sign: '#FFFFFF2E' }

interface Props {
  look: PosterLook
  link: string
  merchant: Enterprise | null
  ref: Ref<Capturable>
}

export const RECRUIT_POSTER = { width: w1(330), height: w1(520) }

/** A poster that invites to become a partner, with the code that leads to the application. */
export function RecruitPoster({ look, link, merchant, ref }: Props) {
  const isBusiness = look.role === BUSINESS_PARTNER
  const Icon = isBusiness ? Rocket : Handshake
  return (
    <CapturedView ref={ref} style={styles.poster}>
      <GradientGround from={look.from} to={look.to} />
      <View style={[styles.bubble, styles.upper]} />
      <View style={[styles.bubble, styles.lower]} />
      <AppText style={styles.line}>诚 邀 您 成 为</AppText>
      <AppText style={styles.role}>{roleLabel(look.role)}</AppText>
      <AppText style={styles.line}>
        {isBusiness ? '带团队 · 拓市场 · 共成长' : '分享好物 · 轻松赚佣金'}
      </AppText>
      <View style={styles.sign}>
        <Icon size={w1(76)} strokeWidth={1.4} color={colors.onMain} />
      </View>
      <View style={styles.enterprise}>
        {merchant && <Portrait address={merchant.headimg} size={64} />}
        <View style={common.texts}>
          <AppText numberOfLines={2} style={type.strong}>
            {merchant?.name}
          </AppText>
          <AppText style={[type.note, { color: look.accent }]}>{merchant?.tagName}</AppText>
        </View>
        {link !== '' && <QRCode value={link} size={w1(76)} />}
      </View>
      <AppText style={styles.hint}>长按识别二维码，申请加入</AppText>
    </CapturedView>
  )
}

const styles = StyleSheet.create({
  poster: { ...RECRUIT_POSTER, alignItems: 'center', paddingTop: w1(48), overflow: 'hidden' },
  bubble: {
    position: 'absolute',
    width: w1(220),
    height: w1(220),
    borderRadius: radius.pill,
    backgroundColor: glassColors.bubble,
  },
  upper: { top: -w1(80), right: -w1(70) },
  lower: { top: w1(220), left: -w1(110) },
  line: { ...type.label, color: colors.onMain },
  role: { fontSize: 42, lineHeight: 62, fontWeight: '800', color: colors.onMain },
  sign: { marginTop: w1(28), padding: w1(28), borderRadius: radius.pill, backgroundColor: glassColors.sign },
  enterprise: {
    position: 'absolute',
    left: w1(14),
    right: w1(14),
    bottom: w1(56),
    flexDirection: 'row',
    alignItems: 'center',
    gap: w1(10),
    padding: w1(12),
    borderRadius: radius.card,
    backgroundColor: colors.surface,
  },
  hint: { ...type.note, position: 'absolute', bottom: w1(22), color: colors.onMain },
})
