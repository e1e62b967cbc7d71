import { type ReactElement, type ReactNode, useCallback, useRef } from 'react'
import { type LayoutChangeEvent, StyleSheet, View } from 'react-native'
import { BarButton } from '../../component/bars/BarButton'
import { BigButton } from '../../component/buttons/BigButton'
import { TextButton } from '../../component/buttons/TextButton'
import { Card } from '../../component/form/FormPage'
import type { AppTextInputHandle } from '../../component/inputs/AppTextInput'
import { Page, PageFoot } from '../../component/layout/Page'
import { w1 } from '../../component/screenScale'
import { AppText } from '../../component/text/AppText'
import { colors, type } from '../../component/theme'
import { useChange } from '../../core/hooks/lifetime'
import { useModel } from '../../core/hooks/Model'
import { useAskBeforeLeaving } from '../../core/hooks/useAskBeforeLeaving'
import { LongList } from '../../large_list/LongList'
import type { ListHandle } from '../../large_list/listProps'
import { AmountLine } from '../publish/form/numberInputs'
import type { SkuFailure } from '../publish/rules/skuChecks'
import { skuName, type TypedSku } from '../publish/rules/typedSku'
import { PARTNERS_HINT } from './columns'
import type { SkuEdit } from './SkuEdit'
import { BatchPanel } from './view/BatchPanel'
import { SkuCard, skuCardHeight } from './view/SkuCard'

/** Points left above a failing card, so that the commission over the first one shows too. */
const ABOVE_FAILURE = w1(140)

export interface SkuEditorParams {
  /** Opens the editor at the SKU that the form has refused. */
  failure?: SkuFailure | null
}

interface Props {
  edit: SkuEdit
  status?: 'content' | 'loading'
  /** Drawn above the cards. */
  dimensions?: ReactNode
  /** Drawn under the last card. */
  footer?: ReactElement
  /** Draws the save button in the title bar instead of the foot. */
  savesInBar?: boolean
  onSave: () => void
}

/** The screen of all SKU editors: a card for each SKU, and the batch panel. */
export function SkuEditor({ edit, status, dimensions, footer, savesInBar, onSave }: Props) {
  const [state, { setup }] = useModel(edit)
  const leave = useAskBeforeLeaving({ isEdited: () => edit.isEdited })
  const { skuArr, commission, failure, batch, isBatchOpen } = state
  const list = useRef<ListHandle>(null)
  const commissionInput = useRef<AppTextInputHandle>(null)
  const headerHeight = useRef(0)
  const heightOf = useCallback(() => skuCardHeight(setup), [setup])

  const revealFailure = () => {
    if (!failure || !headerHeight.current) return
    const isCommission = failure.field === 'universalRebate_bonus'
    const top = headerHeight.current + (isCommission ? 0 : failure.index * heightOf())
    list.current?.scrollToOffset({ offset: Math.max(0, top - ABOVE_FAILURE), animated: false })
    if (isCommission) commissionInput.current?.setFocus()
  }
  useChange(failure, revealFailure)

  const measureHeader = ({ nativeEvent: { layout } }: LayoutChangeEvent) => {
    if (!layout.height || layout.height === headerHeight.current) return
    headerHeight.current = layout.height
    revealFailure()
  }

  // The list reuses its cells. With a key a cell cannot hand its focus or its running upload to another SKU.
  const renderCard = (sku: TypedSku, index: number) => (
    <SkuCard
      key={`${index} ${skuName(sku)}`}
      setup={setup}
      sku={sku}
      index={index}
      commission={commission}
      failure={failure?.index === index ? failure : null}
      onChange={edit.changeSku}
    />
  )

  const header = (
    <View style={styles.header} onLayout={measureHeader}>
      {dimensions}
      <View style={styles.priceRow}>
        <View style={styles.heading}>
          <AppText style={type.title}>{setup.heading ?? '价格和库存'}</AppText>
          {setup.hint && <AppText style={styles.hint}>{setup.hint}</AppText>}
          {setup.columns.some(one => one.isCommission) && (
            <AppText style={styles.hint}>{PARTNERS_HINT}</AppText>
          )}
        </View>
        <TextButton label="批量设置" labelStyle={styles.link} onPress={edit.toggleBatch} />
      </View>
      {setup.hasSharerCommission && (
        <Card>
          <View style={styles.commission}>
            <AmountLine
              ref={commissionInput}
              label="全民赚佣"
              hint="他人购买后分享人获得的佣金值"
              placeholder="佣金金额"
              value={commission}
              isWrong={failure?.field === 'universalRebate_bonus'}
              onChangeText={edit.changeCommission}
            />
          </View>
        </Card>
      )}
    </View>
  )

  const foot = (
    <PageFoot>
      <BigButton label={setup.saveLabel ?? '确认修改'} onPress={onSave} />
    </PageFoot>
  )

  return (
    <>
      <Page
        title={setup.title}
        back={leave}
        {...(savesInBar ? { right: <BarButton onPress={onSave}>保存</BarButton> } : { foot })}
        status={status}
        scroll={false}
      >
        <LongList
          ref={list}
          items={skuArr}
          heightOf={heightOf}
          renderItem={renderCard}
          extraData={state}
          header={header}
          footer={footer}
          keyboardShouldPersistTaps="handled"
        />
      </Page>
      <BatchPanel
        visible={isBatchOpen}
        setup={setup}
        batch={batch}
        onChange={edit.changeBatch}
        onClose={edit.toggleBatch}
        onConfirm={edit.confirmBatch}
      />
    </>
  )
}

const styles = StyleSheet.create({
  header: { padding: w1(16), paddingBottom: w1(12), gap: w1(12) },
  priceRow: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  heading: { flex: 1 },
  hint: { ...type.note, color: colors.hint },
  link: { color: colors.main, marginRight: 0 },
  commission: { padding: w1(12) },
})
