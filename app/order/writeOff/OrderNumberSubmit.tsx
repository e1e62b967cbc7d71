import CircleCheck from 'lucide-react-native/icons/circle-check'
import { StyleSheet, View } from 'react-native'
import { BigButton } from '../../component/buttons/BigButton'
import { AppTextInput } from '../../component/inputs/AppTextInput'
import { Page } from '../../component/layout/Page'
import { w1 } from '../../component/screenScale'
import { AppText } from '../../component/text/AppText'
import { colors, radius, type } from '../../component/theme'
import type { Answer } from '../../core/call'
import { emit } from '../../core/events'
import type { ScannedCode } from '../../core/native/types'
import { LONG, toast } from '../../core/toast'
import { type BatchOrder, orderStatus } from '../../core/types/order'
import { lineCodes } from '../../core/utils/orderAmounts'
import { BaseScreen } from '../../shell/BaseScreen'
import { DetailCard } from '../blocks/DetailCard'
import { memberOrderApi } from '../services/memberOrderApi'
import { storeOrderApi } from '../services/storeOrderApi'
import { WriteOffOrder } from './WriteOffOrder'

export interface OrderNumberSubmitParams {
  /** 1 writes a voucher off. 0 sends the tracking number of `orderCode`. */
  type?: number
  editorData?: ScannedCode
  orderCode?: string
  /** Key of the scanner, which closes together with this screen. */
  go_back_key?: string
}

interface State {
  status: 'content' | 'loading'
  code: string
  order: BatchOrder | null
  isDone: boolean
}

/** Looks up the order of a scanned or typed voucher, and writes it off. */
export default class OrderNumberSubmit extends BaseScreen<OrderNumberSubmitParams, State> {
  private isVoucher = this.params.type === 1
  state: State = {
    status: 'content',
    code: this.params.editorData?.data?.replaceAll('"', '') ?? '',
    order: null,
    isDone: false,
  }

  componentDidMount() {
    if (this.isVoucher && this.state.code) this.lookUp()
  }

  private checked(work: () => void) {
    if (/^\d+$/.test(this.state.code)) work()
    else toast('请输入数字单号，且不包含其他非数字字符', LONG)
  }

  private lookUp = async () => {
    this.setState({ status: 'loading' })
    const { success, data } = await memberOrderApi.getUserOrderDetail({ orderCodes: this.state.code })
    this.setState({ status: 'content', order: success ? (data as BatchOrder | null) : null })
    if (!success) toast('订单查询出错，请确认订单号是否正确', LONG)
  }

  private async send(request: Promise<Answer<unknown>>, done: string, failed: string) {
    this.setState({ status: 'loading' })
    const { success, message } = await request
    this.setState({ status: 'content', isDone: success })
    if (!success) return toast(failed + message)
    emit('taskMerchantManage')
    toast(done, LONG)
  }

  private writeOff = () => {
    const orderCodes = lineCodes([this.state.order!])
    this.send(memberOrderApi.customer_order_finish({ orderCodes }), '单号验证成功并使用', '单号验证失败')
  }

  private sendTrackingNumber = () => {
    const { orderCode: orderCodes } = this.params
    const trackingNumber = this.state.code.trim()
    if (!orderCodes || !trackingNumber) return toast('参数不对')
    this.send(
      storeOrderApi.submitTrackingNumber({ orderCodes, trackingNumber }),
      '提交物流单号成功',
      '提交物流单号失败',
    )
  }

  private leave = () => (this.goBackKey ? this.exitFrom(this.goBackKey) : this.exitView())

  private renderStep(title: string) {
    const { code, order, isDone } = this.state
    if (isDone) {
      return (
        <>
          <View style={styles.done}>
            <CircleCheck size={w1(72)} color={colors.success} strokeWidth={1.4} />
            <AppText style={type.heading}>提交验证成功</AppText>
          </View>
          <BigButton label="返回" onPress={this.leave} />
        </>
      )
    }
    if (order) {
      return (
        <>
          <WriteOffOrder order={order} />
          {order.status === orderStatus.completed ? (
            <BigButton label="已完成核销" backgroundColor={colors.line} textColor={colors.muted} />
          ) : (
            <BigButton label="提交核销" onPress={() => this.checked(this.writeOff)} />
          )}
        </>
      )
    }
    return (
      <>
        <DetailCard>
          <AppTextInput
            value={code}
            onChangeText={text => this.setState({ code: text })}
            placeholder={`请输入${title}`}
            keyboardType={this.isVoucher ? 'number-pad' : 'default'}
            style={styles.input}
          />
        </DetailCard>
        {this.isVoucher ? (
          <BigButton label="提交确认" onPress={() => this.checked(this.lookUp)} />
        ) : (
          <BigButton label="提交物流单号" onPress={this.sendTrackingNumber} />
        )}
      </>
    )
  }

  renderContentView() {
    const title = this.isVoucher ? '核销券码' : '单号'
    return (
      <Page back={this.getBackView()} title={title} status={this.state.status} contentStyle={styles.content}>
        {this.renderStep(title)}
      </Page>
    )
  }
}

const styles = StyleSheet.create({
  content: { gap: w1(12), paddingVertical: w1(12) },
  done: { alignItems: 'center', gap: w1(16), paddingTop: w1(72), paddingBottom: w1(32) },
  input: {
    height: w1(48),
    paddingHorizontal: w1(12),
    fontSize: 16,
    borderWidth: 1,
    borderColor: colors.line,
    borderRadius: radius.control,
  },
})
