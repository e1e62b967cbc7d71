import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { Press, type PressContract } from '../buttons/Press'
import { Picture, type PictureProps, type PictureSource } from '../graphics/Picture'
import { ChevronDownIcon, ChevronRightIcon } from '../icons'
import { w1 } from '../screenScale'
import { AppText } from '../text/AppText'
import { colors } from '../theme'

type Props<Data> = PressContract<Data> & {
  image?: PictureSource
  imageWidth?: number
  imageHeight?: number
  tintColor?: string
  resizeMode?: PictureProps['resizeMode']
  /** A text or a view. */
  title?: ReactNode
  description?: string
  /** Further views under the description. */
  descriptionArr?: ReactNode
  padding?: number
  fontSize?: number
  fontColor?: string
  arrow?: boolean
  /** The arrow points down. */
  arrowDown?: boolean
  arrowLabel?: string | number | null
  arrowLabelColor?: string
  arrowStroke?: string
  /** Aligns the texts right. */
  alignRight?: boolean
  /** The arrow's own action; without it the arrow acts like the row. */
  onPressArrow?: PressContract<Data>['onPress']
  onPressArrowLogin?: boolean
}

/** A row with an optional picture, texts, and a trailing label and arrow. */
export function ListCell<Data>({
  image,
  imageWidth = 32,
  imageHeight = 32,
  tintColor,
  resizeMode,
  title = '',
  description,
  descriptionArr,
  padding = 8,
  fontSize = 16,
  fontColor,
  arrow = true,
  arrowDown = false,
  arrowLabel,
  arrowLabelColor = colors.hint,
  arrowStroke = colors.hint,
  alignRight = false,
  onPressArrow,
  onPressArrowLogin,
  ...contract
}: Props<Data>) {
  const color = fontColor ? { color: fontColor } : null
  const arrowContract = {
    onPress: onPressArrow,
    onPressLogin: onPressArrowLogin,
    data: contract.data,
  } as PressContract<Data>
  const Arrow = arrowDown ? ChevronDownIcon : ChevronRightIcon
  return (
    <Press {...contract} style={[styles.row, { padding }, alignRight && styles.open]}>
      {image !== undefined && (
        <View style={styles.image}>
          <Picture
            source={image}
            width={imageWidth}
            height={imageHeight}
            tintColor={tintColor}
            resizeMode={resizeMode}
          />
        </View>
      )}
      <View style={[styles.texts, alignRight && styles.atRight]}>
        {typeof title === 'string' ? (
          <AppText fontSize={fontSize} style={[styles.title, color]}>
            {title}
          </AppText>
        ) : (
          title
        )}
        {Boolean(description) && (
          <AppText fontSize={fontSize - 2} style={[styles.description, color]}>
            {description}
          </AppText>
        )}
        {descriptionArr}
      </View>
      <Press {...arrowContract} style={styles.row}>
        {Boolean(arrowLabel) && (
          <AppText fontSize={fontSize} numberOfLines={1} style={[styles.label, { color: arrowLabelColor }]}>
            {arrowLabel}
          </AppText>
        )}
        {arrow && Boolean(contract.onPress || onPressArrow) && (
          <View style={styles.arrow}>
            <Arrow stroke={arrowStroke} />
          </View>
        )}
      </Press>
    </Press>
  )
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center' },
  open: { paddingRight: 0 },
  image: { marginRight: w1(8) },
  texts: { flex: 1, alignItems: 'flex-start' },
  title: { color: colors.title },
  description: { marginTop: w1(2), color: colors.muted },
  atRight: { alignItems: 'flex-end' },
  label: { maxWidth: 250, marginLeft: w1(8) },
  arrow: { marginLeft: w1(8) },
})
