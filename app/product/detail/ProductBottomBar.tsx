import MessageCircle from 'lucide-react-native/icons/message-circle-more'
import Star from 'lucide-react-native/icons/star'
import Store from 'lucide-react-native/icons/store'
import { Component } from 'react'
import { StyleSheet, View } from 'react-native'
import { AppText } from '../../component/AppText'
import { Press } from '../../component/Press'
import { w1 } from '../../component/screenScale'
import { colors, radius, type } from '../../component/theme'
import { groupCalls } from '../../core/calls/groups'
import { collectApi } from '../../core/favourites'
import { open } from '../../core/routing/open'
import { service } from '../../core/service'
import { d } from '../../core/state'
import { toast } from '../../core/toast'
import type { GoodsEvent } from '../../core/types/goods'
import { checkIsShowEnter } from '../../core/utils/enterpriseLabels'
import { statusMessage, submitCheckDetail } from '../purchaseCheck'
import type { SkuSelection } from '../skuSelection'
import { BarEntry } from './BarEntry'
import type { Referral } from './referral'
import { SaleStrip } from './SaleStrip'

const { HuanXinImUserInfo } = service({ HuanXinImUserInfo: groupCalls.HuanXinImUserInfo })

interface Props {
  data: GoodsEvent
  selection: SkuSelection
  /** Opens the choice of what goes into the cart. */
  skuSelectPopCall: () => void
  videoRefPause: () => void
  openMerchant: () => void
  referral: Referral
}

/** The ways on from a product page: to its seller, to the favourites, into the cart, to the order. */
export class ProductBottomBar extends Component<Props, { isCollection: boolean }> {
  state = { isCollection: this.props.data.isFavorites === 1 }

  private refusal = () => statusMessage(submitCheckDetail(this.props.data, this.props.selection))

  private addToCart = () => {
    const refusal = this.refusal()
    if (refusal) toast(refusal)
    else if (d.user) this.props.skuSelectPopCall()
    else open('Login')
  }

  private buy = () => {
    const { data, referral, videoRefPause } = this.props
    const refusal = this.refusal()
    if (refusal) return toast(refusal)
    videoRefPause()
    open('ProductOrderInputView', { data, ...referral })
  }

  private collect = async () => {
    if (!d.user) return open('Login')
    const { isCollection } = this.state
    const change = isCollection ? collectApi.cancelCollect : collectApi.addToMyCollect
    const { success } = await change({ contentCode: this.props.data.code, type: 'event' })
    if (!success) return
    this.setState({ isCollection: !isCollection })
    toast(isCollection ? '取消成功' : '收藏成功')
  }

  private chat = async () => {
    this.props.videoRefPause()
    if (!d.user) return open('Login')
    const { success, message, data } = await HuanXinImUserInfo(this.props.data.merchant.userId)
    if (!success) toast(message)
    else if (data) open('IMSingleChatPage', { data })
  }

  render() {
    const { data, openMerchant } = this.props
    const { isCollection } = this.state
    const color = this.refusal() ? colors.muted : colors.main
    const button = (label: string, onPress: () => void) => (
      <Press guard={2000} onPress={onPress} style={[styles.button, { backgroundColor: color }]}>
        <AppText style={styles.label}>{label}</AppText>
      </Press>
    )
    return (
      <View style={styles.bar}>
        <SaleStrip data={data} />
        <View style={styles.row}>
          {checkIsShowEnter(data.merchant) && <BarEntry icon={Store} label="企业" onPress={openMerchant} />}
          <BarEntry icon={MessageCircle} label="联系" onPress={this.chat} />
          <BarEntry
            icon={Star}
            label={isCollection ? '已收藏' : '收藏'}
            filled={isCollection}
            onPress={this.collect}
          />
          <View style={styles.buttons}>
            {button('加入购物车', this.addToCart)}
            {button('立即购买', this.buy)}
          </View>
        </View>
      </View>
    )
  }
}

const styles = StyleSheet.create({
  bar: {
    borderTopWidth: StyleSheet.hairlineWidth,
    borderColor: colors.line,
    backgroundColor: colors.surface,
  },
  row: {
    height: w1(56),
    flexDirection: 'row',
    alignItems: 'center',
    paddingLeft: w1(6),
    paddingRight: w1(12),
  },
  buttons: { flex: 1, flexDirection: 'row', gap: w1(8), marginLeft: w1(6) },
  button: {
    flex: 1,
    height: w1(40),
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: radius.pill,
  },
  label: { ...type.strong, color: colors.onMain },
})
