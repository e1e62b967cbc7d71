import { type DimensionValue, StyleSheet } from 'react-native'
import { Press } from '../buttons/Press'
import { StateButton } from '../buttons/StateButton'
import { w1 } from '../screenScale'
import { AppText } from '../text/AppText'
import { colors } from '../theme'
import { emptyKind, emptyTypes } from './emptyTypes'
import { multiStateConfig } from './multiStateConfig'
import { type PictureKind, StatePicture } from './StatePicture'
import { useRetry } from './useRetry'

const { window } = multiStateConfig
/** As high as the window is wide. On low screens it is less: the text, and a button below it, show without scrolling. */
const HEIGHT = Math.max(w1(240), Math.min(window.width, window.height - w1(420)))

interface Props {
  /** One of `emptyTypes`; chooses picture and text. */
  emptyType?: string
  /** The text, where `emptyType` is not given. */
  noticeString?: string
  /** Replaces the picture of the kind. */
  picture?: PictureKind
  /** After a failure it tries again, and a button shows that. */
  callBack?: () => void
  width?: DimensionValue
  height?: DimensionValue
  fontSize?: number
  fontColor?: string
}

/** The placeholder of an empty list. */
export function EmptyView({
  emptyType,
  noticeString,
  picture,
  callBack,
  width = '100%',
  height = HEIGHT,
  fontSize = 14,
  fontColor = colors.main,
}: Props) {
  const kind = emptyKind(emptyType ?? emptyTypes.EMPTY_NOMAL)
  const drawing = picture ?? kind.picture
  const hasFailed = drawing === 'network'
  const [label, retry] = useRetry(callBack)
  return (
    <Press
      onPress={hasFailed ? retry : callBack}
      guard={hasFailed ? 2000 : 0}
      activeOpacity={0.9}
      style={[styles.area, { width, height }]}
    >
      <StatePicture source={drawing} size={w1(120)} />
      <AppText style={[styles.text, { fontSize, color: fontColor }]}>
        {(!emptyType && noticeString) || kind.text}
      </AppText>
      {hasFailed && retry && <StateButton title={label} />}
    </Press>
  )
}

const styles = StyleSheet.create({
  area: { alignItems: 'center', justifyContent: 'center' },
  text: { margin: w1(16), textAlign: 'center' },
})
