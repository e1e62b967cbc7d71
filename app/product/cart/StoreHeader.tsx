import Store from 'lucide-react-native/icons/store'
import { StyleSheet } from 'react-native'
import { Press } from '../../component/buttons/Press'
import { ChevronRightIcon } from '../../component/icons'
import { NetImage } from '../../component/media/NetImage'
import { w1 } from '../../component/screenScale'
import { AppText } from '../../component/text/AppText'
import { colors, type } from '../../component/theme'
import { openView } from '../../core/routing/open'
import type { Enterprise } from '../../core/types/enterprise'

/** The name of the enterprise whose goods follow; a tap opens its home. */
export function StoreHeader({ merchant }: { merchant?: Enterprise }) {
  return (
    <Press
      guard={2000}
      onPress={merchant && (() => openView('GuideRealEstate', { code: merchant.code }))}
      style={styles.row}
    >
      {merchant ? (
        <NetImage
          source={{ uri: merchant.bgUrls?.[0] }}
          width={w1(16)}
          height={w1(16)}
          borderRadius={w1(4)}
        />
      ) : (
        <Store size={w1(16)} color={colors.muted} />
      )}
      <AppText numberOfLines={1} style={styles.name}>
        {merchant?.name || '商家名称'}
      </AppText>
      {merchant && <ChevronRightIcon width={w1(6)} height={w1(11)} stroke={colors.hint} />}
    </Press>
  )
}

const styles = StyleSheet.create({
  row: { height: w1(42), flexDirection: 'row', alignItems: 'center', gap: w1(6) },
  name: { ...type.strong, flexShrink: 1 },
})
