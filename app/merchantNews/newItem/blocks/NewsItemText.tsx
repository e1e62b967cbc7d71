import { type Ref, useImperativeHandle } from 'react'
import { StyleSheet, View } from 'react-native'
import { AppText } from '../../../component/text/AppText'
import { type } from '../../../component/theme'
import { postText } from '../../../core/utils/newsBlocks'
import { ex_textLineHeight } from '../itemHeights'
import type { BlockProps } from './NewsItemHeader'

export function NewsItemText({
  data,
  itemHeightData,
  ref,
}: BlockProps & { ref?: Ref<{ getDescription: () => string }> }) {
  const text = data ? postText(data) : ''
  useImperativeHandle(ref, () => ({ getDescription: () => text }))
  if (!data) return null
  return (
    <View style={[styles.box, { height: itemHeightData?.textHeight ?? 0 }]}>
      {Boolean(text) && (
        <AppText trim={false} numberOfLines={itemHeightData?.lineNum || 1} style={styles.text}>
          {text}
        </AppText>
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  box: { overflow: 'hidden' },
  text: { ...type.body, lineHeight: ex_textLineHeight },
})
