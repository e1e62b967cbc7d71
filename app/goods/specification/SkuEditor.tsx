import { createRef, type ReactElement, type ReactNode } from 'react'
import { type LayoutChangeEvent, StyleSheet, View } from 'react-native'
import { BigButton } from '../../component/buttons/BigButton'
import { TextButton } from '../../component/buttons/TextButton'
import { Card } from '../../component/form/FormPage'
import type { AppTextInputHandle } from '../../component/inputs/AppTextInput'
import { Page, PageFoot } from '../../component/layout/Page'
import { w1 } from '../../component/screenScale'
import { AppText } from '../../component/text/AppText'
import { colors, type } from '../../component/theme'
import { toast } from '../../core/toast'
import { LongList } from '../../large_list/LongList'
import type { ListHandle } from '../../large_list/listProps'
import { BaseScreen } from '../../shell/BaseScreen'
import { AmountLine } from '../publish/form/numberInputs'
import { firstFailure, type SkuFailure } from '../publish/rules/skuChecks'
import type { TypedSku } from '../publish/rules/typedSku'
import { applyBatch, type Batch } from './columns'
import type { EditorSetup } from './editorSetup'
import { BatchPanel } from './view/BatchPanel'
import { SkuCard, skuCardHeight } from './view/SkuCard'

/** Points left above a failing card, so that the commission over the first one shows too. */
const ABOVE_FAILURE = w1(140)

export interface SkuEditorParams {
  /** Opens the editor at the SKU that the form has refused. */
  failure?: SkuFailure | null
}

export interface SkuEditorState {
  status: 'content' | 'loading'
  skuArr: TypedSku[]
  /** The 全民赚佣 commission of all SKUs. */
  commission: string
  failure: SkuFailure | null
  batch: Batch
  bShowBatchInput: boolean
}

/** What all SKU editors share: the cards, the batch panel and the checks before a save. */
export abstract class SkuEditor<P extends object, S extends SkuEditorState> extends BaseScreen<
  P & SkuEditorParams,
  S
