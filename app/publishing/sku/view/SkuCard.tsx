import CircleAlert from 'lucide-react-native/icons/circle-alert'
import { memo, useEffect, useRef } from 'react'
import { StyleSheet, View } from 'react-native'
import type { AppTextInputHandle } from '../../../component/inputs/AppTextInput'
import { w1 } from '../../../component/screenScale'
import { AppText } from '../../../component/text/AppText'
import { colors, radius, shadow, type } from '../../../component/theme'
import {
  COMMISSION_HEIGHT,
  CopartnerSpeInputArr,
  INPUT_HEIGHT,
  LabeledNumberInput,
} from '../../form/numberInputs'
import type { SkuFailure } from '../../rules/skuChecks'
import { skuName, type TypedSku } from '../../rules/typedSku'
import type { EditorSetup } from '../editorSetup'
import { PICTURE_SIDE, SkuPicture } from './SkuPicture'

const GAP = w1(8)
const PADDING = w1(12)
const LINE = 18
const HALF = Math.floor(w1(155))

/** Points, with the gap under the card. All cards of an editor are equally high, so its list measures nothing. */
export const skuCardHeight = ({ columns, factLines = 0, notes = [] }: EditorSetup): number => {
  const commissions = columns.filter(one => one.isCommission).length
  const inputs =
    Math.ceil((columns.length - commissions) / 2) * (INPUT_HEIGHT + GAP) +
    Math.ceil(commissions / 2) * (COMMISSION_HEIGHT + GAP)
  const texts = (factLines && factLines * LINE + GAP) + notes.length * (LINE + GAP)
  return 3 * PADDING + PICTURE_SIDE + texts + inputs
}

/** A card that scrolls out of view and back must not take the focus again. */
const focused = new WeakSet<SkuFailure>()

interface Props {
  setup: EditorSetup
  sku: TypedSku
  index: number
  /** The 全民赚佣 commission of all SKUs. */
  commission: string
  /** Set on the card that failed the last save. */
  failure: SkuFailure | null
  onChange: (index: number, change: Partial<TypedSku>) => void
}

export const SkuCard = memo(function SkuCard({ setup, sku, index, commission, failure, onChange }: Props) {
  const wrongInput = useRef<AppTextInputHandle>(null)
  useEffect(() => {
    if (!failure || focused.has(failure)) return
    focused.add(failure)
    wrongInput.current?.setFocus()
  }, [failure])

  const { columns, facts, factLines, notes } = setup
  const renderInputs = (areCommissions: boolean) => {
    const Input = areCommissions ? CopartnerSpeInputArr : LabeledNumberInput
    const shown = columns.filter(one => Boolean(one.isCommission) === areCommissions)
    if (!shown.length) return null
    return (
      <View style={styles.inputs}>
        {shown.map(({ field, label, placeholder, isLocked }, i) => (
          <Input
            key={field}
            ref={failure?.field === field ? wrongInput : undefined}
            width={i % 2 === 0 && i === shown.length - 1 ? 2 * HALF + GAP : HALF}
            label={label}
            placeholder={placeholder}
            value={sku[field]}
            isEditable={!isLocked}
            isWrong={failure?.field === field}
            onChangeText={text => onChange(index, { [field]: text })}
          />
        ))}
      </View>
    )
  }

  return (
    <View testID="skuCard" style={styles.card}>
      <View style={styles.head}>
        <SkuPicture
          url={sku.url}
          caption={setup.pictureCaption}
          shrinks={setup.shrinksPictures}
          onChange={url => onChange(index, { url })}
        />
        <AppText numberOfLines={2} style={styles.name}>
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
            <AppText key={text} style={styles.fact}>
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
      {renderInputs(false)}
      {renderInputs(true)}
    </View>
  )
})

const styles = StyleSheet.create({
  card: {
    gap: GAP,
    marginHorizontal: w1(16),
    padding: PADDING,
    borderRadius: radius.card,
    backgroundColor: colors.surface,
    ...shadow.card,
  },
  head: { flexDirection: 'row', alignItems: 'center', gap: w1(10) },
  name: { ...type.strong, flexShrink: 1 },
  facts: { flexDirection: 'row', flexWrap: 'wrap', columnGap: w1(12), overflow: 'hidden' },
  fact: { ...type.note, lineHeight: LINE, color: colors.muted },
  inputs: { flexDirection: 'row', flexWrap: 'wrap', gap: GAP },
})
