import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { Card } from '../../../component/form/FormPage'
import { w1 } from '../../../component/screenScale'
import { AppText } from '../../../component/text/AppText'
import { type } from '../../../component/theme'
import { whyFailed } from '../../../core/answer'
import { sourceCalls } from '../../../core/calls/sources'
import { emit } from '../../../core/events'
import { useMount } from '../../../core/hooks/lifetime'
import { useFields } from '../../../core/hooks/useFields'
import { useScreen } from '../../../core/hooks/useScreen'
import { service } from '../../../core/service'
import { toast } from '../../../core/toast'
import type { Flag } from '../../../core/types/basics'
import type { SkuEntry } from '../../../core/types/sku'
import { fen2yuan } from '../../../core/utils/money'
import { CSwitch } from '../../publish/form/controls'
import { capFault, lockedCommissionsFault, suggestedFault } from '../../publish/rules/skuChecks'
import { fenOf, type TypedSku } from '../../publish/rules/typedSku'
import { column } from '../../specification/columns'
import type { EditorSetup } from '../../specification/editorSetup'
import { useSaveDelay } from '../../specification/fixed/useSaveDelay'
import { SkuEdit } from '../../specification/SkuEdit'
import { SkuEditor } from '../../specification/SkuEditor'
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
    suggestedFault(sku, '建议零售价', '出厂价') ??
    capFault(sku, 'suggestedPrice', '建议零售价不能超过') ??
    lockedCommissionsFault(sku),
}

const typedSkus = (skus: SkuEntry[] = [], hasCommissionLock?: Flag): TypedSku[] =>
  skus.map(({ name, properties, price, stock, suggestedPrice, sharePartnerBonus, causePartnerBonus }) => ({
    name,
    properties,
    stock: String(stock),
    price: price ? fen2yuan(price) : '',
    suggestedPrice: suggestedPrice ? fen2yuan(suggestedPrice) : '',
    ...(hasCommissionLock && {
      sharePartnerBonus: fen2yuan(sharePartnerBonus),
      causePartnerBonus: fen2yuan(causePartnerBonus),
    }),
  }))

/** After a failure only the source tells: the answer may have been lost. */
const isOffered = async (productCode: string) => {
  const { success, data } = await product_info(productCode)
  return success && data?.sourceType === 'agent'
}

/** Offers a warehouse record to agents, with a suggested retail price for each SKU. */
export default function ProductUpdateSellToAgent({
  productCode,
  skuArr = [],
  go_back_key,
}: SellToAgentParams) {
  const screen = useScreen()
  const [edit] = useState(() => new SkuEdit(SETUP, typedSkus(skuArr)))
  const [name, setName] = useState('')
  const [status, setStatus] = useState<'loading' | 'content'>(productCode ? 'loading' : 'content')
  const [{ autoAgent, returnAble }, changeSwitches] = useFields<{ autoAgent: Flag; returnAble: Flag }>({
    autoAgent: 0,
    returnAble: 0,
  })
  const isDelaying = useSaveDelay(skuArr.length)

  useMount(async () => {
    if (!productCode) return
    const answer = await screen.latest(product_info(productCode))
    if (!answer) return
    setStatus('content')
    setName(answer.data?.name ?? '')
    if (!answer.success) {
      screen.exitView()
      return toast('获取货源详情失败')
    }
    if (!answer.data?.skus) return
    const { skus, ...source } = answer.data
    changeSwitches({ autoAgent: source.autoAgent ?? 0, returnAble: source.returnAble ?? 1 })
    edit.set({ skuArr: typedSkus(skus, source.isLockInrewardBonus) })
  })

  const publish = async () => {
    const skus = isDelaying.current || status === 'loading' ? null : edit.check()
    if (!skus) return
    setStatus('loading')
    const { success, message } = await updateProductSelfToAgent({
      autoAgent,
      returnAble,
      productCode: productCode ?? '',
      skus: JSON.stringify(
        skus.map(sku => ({ properties: sku.properties, suggestedPrice: fenOf(sku.suggestedPrice) })),
      ),
    })
    const isDone = success || (await isOffered(productCode ?? ''))
    setStatus('content')
    if (!isDone) return toast(`发布失败，${whyFailed(message)}`)
    emit('productUpdateAgent')
    toast('发布成功')
    screen.exitWith(go_back_key)
  }

  const switches = (
    <View style={styles.switches}>
      <Card>
        <CSwitch
          name="是否允许企业一键代理"
          value={autoAgent}
          onChange={value => changeSwitches({ autoAgent: value })}
        />
        <CSwitch
          name="是否退货退款"
          value={returnAble}
          onChange={value => changeSwitches({ returnAble: value })}
        />
      </Card>
    </View>
  )
  const title = name ? <AppText style={type.strong}>{name}</AppText> : null
  return <SkuEditor edit={edit} status={status} dimensions={title} footer={switches} onSave={publish} />
}

const styles = StyleSheet.create({ switches: { paddingHorizontal: w1(16), paddingBottom: w1(16) } })
