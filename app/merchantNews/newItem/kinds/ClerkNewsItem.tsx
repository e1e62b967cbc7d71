import { useRef } from 'react'
import { StyleSheet } from 'react-native'
import { w1 } from '../../../component/screenScale'
import { AppText } from '../../../component/text/AppText'
import { colors, radius, type } from '../../../component/theme'
import { NewsCard } from '../blocks/NewsCard'
import { clerkNewItemHeight } from '../itemHeights'
import type { KindProps } from './kindProps'
import { PARTNER_TITLES, PartnerFace, PartnerNewsPopup } from './PartnerNewsPopup'

/** A partner whom the platform presents in a feed. */
export function ClerkNewsItem({ data, onPress }: KindProps) {
  const popup = useRef<{ show: () => void }>(null)
  const title = PARTNER_TITLES[data.action]
  const tapped = () => {
    onPress()
    popup.current?.show()
  }
  return (
    <>
      <NewsCard data={data} height={clerkNewItemHeight(data)} onPress={tapped} style={styles.row}>
        <PartnerFace data={data} />
        <AppText style={styles.title}>{title ?? '合伙人'}</AppText>
      </NewsCard>
      {Boolean(title) && <PartnerNewsPopup ref={popup} data={data} />}
    </>
  )
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  title: {
    ...type.note,
    color: colors.main,
    padding: w1(5),
    borderRadius: radius.tag,
    backgroundColor: colors.mainSoft,
  },
})
