import QrCode from 'lucide-react-native/icons/qr-code'
import { StyleSheet, View } from 'react-native'
import { Press } from '../../../component/buttons/Press'
import { Portrait } from '../../../component/media/Portrait'
import { w1 } from '../../../component/screenScale'
import { AppText } from '../../../component/text/AppText'
import { Tag } from '../../../component/text/Tag'
import { colors, type } from '../../../component/theme'
import { openView } from '../../../core/routing/open'
import { BUSINESS_PARTNER, type ClerkCard } from '../../../core/types/card'
import { cardRow } from '../picker/rowStyles'
import { enterEnterpriseGroup, openStaffList, UNDER_AUDIT } from './cardOperations'

interface Props {
  data: ClerkCard
  onPress?: (card: ClerkCard) => void
  /** With this handler the row also has buttons for the enterprise's staff and group. */
  onMore?: (card: ClerkCard, cover?: string) => void
}

function CodeButton({ card }: { card: ClerkCard }) {
  if (card.merchantCode === 'temporary') return null
  if (card.status === UNDER_AUDIT) return <AppText style={styles.audit}>审核中</AppText>
  return (
    <Press
      accessibilityLabel="名片码"
      hitSlop={10}
      onPress={() => openView('MerchantClerkQrcode', { data: card })}
    >
      <QrCode size={w1(22)} color={colors.text} />
    </Press>
  )
}

/** One of the user's cards, with its enterprise. */
export function EnterpriseCardRow({ data: card, onPress, onMore }: Props) {
  const operations = onMore && {
    成员: () => openStaffList(card),
    企业群: () => enterEnterpriseGroup(card),
    更多: () => onMore(card, card.merchantBgUrls?.[0]),
  }
  return (
    <Press accessibilityRole="none" onPress={() => onPress?.(card)} style={cardRow.card}>
      <Portrait address={card.headimg} size={56} />
      <View style={cardRow.texts}>
        <View style={cardRow.line}>
          <AppText numberOfLines={1} style={cardRow.title}>
            {card.name || '我的名字'}
          </AppText>
          {card.role === BUSINESS_PARTNER && <Tag text="事业合伙人" color={colors.warning} />}
        </View>
        <AppText numberOfLines={1} style={cardRow.note}>
          {card.position || '职位'}
        </AppText>
        <AppText numberOfLines={1} style={cardRow.note}>
          {card.merchantName || card.company}
        </AppText>
        {operations && (
          <View style={styles.operations}>
            {Object.entries(operations).map(([label, run]) => (
              <Press key={label} hitSlop={8} onPress={run}>
                <AppText style={styles.operation}>{label}</AppText>
              </Press>
            ))}
          </View>
        )}
      </View>
      <CodeButton card={card} />
    </Press>
  )
}

const styles = StyleSheet.create({
  audit: { ...type.note, color: colors.danger },
  operations: { flexDirection: 'row', gap: w1(20), marginTop: w1(4) },
  operation: { ...type.body, color: colors.main },
})
