import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { Card } from '../../../../component/form/FormPage'
import { w1 } from '../../../../component/screenScale'
import { AppText } from '../../../../component/text/AppText'
import { colors, type } from '../../../../component/theme'

/** The width that page and card keep beside a grid of pictures. */
export const BESIDE_GRID = w1(2 * (16 + 16)) - 7

/** A card with a heading, for a grid of pictures. */
export function PictureCard({
  title,
  note,
  children,
}: {
  title: string
  note?: string
  children: ReactNode
}) {
  return (
    <Card>
      <View style={styles.inside}>
        <View style={styles.head}>
          <AppText style={type.title}>{title}</AppText>
          {note && <AppText style={styles.note}>{note}</AppText>}
        </View>
        {children}
      </View>
    </Card>
  )
}

const styles = StyleSheet.create({
  inside: { gap: w1(8), padding: w1(16) },
  head: { flexDirection: 'row', alignItems: 'center', gap: w1(6) },
  note: { ...type.note, color: colors.muted },
})
