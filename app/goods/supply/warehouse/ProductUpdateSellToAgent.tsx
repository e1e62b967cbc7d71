import { StyleSheet, View } from 'react-native'
import { Card } from '../../../component/form/FormPage'
import { w1 } from '../../../component/screenScale'
import { sourceCalls } from '../../../core/calls/sources'
import { emit } from '../../../core/events'
import { service } from '../../../core/service'
import { toast } from '../../../core/toast'
import type { Flag } from '../../../core/types/basics'
import type { SkuEntry } from '../../../core/types/sku'
import { fen2yuan } from '../../../core/utils/money'
import { CSwitch } from '../../publish/form/controls'
import { capFault, suggestedFault } from '../../publish/rules/skuChecks'
import { fenOf, type TypedSku } from '../../publish/rules/typedSku'
import { column } from '../../specification/columns'
import type { EditorSetup } from '../../specification/editorSetup'
import { FixedSkuEditor } from '../../specification/fixed/FixedSkuEditor'
import { supplyCalls } from '../calls'

const { product_info, updateProductSelfToAgent } = service({ ...sourceCalls, ...supplyCalls })

export interface SellToAgentParams {
  productCode?: string
  /** Shown until the source has been loaded; fen. */
  skuArr?: SkuEntry[]
  /** The screen that closes too, once the source has been offered. */
  go_back_key?: string
}

const UNPRICED = '建议零售价：待编辑'

const SETUP: EditorSetup = {
  title: '发布到企业货源广场',
  heading: '货源代理规格和价格',
  saveLabel: '发布货源',
  columns: [{ ...column('suggestedPrice', '建议零售价', '建议零售价'), batchPlaceholder: '输入建议零售价' }],
  factLines: 2,
  urgentFact: UNPRICED,
  facts: sku => [
    `出厂价：¥${sku.price}`,
    `库存：${sku.stock}`,
    sku.suggestedPrice ? `建议零售价：${sku.suggestedPrice}` : UNPRICED,
  ],
  check: sku =>
    suggestedFault(sku, '建议零售价', '出厂价') ?? capFault(sku, 'suggestedPrice', '建议零售价不能超过'),
}

const typedSkus = (skus: SkuEntry[] = []): TypedSku[] =>
  skus.map(({ name, properties, price, stock, suggestedPrice }) => ({
    name,
    properties,
    stock: String(stock),
    price: price ? fen2yuan(price) : '',
    suggestedPrice: suggestedPrice ? fen2yuan(suggestedPrice) : '',
  }))

/** Offers a warehouse record to agents, with a suggested retail price for each SKU. */
export default class ProductUpdateSellToAgent extends FixedSkuEditor<SellToAgentParams> {
  protected setup = SETUP
  protected checksWithoutCallback = true
  protected leavesOnSave = false
  state = this.fixedState(typedSkus(this.params.skuArr))
  private switches: { autoAgent: Flag; returnAble: Flag } = { autoAgent: 0, returnAble: 0 }

  /** Loads the source itself, in place of its specifications. */
  protected async info() {
    if (!this.productCode) return
    this.update({ status: 'loading' })
    const answer = await this.latest(product_info(this.productCode))
    if (!answer) return
    this.update({ status: 'content' })
    if (!answer.success) {
      this.exitView()
      return toast('获取货源详情失败')
    }
    if (!answer.data?.skus) return
    const { skus, autoAgent, returnAble } = answer.data
    this.switches = { autoAgent, returnAble }
    this.update({ skuArr: typedSkus(skus) })
  }

  protected async handBack(skus: TypedSku[]) {
    if (this.state.status === 'loading') return
    this.update({ status: 'loading' })
    const { success } = await updateProductSelfToAgent({
      ...this.switches,
      productCode: this.productCode ?? '',
      skus: JSON.stringify(
        skus.map(sku => ({ properties: sku.properties, suggestedPrice: fenOf(sku.suggestedPrice) })),
      ),
    })
    this.update({ status: 'content' })
    if (!success) return toast('发布失败')
    emit('productUpdateAgent')
    toast('发布成功')
    if (this.goBackKey && this.isOnTop) this.exitFrom(this.goBackKey)
    else this.exitView()
  }

  private renderSwitch(name: string, field: 'autoAgent' | 'returnAble') {
    const flip = (value: Flag) => {
      this.switches[field] = value
      this.forceUpdate()
    }
    return <CSwitch name={name} value={this.switches[field]} onChange={flip} />
  }

  protected renderFooter() {
    return (
      <View style={styles.switches}>
        <Card>
          {this.renderSwitch('是否允许企业一键代理', 'autoAgent')}
          {this.renderSwitch('是否退货退款', 'returnAble')}
        </Card>
      </View>
    )
  }
}

const styles = StyleSheet.create({ switches: { paddingHorizontal: w1(16), paddingBottom: w1(16) } })