> {
  protected abstract setup: EditorSetup
  /** The save stands in the title bar and not in the foot. */
  protected savesInBar = false
  /** False where `handBack` leaves by itself, once the platform has answered. */
  protected leavesOnSave = true
  private list = createRef<ListHandle>()
  private commissionInput = createRef<AppTextInputHandle>()
  private headerHeight = 0

  /** Hands the checked SKUs to the opener. */
  protected abstract handBack(skus: TypedSku[]): void
  protected abstract renderDimensions(): ReactNode

  /** Stands under the last card. */
  protected renderFooter(): ReactElement | null {
    return null
  }

  protected initialState(skuArr: TypedSku[]): SkuEditorState {
    return {
      status: 'content',
      skuArr,
      commission: skuArr.findLast(sku => sku.universalRebate_bonus)?.universalRebate_bonus ?? '',
      failure: this.params.failure ?? null,
      batch: {},
      bShowBatchInput: false,
    }
  }

  protected update(change: Partial<SkuEditorState> | Partial<S>, done?: () => void): void {
    this.setState(change as S, done)
  }

  private changeSku = (index: number, change: Partial<TypedSku>) =>
    this.setState(({ skuArr, failure }) => ({
      skuArr: skuArr.map((sku, i) => (i === index ? { ...sku, ...change } : sku)),
      failure: this.setup.keepsMark ? failure : null,
    }))

  private showBatchInput = () => {
    const { skuArr, batch, bShowBatchInput } = this.state
    const { opensEmptyBatch, keptInBatch = [] } = this.setup
    if (!skuArr.length && !opensEmptyBatch) return toast('请先添加规格')
    const kept = Object.fromEntries(keptInBatch.map(field => [field, batch[field]]))
    this.update({ bShowBatchInput: !bShowBatchInput, batch: kept })
  }

  private btnBatchSet = () => {
    const { skuArr: before, batch } = this.state
    const { skuArr, message } = this.setup.batch?.(before, batch) ?? { skuArr: applyBatch(before, batch) }
    toast(message)
    if (skuArr) this.update({ skuArr, failure: null }, this.showBatchInput)
  }

  protected btnSave(): void {
    const { skuArr, commission } = this.state
    const { hasSharerCommission, check, refusal } = this.setup
    const skus = skuArr.map(sku =>
      hasSharerCommission ? { ...sku, universalRebate_bonus: commission } : sku,
    )
    const failure = firstFailure(skus, check)
    if (failure) this.update({ failure }, this.revealFailure)
    const message = failure?.text ?? refusal?.(skus)
    if (message) return toast(message)
    this.handBack(skus)
    if (this.leavesOnSave) this.exitView()
  }

  private save = () => this.btnSave()

  private revealFailure = () => {
    const { failure } = this.state
    if (!failure) return
    const isCommission = failure.field === 'universalRebate_bonus'
    const top = this.headerHeight + (isCommission ? 0 : failure.index * this.heightOf())
    this.list.current?.scrollToOffset({ offset: Math.max(0, top - ABOVE_FAILURE), animated: false })
    if (isCommission) this.commissionInput.current?.setFocus()
  }

  private measureHeader = ({ nativeEvent: { layout } }: LayoutChangeEvent) => {
    if (!layout.height || layout.height === this.headerHeight) return
    this.headerHeight = layout.height
    this.revealFailure()
  }

  private heightOf = () => skuCardHeight(this.setup)

  // The key keeps a recycled cell from handing its focus, or its running upload, to another SKU.
  private renderCard = (sku: TypedSku, index: number) => (
    <SkuCard
      key={index}
      setup={this.setup}
      sku={sku}
      index={index}
      commission={this.state.commission}
      failure={this.state.failure?.index === index ? this.state.failure : null}
      onChange={this.changeSku}
    />
  )

  private renderHeader() {
    const { heading = '价格和库存', hint, hasSharerCommission } = this.setup
    const { commission, failure } = this.state
    return (
      <View style={styles.header} onLayout={this.measureHeader}>
        {this.renderDimensions()}
        <View style={styles.priceRow}>
          <View>
            <AppText style={type.title}>{heading}</AppText>
            {hint && <AppText style={styles.hint}>{hint}</AppText>}
          </View>
          <TextButton label="批量设置" labelStyle={styles.link} onPress={this.showBatchInput} />
        </View>
        {hasSharerCommission && (
          <Card>
            <View style={styles.commission}>
              <AmountLine
                ref={this.commissionInput}
                label="全民赚佣"
                hint="他人购买后分享人获得的佣金值"
                placeholder="佣金金额"
                value={commission}
                isWrong={failure?.field === 'universalRebate_bonus'}
                onChangeText={text => this.update({ commission: text, failure: null })}
              />
            </View>
          </Card>
        )}
      </View>
    )
  }

  renderContentView() {
    const { status, skuArr, batch, bShowBatchInput } = this.state
    const foot = (
      <PageFoot>
        <BigButton label={this.setup.saveLabel ?? '确认修改'} onPress={this.save} />
      </PageFoot>
    )
    return (
      <>
        <Page
          title={this.setup.title}
          back={this.getBackView()}
          {...(this.savesInBar ? { right: this.getPressView('保存', this.save) } : { foot })}
          status={status}
          scroll={false}
        >
          <LongList
            ref={this.list}
            items={skuArr}
            heightOf={this.heightOf}
            drawItem={this.renderCard}
            extraData={this.state}
            header={this.renderHeader()}
            footer={this.renderFooter()}
            keyboardShouldPersistTaps="handled"
          />
        </Page>
        <BatchPanel
          visible={bShowBatchInput}
          setup={this.setup}
          batch={batch}
          onChange={change => this.update({ batch: { ...this.state.batch, ...change } })}
          onClose={this.showBatchInput}
          onConfirm={this.btnBatchSet}
        />
      </>
    )
  }
}

const styles = StyleSheet.create({
  header: { padding: w1(16), paddingBottom: w1(12), gap: w1(12) },
  priceRow: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  hint: { ...type.note, color: colors.hint },
  link: { color: colors.main, marginRight: 0 },
  commission: { padding: w1(12) },
})
