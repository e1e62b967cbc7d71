import { StyleSheet, View } from 'react-native'
import { NetImage } from '../../../../component/media/NetImage'
import { w1 } from '../../../../component/screenScale'
import { TopTabBar } from '../../../../component/tabs/TopTabBar'
import { AppText } from '../../../../component/text/AppText'
import { colors, type } from '../../../../component/theme'
import type { Tag } from '../../../../core/types/basics'
import { toSource } from '../../../../core/utils/mediaAddress'

interface Props {
  main: Tag
  tagCode: string
  onSelect: (tagCode: string) => void
}

/** A main industry followed by those below it. */
export function IndustryStrip({ main, tagCode, onSelect }: Props) {
  const tags = [main, ...(main.subs ?? [])]
  return (
    <TopTabBar
      key={main.code}
      tabs={tags.map(({ code, name }) => ({ key: code, name }))}
      selected={tagCode}
      onSelect={onSelect}
      align="start"
      style={styles.strip}
      renderLabel={({ key, name }, isSelected) => {
        const side = w1(isSelected ? 50 : 45)
        const icon = tags.find(({ code }) => code === key)?.icon
        return (
          <>
            <View style={styles.icon}>
              <NetImage source={toSource(icon)} width={side} height={side} borderRadius={side / 2} />
            </View>
            <AppText numberOfLines={1} style={[type.note, isSelected && styles.selected]}>
              {name}
            </AppText>
          </>
        )
      }}
    />
  )
}

const styles = StyleSheet.create({
  strip: { height: w1(84), paddingHorizontal: w1(4) },
  icon: { width: w1(50), height: w1(56), alignItems: 'center', justifyContent: 'center' },
  selected: { fontWeight: '600', color: colors.main },
})
