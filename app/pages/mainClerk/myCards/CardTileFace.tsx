import type { ComponentType } from 'react'
import { StyleSheet, View } from 'react-native'
import { companyOf, hasEnterprise, PENDING } from '../../../card/detail/cardFacts'
import type { clerkCardThemes } from '../../../card/detail/clerkCardThemes'
import { CardCodeButton } from '../../../card/detail/parts/OwnCardChooser'
import { Press } from '../../../component/buttons/Press'
import { Portrait } from '../../../component/media/Portrait'
import { w1 } from '../../../component/screenScale'
import { AppText } from '../../../component/text/AppText'
import { CountBadge } from '../../../component/text/CountBadge'
import { Tag } from '../../../component/text/Tag'
import { colors, type } from '../../../component/theme'
import type { ClerkCard } from '../../../core/types/card'
import { common } from '../parts/common'
import { roleLabel } from '../parts/labels'
import { tileColors } from './tileColors'

export interface TileAction {
  label: string
  Icon: ComponentType<{ size?: number; color?: string }>
  run: () => void
  /** A red count over the icon. */
  badge?: number
}

interface Props {
  card: ClerkCard
  theme: ReturnType<typeof clerkCardThemes.getStylesByMerchantType>
  /** A text after the position. */
  note?: string
  actions: TileAction[]
  onPress: () => void
}

/** The holder, his enterprise, and the icons of the tile's actions. */
export function CardTileFace({ card, theme, note, actions, onPress }: Props) {
  const { fontColor, subFontColor, partnerBox, partnerFont, companyRoleIcon: kind } = theme
  const small = [type.note, styles.small, { color: subFontColor }]
  return (
    <View style={common.fill}>
      <Press onPress={onPress} activeOpacity={0.85} style={styles.face}>
        <View style={common.beside}>
          <Portrait address={card.headimg} size={44} round />
          <View style={styles.texts}>
            <View style={common.line}>
              <AppText numberOfLines={1} style={[common.name, { color: fontColor }]}>
                {card.name}
              </AppText>
              <Tag
                text={hasEnterprise(card) ? roleLabel(card.role) : '临时名片'}
                color={partnerFont}
                ground={partnerBox}
              />
              {card.status === PENDING && <Tag text="审核中" color={colors.onMain} ground={colors.badge} />}
              {card.merchantType === '365' && hasEnterprise(card) && (
                <Tag text="智能名片" color={colors.onMain} ground={tileColors.tag} />
              )}
            </View>
            <AppText numberOfLines={1} style={small}>
              {[card.position, note].filter(Boolean).join(' · ')}
            </AppText>
          </View>
        </View>
        <View style={[common.line, { marginRight: actions.length * w1(30) }]}>
          {kind && <Tag text={kind.label} color={colors.onMain} ground={kind.color} />}
          <AppText numberOfLines={1} style={small}>
            {companyOf(card)}
          </AppText>
        </View>
      </Press>
      {hasEnterprise(card) && (
        <View style={styles.code}>
          <CardCodeButton card={card} color={fontColor} />
        </View>
      )}
      <View style={styles.actions}>
        {actions.map(({ label, Icon, run, badge }) => (
          <Press
            key={label}
            accessibilityLabel={label}
            aria-valuetext={`${badge || ''}`}
            onPress={run}
            style={styles.action}
          >
            <Icon size={w1(17)} color={fontColor} />
            <CountBadge type="number" count={badge} fontSize={10} propsStyles={styles.badge} />
          </Press>
        ))}
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  face: {
    flex: 1,
    justifyContent: 'space-between',
    paddingHorizontal: w1(12),
    paddingTop: w1(12),
    paddingBottom: w1(11),
  },
  texts: { flex: 1, marginRight: w1(28) },
  small: { flexShrink: 1, opacity: 0.9 },
  code: { position: 'absolute', top: w1(14), right: w1(13) },
  actions: { position: 'absolute', right: w1(8), bottom: w1(3), flexDirection: 'row' },
  action: { width: w1(30), height: w1(32), alignItems: 'center', justifyContent: 'center' },
  badge: { position: 'absolute', top: -w1(2), right: -w1(3) },
})
