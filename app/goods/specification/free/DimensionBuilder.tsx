import Plus from 'lucide-react-native/icons/plus'
import { useState } from 'react'
import { StyleSheet } from 'react-native'
import { Press } from '../../../component/buttons/Press'
import { BottomPopup } from '../../../component/dialogs/BottomPopup'
import { InputPopup } from '../../../component/dialogs/InputPopup'
import { Card } from '../../../component/form/FormPage'
import { w1 } from '../../../component/screenScale'
import { AppText } from '../../../component/text/AppText'
import { colors, radius, type } from '../../../component/theme'
import { toast } from '../../../core/toast'
import type { SpecCatalogueEntry, SpecDimension } from '../../../core/types/sku'
import { hasRoom, MAX_DIMENSIONS, valueRefusal, withDimensions } from '../matrix'
import { DimensionSection } from '../view/DimensionSection'
import { CatalogueSheet } from './CatalogueSheet'
import { ValueDialog } from './ValueDialog'

const TOO_MANY = '规格数量超过限制'

/** When the limit of combinations is tested: as the value dialog opens, as it is confirmed, or never. */
export type LimitTest = 'opening' | 'confirming' | 'never'

/** The value that the dialog edits: its dimension, and its own index, which a new value does not have. */
interface Target {
  indexMain: number
  indexSub?: number
}

interface Props {
  specList: SpecCatalogueEntry[]
  dimensions: SpecDimension[]
  limitTest: LimitTest
  canRename: boolean
  onOpenCatalogue: () => void
  onChange: (dimensions: SpecDimension[]) => void
}

/** Lets the merchant choose specifications, and add, rename and delete their values. */
export function DimensionBuilder({
  specList,
  dimensions,
  limitTest,
  canRename,
  onOpenCatalogue,
  onChange,
}: Props) {
  const [isChoosing, setChoosing] = useState(false)
  const [target, setTarget] = useState<Target | null>(null)
  /**
   * Counts the openings of the sheet and the dialog. As their key it gives each opening a fresh state, even
   * while the last one fades out.
   */
  const [showing, setShowing] = useState(0)
  const closeSheet = () => setChoosing(false)
  const closeDialog = () => setTarget(null)

  const setValues = (place: number, textArr: SpecDimension['textArr']) =>
    onChange(dimensions.map((one, i) => (i === place ? { ...one, textArr } : one)))

  const openCatalogue = () => {
    onOpenCatalogue()
    setShowing(showing + 1)
    setChoosing(true)
  }

  const chooseDimensions = (chosen: number[]) => {
    closeSheet()
    onChange(withDimensions(dimensions, specList, chosen))
  }

  const askForValue = (next: Target) => {
    if (limitTest === 'opening' && !hasRoom(dimensions, next.indexMain)) return toast(TOO_MANY)
    setShowing(showing + 1)
    setTarget(next)
  }

  const saveValue = ({ indexMain, indexSub }: Target, text: string) => {
    const { textArr } = dimensions[indexMain]
    const isNew = indexSub === undefined
    const isFull = isNew && limitTest !== 'never' && !hasRoom(dimensions, indexMain)
    const refusal = valueRefusal(dimensions[indexMain], text, indexSub) || (isFull && TOO_MANY)
    if (refusal) return toast(refusal)
    closeDialog()
    setValues(
      indexMain,
      isNew ? [...textArr, { text }] : textArr.map((one, i) => (i === indexSub ? { text } : one)),
    )
  }

  return (
    <>
      {dimensions.length > 0 && (
        <Card>
          {dimensions.map(({ code, name, textArr }, indexMain) => (
            <DimensionSection
              key={code}
              name={name}
              values={textArr.map(({ text }) => text)}
              onDelete={() => onChange(dimensions.filter((_, i) => i !== indexMain))}
              onAdd={() => askForValue({ indexMain })}
              onEditValue={canRename ? indexSub => askForValue({ indexMain, indexSub }) : undefined}
              onDeleteValue={gone =>
                setValues(
                  indexMain,
                  textArr.filter((_, i) => i !== gone),
                )
              }
            />
          ))}
        </Card>
      )}
      {dimensions.length < MAX_DIMENSIONS && (
        <Press guard={0} onPress={openCatalogue} style={styles.addBox}>
          <Plus size={w1(18)} color={colors.main} />
          <AppText style={[type.body, { color: colors.main }]}>添加规格</AppText>
        </Press>
      )}
      <BottomPopup visible={isChoosing} onClose={closeSheet}>
        <CatalogueSheet
          key={showing}
          specList={specList}
          initial={dimensions.map(({ index }) => index)}
          onClose={closeSheet}
          onConfirm={chooseDimensions}
        />
      </BottomPopup>
      <InputPopup visible={Boolean(target)} onClose={closeDialog} backgroundColor={colors.mask}>
        {target && (
          <ValueDialog
            key={showing}
            initial={dimensions[target.indexMain].textArr[target.indexSub ?? -1]?.text ?? ''}
            onClose={closeDialog}
            onConfirm={text => saveValue(target, text)}
          />
        )}
      </InputPopup>
    </>
  )
}

const styles = StyleSheet.create({
  addBox: {
    height: w1(64),
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: w1(4),
    borderWidth: 1,
    borderStyle: 'dashed',
    borderColor: colors.main,
    borderRadius: radius.card,
    backgroundColor: colors.mainSoft,
  },
})
