import { StyleSheet } from 'react-native'
import { BigButton } from '../component/buttons/BigButton'
import { CountedTextInput } from '../component/inputs/CountedTextInput'
import { Page, PageFoot } from '../component/layout/Page'
import { MediaGridEditor } from '../component/media/MediaGridEditor'
import { w1 } from '../component/screenScale'
import { LoginGate } from '../component/states/LoginGate'
import { AppText } from '../component/text/AppText'
import { PriceText } from '../component/text/PriceText'
import { type } from '../component/theme'
import { emit } from '../core/events'
import { orders } from '../core/orders'
import { toast } from '../core/toast'
import type { AfterSaleType, BatchOrder, OrderItem } from '../core/types/order'
import { fen2yuan } from '../core/utils/money'
import { refundAmount } from '../core/utils/orderAmounts'
import { BaseScreen } from '../shell/BaseScreen'
import { ClaimedGoods } from './afterSale/ClaimedGoods'
import { ReasonList } from './afterSale/ReasonList'
import { reasonsFor } from './afterSale/reasons'
import { DetailCard } from './blocks/DetailCard'

export interface ProductAfterServiceReturnParams {
  /** The line. */
  data: OrderItem
  orderData: BatchOrder
  typeCode: AfterSaleType
  /** Key of the screen that closes together with this one once the application is sent. */
  go_back_key?: string
}

interface State {
  status: 'content' | 'loading'
  /** The reason. */
  title: string
  description: string
  /** Addresses of the photos. */
  url: string[]
}

const PHOTOS = 6

/** The buyer applies for an after-sale of one line. */
export default class ProductAfterServiceReturn extends BaseScreen<ProductAfterServiceReturnParams, State> {
  state: State = { status: 'content', title: '', description: '', url: [] }

  private submit = async () => {
    const { data, typeCode } = this.params
    const { title, description, url } = this.state
    if (!title) return toast('请选择理由')
    if (!data || !typeCode) return
    this.setState({ status: 'loading' })
    const application = { orderCode: data.code, typeCode, title, description, url: JSON.stringify(url) }
    const { success, message } = await orders.customer_order_complain(application)
    this.setState({ status: 'content' })
    if (!success) return toast(`提交失败,${message}`)
    toast('提交成功，请等待商家处理')
    emit('taskMerchantManage')
    if (this.goBackKey) this.exitFrom(this.goBackKey)
    else this.exitView()
  }

  private form = () => {
    const { data, orderData } = this.params
    const { title, description, url } = this.state
    if (!data || !orderData) return null
    return (
      <>
        <ClaimedGoods order={orderData} line={data} />
        <DetailCard row>
          <AppText style={styles.label}>退款金额</AppText>
          <PriceText yuan={fen2yuan(refundAmount(orderData, data))} size={20} />
        </DetailCard>
        <DetailCard title="申请理由">
          <ReasonList
            reasons={reasonsFor(data)}
            chosen={title}
            onChoose={reason => this.setState({ title: reason })}
          />
        </DetailCard>
        <DetailCard title="补充说明">
          <CountedTextInput
            value={description}
            maxLength={200}
            placeholderString="选填，说明情况有助于商家更快处理"
            onPressChangeText={text => this.setState({ description: text })}
          />
          <MediaGridEditor
            data={url}
            size={PHOTOS}
            off={w1(52)}
            mediaType="image"
            onSave={list => this.setState({ url: list })}
          />
        </DetailCard>
      </>
    )
  }

  renderContentView() {
    return (
      <LoginGate
        view={() => (
          <Page
            back={this.getBackView()}
            title={this.params.typeCode === 'return_order' ? '申请退货退款' : '申请退款'}
            status={this.state.status}
            contentStyle={styles.cards}
            foot={
              this.params.data &&
              this.params.orderData && (
                <PageFoot>
                  <BigButton label="提交申请" onPress={this.submit} />
                </PageFoot>
              )
            }
          >
            {this.form}
          </Page>
        )}
      />
    )
  }
}

const styles = StyleSheet.create({
  cards: { gap: w1(12), paddingVertical: w1(12) },
  label: { ...type.title, flex: 1 },
})
