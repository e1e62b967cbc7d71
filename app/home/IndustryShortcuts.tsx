import Compass from 'lucide-react-native/icons/compass'
import { useEffect, useState } from 'react'
import { ScrollView, StyleSheet, View } from 'react-native'
import { Press } from '../component/buttons/Press'
import { NetImage } from '../component/media/NetImage'
import { w1 } from '../component/screenScale'
import { AppText } from '../component/text/AppText'
import { colors } from '../component/theme'
import { listen } from '../core/events'
import { useIsFirstRender } from '../core/hooks/useIsFirstRender'
import { openView } from '../core/routing/open'
import type { Tag } from '../core/types/basics'
import { toSource } from '../core/utils/mediaAddress'
import { fetchIndustries, knownIndustries } from './industryTree'

const SIDE = 46

const discover = () => openView('MerchantDiscoveryPage')
const showGoods = ({ code }: Tag) => openView('MerchantDragonList', { tagCode: code })

/** Industries in a row that scrolls; each leads to its goods. */
export function IndustryShortcuts() {
  const [industries, setIndustries] = useState(knownIndustries)

  useEffect(() => {
    let gone = false
    const refresh = async () => {
      const list = await fetchIndustries()
      if (list && !gone) setIndustries(list)
    }
    refresh()
    const stop = listen('merchantHomeReload', refresh)
    return () => {
      gone = true
      stop()
    }
  }, [])

  if (useIsFirstRender()) return <View style={styles.row} />
  return (
    <ScrollView
      horizontal
      showsHorizontalScrollIndicator={false}
      style={styles.row}
      contentContainerStyle={styles.content}
    >
      <Press onPress={discover} style={styles.cell}>
        <View style={styles.discover}>
          <Compass size={w1(26)} color={colors.onMain} />
        </View>
        <AppText style={styles.name}>发现企业</AppText>
      </Press>
      {industries.map(tag => (
        <Press key={tag.code} data={tag} onPress={showGoods} style={styles.cell}>
          <NetImage
            source={toSource(tag.icons?.find(({ type }) => type === 'icon')?.url)}
            width={w1(SIDE)}
            height={w1(SIDE)}
            borderRadius={w1(SIDE / 2)}
          />
          <AppText numberOfLines={1} style={styles.name}>
            {tag.name}
          </AppText>
        </Press>
      ))}
    </ScrollView>
  )
}

const styles = StyleSheet.create({
  row: { height: w1(82), flexGrow: 0, backgroundColor: colors.surface },
  content: { paddingHorizontal: w1(8) },
  cell: { width: w1(66), alignItems: 'center', gap: w1(6) },
  discover: {
    width: w1(SIDE),
    height: w1(SIDE),
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: w1(SIDE / 2),
    backgroundColor: colors.main,
  },
  name: { fontSize: 12, color: colors.text },
})
