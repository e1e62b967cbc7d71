import { StyleSheet, View } from 'react-native'
import { toSmallSource } from '../../core/utils/mediaAddress'
import { CapturedImage } from '../media/CapturedImage'
import { w1 } from '../screenScale'
import { AppText } from '../text/AppText'
import { colors, radius } from '../theme'

/** The picture of a shared business card. `data` is the card's record. */
export function ClerkCover({ data }: { data?: Record<string, any> | null }) {
  if (!data) return null
  const { name, position, merchantName, company, phone, merchantAddr, addr, headimg } = data
  return (
    <View style={styles.cover}>
      <View style={styles.person}>
        <View style={styles.names}>
          <AppText numberOfLines={1} style={styles.name}>
            {name}
          </AppText>
          <AppText numberOfLines={1} style={styles.position}>
            {position}
          </AppText>
        </View>
        {Boolean(headimg) && (
          <CapturedImage
            isOptional
            source={toSmallSource(headimg)}
            resizeMode="cover"
            style={styles.portrait}
          />
        )}
      </View>
      <View style={styles.facts}>
        {[merchantName || company, phone, addr || merchantAddr].filter(Boolean).map(fact => (
          <AppText key={fact} numberOfLines={1} style={styles.fact}>
            {fact}
          </AppText>
        ))}
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  cover: {
    width: w1(250),
    height: w1(200),
    justifyContent: 'space-between',
    padding: w1(18),
    backgroundColor: colors.main,
  },
  person: { flexDirection: 'row', justifyContent: 'space-between' },
  names: { flex: 1, marginRight: w1(12) },
  name: { fontSize: 22, fontWeight: '600', color: colors.onMain },
  position: { marginTop: w1(2), fontSize: 12, color: colors.onMainMuted },
  portrait: { width: w1(64), height: w1(64), borderRadius: radius.control, backgroundColor: colors.glass },
  facts: { gap: w1(4) },
  fact: { fontSize: 12, color: colors.onMain },
})
