import ScanLine from 'lucide-react-native/icons/scan-line'
import { StyleSheet, View } from 'react-native'
import { BigButton } from '../component/buttons/BigButton'
import { Press } from '../component/buttons/Press'
import { AppTextInput } from '../component/inputs/AppTextInput'
import { Page } from '../component/layout/Page'
import { MediaGridEditor } from '../component/media/MediaGridEditor'
import { w1 } from '../component/screenScale'
import { colors, radius } from '../component/theme'
import type { Answer } from '../core/call'
import { emit } from '../core/events'
import { orders } from '../core/orders'
import { d } from '../core/state'
import { toast } from '../core/toast'
import { type AnyOrder, afterSaleLine, isRefunded, linesOf } from '../core/utils/orderLines'
import { BaseScreen } from '../shell/BaseScreen'
import { replyOf } from './afterSale/replies'
import { DetailCard } from './blocks/DetailCard'
import { OrderReturnAddressBlock } from './blocks/OrderReturnAddressBlock'
import { OrderLineRow } from './lines/OrderLineRow'
import { storeOrderApi } from './services/storeOrderApi'

export interface SubmitLogisticsNumberParams {
  orderData?: AnyOrder
  orderCode?: string
  /** 0: the seller sends the goods. 1: they go back, by the order's after-sale. */
  type: 0 | 1
}

interface State {
  status: 'content' | 'loading'
  number: string
  photos: string[]
}

/** Takes the tracking number of a parcel, and the receipt of one that goes back. */
export default class SubmitLogisticsNumber extends BaseScreen<SubmitLogisticsNumberParams, State> {
  state: State = {
    status: 'content',
    number: replyOf(this.claim, 'upload_return_info')?.trackingNumber ?? '',
    photos: [],
  }

  private get line() {
    const { type, orderData } = this.params
    return type === 1 && orderData ? afterSaleLine(orderData) : undefined
  }

  private get claim() {
    return this.line?.afterSale
  }

  /** What has to be sent: refunded goods stay where they are. */
  private get goods() {
    const { type, orderData } = this.params
    return type === 0 && orderData ? linesOf(orderData).filter(line => !isRefunded(line)) : []
  }

  private send(trackingNumber: string): Promise<Answer<unknown>> {
    const { orderData, orderCode = '' } = this.params
    const { claim } = this
    if (!claim) {
      return storeOrderApi.submitTrackingNumber({ orderCodes: orderData?.code ?? orderCode, trackingNumber })
    }
    return orders.after_sale_reply({
      afterSaleCode: claim.code,
      typeCode: 'upload_return_info',
      content: JSON.stringify({ trackingNumber }),
      userCode: d.user?.code,
      url: JSON.stringify(this.state.photos),
    })
  }

  private submit = async () => {
    const number = this.state.number.trim()
    if (!number) return toast('请填写单号')
    this.setState({ status: 'loading' })
    const { success, message } = await this.send(number)
    this.setState({ status: 'content' })
    if (!success) return toast(`提交失败,${message}`)
    toast('提交成功')
    emit('taskMerchantManage')
    this.exitView()
  }

  private scan = () => this.openView('LogisticsCodeScan', { callback: number => this.setState({ number }) })

  private form = () => {
    const { number, photos } = this.state
    return (
      <>
        {this.goods.length > 0 && (
          <DetailCard title="待发商品">
            {this.goods.map(line => (
              <OrderLineRow key={line.code} order={this.params.orderData!} line={line} />
            ))}
          </DetailCard>
        )}
        {this.line && <OrderReturnAddressBlock data={this.line} />}
        <DetailCard title="物流单号">
          <View>
            <AppTextInput
              value={number}
              onChangeText={text => this.setState({ number: text })}
              placeholder="请输入物流单号"
              autoCapitalize="characters"
              maxLength={40}
              style={styles.input}
            />
            <Press onPress={this.scan} accessibilityLabel="扫描物流码" style={styles.scan}>
              <ScanLine size={w1(20)} color={colors.main} />
            </Press>
          </View>
        </DetailCard>
        {this.claim && (
          <DetailCard title="寄回凭证">
            <MediaGridEditor
              data={photos}
              size={3}
              off={w1(52)}
              mediaType="image"
              onSave={list => this.setState({ photos: list })}
            />
          </DetailCard>
        )}
        <BigButton label="提交" onPress={this.submit} />
      </>
    )
  }

  renderContentView() {
    return (
      <Page
        back={this.getBackView()}
        title={this.params.type === 1 ? '寄回商品' : '发货'}
        status={this.state.status}
        contentStyle={styles.cards}
      >
        {this.form}
      </Page>
    )
  }
}

const styles = StyleSheet.create({
  cards: { gap: w1(12), paddingVertical: w1(12) },
  scan: { position: 'absolute', right: 0, padding: w1(12) },
  input: {
    height: w1(44),
    paddingLeft: w1(12),
    paddingRight: w1(44),
    fontSize: 15,
    borderRadius: radius.control,
    backgroundColor: colors.sunken,
  },
})
