import { type Ref, useImperativeHandle, useRef, useState } from 'react'
import { Pressable, StyleSheet, View } from 'react-native'
import { Press } from '../../component/buttons/Press'
import { BottomPopup } from '../../component/dialogs/BottomPopup'
import { CrossIcon } from '../../component/icons'
import { SheetScroll } from '../../component/layout/SheetScroll'
import { type SlideUpHandle, SlideUpView } from '../../component/motion/SlideUpView'
import { w1 } from '../../component/screenScale'
import { AppText } from '../../component/text/AppText'
import { colors, radius, type } from '../../component/theme'
import { isLost, whyFailed } from '../../core/answer'
import { cartCalls } from '../../core/calls/cart'
import { emit } from '../../core/events'
import { screenSize } from '../../core/native/screenSize'
import { service } from '../../core/service'
import { d } from '../../core/state'
import { toast } from '../../core/toast'
import type { GoodsEvent } from '../../core/types/goods'
import type { SkuSelection } from '../../core/types/sku'
import { ChosenSku } from '../choice/ChosenSku'
import { QuantityStepper } from '../choice/QuantityStepper'
import { SkuAttachSpecSelector } from '../choice/SkuAttachSpecSelector'
import { SkuSpecSelector } from '../choice/SkuSpecSelector'
import { tapAttached, tapSpec } from '../choice/taps'
import { present, selectionIn } from '../productState'
import { numberRefusal } from '../purchaseCheck'
import { memoOf, selectedSku } from '../skuSelection'
import { putIntoCart } from './putIntoCart'

const { cart_list } = service(cartCalls)

export interface SkuSelectSheetHandle {
  /** Opens the sheet, or closes an open one. */
  touchOnPress(): void
}

interface Props {
  ref?: Ref<SkuSelectSheetHandle>
  data: GoodsEvent
  /** User code of the card holder who led the buyer here. */
  clerk_code?: string | null
  setLoadStatus?: (status: 'loading' | 'content') => void
  /** Height that the sheet may take. */
  screenH?: number
}

/** Why the choice cannot go into the cart; "" when it can. */
const refusalOf = (event: GoodsEvent, selection: SkuSelection, num: number): string => {
  if (!event.code) return '获取产品信息失败'
  if (!selectedSku(event, selection)) return '请选择产品规格'
  if (num <= 0) return '购买数量不能少于1'
  return num > selection.selectStockNum || !selection.selectStockNum ? '库存数量不足' : ''
}

/** Lets the buyer choose specifications and a quantity, and puts them into the cart. */
export function SkuSelectSheet({
  ref,
  data,
  clerk_code,
  setLoadStatus,
  screenH = screenSize().height,
}: Props) {
  const [isOpen, setOpen] = useState(false)
  const [num, setNum] = useState(1)
  const [isBusy, setBusy] = useState(false)
  const rising = useRef<SlideUpHandle>(null)

  const hide = () => {
    rising.current?.hide()
    setOpen(false)
  }
  /** The cart as it was when the sheet opened. */
  const cart = useRef<ReturnType<typeof cart_list>>(undefined)
  /** Whether the answer was lost since then, so that the goods may lie in the cart. */
  const isUnsure = useRef(false)
  const show = () => {
    isUnsure.current = false
    cart.current = cart_list()
    setOpen(true)
  }
  useImperativeHandle(ref, () => ({ touchOnPress: () => (isOpen ? hide() : show()) }))

  const changeNum = (step: 1 | -1) => {
    const selection = selectionIn(present(), data)
    if (!selection || !selectedSku(data, selection)) return toast('请选择产品规格')
    const refusal = numberRefusal(data, num, num + step, selection.selectStockNum)
    if (refusal) toast(refusal)
    else setNum(num + step)
  }

  const addToCart = async () => {
    const selection = selectionIn(present(), data)
    const refusal = selection ? refusalOf(data, selection, num) : '请选择产品规格'
    if (refusal || !selection) return toast(refusal)
    if (isBusy) return
    setBusy(true)
    setLoadStatus?.('loading')
    const line = {
      eventCode: data.code,
      onshelfCode: data.onshelfCode,
      skuProperties: selection.selectPropertiesStr,
      num,
      refUserCode: data.typeCode === 'inreward' ? (clerk_code ?? d.user?.code) : undefined,
      customerOrderMemo: memoOf(selection.otherSelectMap) || undefined,
    }
    const answer = await putIntoCart(line, cart.current, isUnsure.current)
    const { success, message } = answer
    isUnsure.current ||= isLost(answer)
    setLoadStatus?.('content')
    setBusy(false)
    if (!success) return toast(`购物车提交失败，${whyFailed(message)}`)
    toast('购物车提交成功！')
    emit('reLoadCartNum')
    emit('shoppingCartSubmit')
    hide()
  }

  return (
    <BottomPopup visible={isOpen} onClose={hide}>
      <SlideUpView ref={rising} bottomHeight={w1(420)}>
        <Pressable accessible={false} tabIndex={-1} style={[styles.sheet, { maxHeight: screenH * 0.8 }]}>
          <ChosenSku data={data} />
          <Press onPress={hide} accessibilityLabel="关闭" style={styles.close}>
            <CrossIcon width={w1(13)} height={w1(13)} strokeWidth={1.5} stroke={colors.muted} />
          </Press>
          <SheetScroll style={styles.specs} showsVerticalScrollIndicator={false}>
            <SkuSpecSelector data={data} onSpecTap={tap => void tapSpec(data, tap)} />
            <SkuAttachSpecSelector data={data} onAttachedTap={tap => tapAttached(data, tap)} />
            <View style={styles.quantity}>
              <AppText style={type.body}>购买数量</AppText>
              <QuantityStepper num={num} onStep={changeNum} />
            </View>
          </SheetScroll>
          <Press readsForm onPress={addToCart} style={[styles.sure, isBusy && styles.busy]}>
            <AppText style={styles.sureLabel}>{isBusy ? '正在加入…' : '加入购物车'}</AppText>
          </Press>
        </Pressable>
      </SlideUpView>
    </BottomPopup>
  )
}

const styles = StyleSheet.create({
  sheet: {
    alignSelf: 'stretch',
    paddingTop: w1(16),
    paddingHorizontal: w1(16),
    paddingBottom: w1(20),
    borderTopLeftRadius: radius.card,
    borderTopRightRadius: radius.card,
    backgroundColor: colors.surface,
    cursor: 'auto',
  },
  close: {
    position: 'absolute',
    right: 0,
    top: 0,
    width: w1(44),
    height: w1(44),
    alignItems: 'center',
    justifyContent: 'center',
  },
  specs: { flexGrow: 0, flexShrink: 1, marginTop: w1(12) },
  quantity: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingVertical: w1(12),
  },
  sure: {
    height: w1(44),
    marginTop: w1(12),
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: radius.pill,
    backgroundColor: colors.main,
  },
  busy: { opacity: 0.6 },
  sureLabel: { ...type.title, color: colors.onMain },
})
