import { useEffect, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { Link } from '../../component/form/rows'
import { GradientGround } from '../../component/layout/GradientGround'
import { NetImage } from '../../component/media/NetImage'
import { w1 } from '../../component/screenScale'
import { AppText } from '../../component/text/AppText'
import { colors, radius, type } from '../../component/theme'
import { cardCalls } from '../../core/calls/cards'
import { openView } from '../../core/routing/open'
import { service } from '../../core/service'
import { d } from '../../core/state'
import type { ClerkCard } from '../../core/types/card'
import type { Enterprise } from '../../core/types/enterprise'

/** Where the map opens for an enterprise without a position. */
const FALLBACK = { lng: 108.375, lat: 22.7662 }

/** Where the gradient of the card begins. It ends in the main colour. */
const gradientColor = '#14A8A0'

const { get_clerk_mine_info } = service(cardCalls)

/** How the buyer's smart card will look. */
export function CardPreview({ enterprise }: { enterprise: Omit<Enterprise, 'status'> | null }) {
  const [card, setCard] = useState<ClerkCard | null>(null)
  const code = enterprise?.code
  useEffect(() => {
    if (code) get_clerk_mine_info(code).then(({ success, data }) => success && data?.id && setCard(data))
  }, [code])
  if (!enterprise || !d.user) return null
  const { name = '', addr = '', phone = '', lng, lat } = enterprise
  const location = {
    lng: lng || FALLBACK.lng,
    lat: lat || FALLBACK.lat,
    addr: card ? (card.merchantAddr ?? '') : addr,
    name: card ? card.merchantName : name,
  }
  return (
    <View style={styles.card}>
      <GradientGround from={gradientColor} to={colors.main} sideways />
      <View style={styles.row}>
        <NetImage
          source={{ uri: d.user.headimg }}
          width={w1(66)}
          height={w1(66)}
          borderRadius={12}
          borderWidth={2}
          borderColor={colors.surface}
        />
        <View style={styles.fill}>
          <AppText numberOfLines={2} style={styles.name}>
            {d.user.nickname}
          </AppText>
          <AppText style={styles.line}>企业管理</AppText>
        </View>
      </View>
      <AppText
        selectable
        style={styles.line}
      >{`电话：${phone.split(',')[0]}\n微信：无\n公司：${name}`}</AppText>
      <View style={styles.row}>
        <AppText numberOfLines={2} style={[styles.line, styles.fill]}>{`地址：${addr}`}</AppText>
        <Link
          label="导航"
          color={colors.onMain}
          onPress={() => openView('LocationFullScreen', { location })}
        />
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  card: { padding: w1(16), borderRadius: radius.card, overflow: 'hidden' },
  row: { flexDirection: 'row', alignItems: 'center', gap: w1(12), marginBottom: w1(8) },
  fill: { flex: 1 },
  name: { ...type.heading, color: colors.onMain },
  line: { ...type.note, lineHeight: 22, color: colors.onMain },
})
