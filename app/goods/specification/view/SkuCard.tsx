import CircleAlert from 'lucide-react-native/icons/circle-alert'
import { memo, useEffect, useRef } from 'react'
import { StyleSheet, View } from 'react-native'
import type { AppTextInputHandle } from '../../../component/inputs/AppTextInput'
import { w1 } from '../../../component/screenScale'
import { AppText } from '../../../component/text/AppText'
import { colors, pageMargin, radius, shadow, type } from '../../../component/theme'
import { SkuFields, skuFieldsHeight } from '../../publish/form/SkuFields'
import type { SkuFailure } from '../../publish/rules/skuChecks'
import { skuName, type TypedSku } from '../../publish/rules/typedSku'
import type { EditorSetup } from '../editorSetup'
import { PICTURE_SIDE, SkuPicture } from './SkuPicture'

const GAP = w1(8)
const PADDING = w1(12)
const LINE = 18
const NAME_LINE = 24

/**
 * Height in points, including the gap under the card. All cards of an editor have the same height, so its
 * list need not measure them.
 */
export const skuCardHeight = ({
  columns,
  factLines = 0,
  notes = [],
  pictureCaption,
}: EditorSetup): number => {
  const texts = (factLines && factLines * LINE + GAP) + notes.length * (LINE + GAP)
  return 3 * PADDING + (pictureCaption ? PICTURE_SIDE : NAME_LINE) + texts + GAP + skuFieldsHeight(columns)
}

/**
 * The failures whose card has had the focus. A card that scrolls out of view and back must not take it again.
 */
const focused = new WeakSet<SkuFailure>()

interface Props {
  setup: EditorSetup
  sku: TypedSku
  index: number
  /** The 全民赚佣 commission of all SKUs. */
  commission: string
  /** Set on the card that failed the last save. */
  failure: SkuFailure | null
  onChange: (index: number, change: Partial<TypedSku>, specs?: TypedSku['productSpecs']) => void
}

export const SkuCard = memo(function SkuCard({ setup, sku, index, commission, failure, onChange }: Props) {
  const wrongInput = useRef<AppTextInputHandle>(null)
  useEffect(() => {
    if (!failure || focused.has(failure)) return
    focused.add(failure)
    wrongInput.current?.setFocus()
  }, [failure])

  const { columns, facts, factLines, notes } = setup
  return (
    <View testID="skuCard" style={styles.card}>
      <View style={styles.head}>
        {setup.pictureCaption && (
          <SkuPicture
            url={sku.url}
            caption={setup.pictureCaption}
            shrinks={setup.shrinksPictures}
            onChange={url => onChange(index, { url }, sku.productSpecs)}
          />
        )}
        <AppText numberOfLines={setup.pictureCaption ? 2 : 1} style={styles.name}>
          {skuName(sku)}
        </AppText>
        {failure && (
          <View testID="skuWarning">
            <CircleAlert size={w1(16)} color={colors.danger} />
          </View>
        )}
      </View>
      {factLines ? (
        <View style={[styles.facts, { height: factLines * LINE }]}>
          {facts?.({ ...sku, universalRebate_bonus: commission }).map(text => (
            <AppText key={text} style={[styles.fact, text === setup.urgentFact && { color: colors.danger }]}>
              {text}
            </AppText>
          ))}
        </View>
      ) : null}
      {notes?.map(note => (
        <AppText key={note} numberOfLines={1} style={[styles.fact, { color: colors.danger }]}>
          {note}
        </AppText>
      ))}
      <SkuFields
        sku={sku}
        columns={columns}
        wrongField={failure?.field}
        focusField={failure?.field}
        focusRef={wrongInput}
        onChange={change => onChange(index, change)}
      />
    </View>
  )
})

const styles = StyleSheet.create({
  card: {
    gap: GAP,
    marginHorizontal: pageMargin,
    padding: PADDING,
    borderRadius: radius.card,
    backgroundColor: colors.surface,
    ...shadow.card,
  },
  head: { minHeight: NAME_LINE, flexDirection: 'row', alignItems: 'center', gap: w1(10) },
  name: { ...type.strong, flexShrink: 1 },
  facts: { flexDirection: 'row', flexWrap: 'wrap', columnGap: w1(12), overflow: 'hidden' },
  fact: { ...type.note, lineHeight: LINE, color: colors.muted },
})
