import { StyleSheet, View } from 'react-native'
import { NavBar } from '../../component/bars/NavBar'
import { GoodsChooser } from '../../component/goods/GoodsChooser'
import { AppText } from '../../component/text/AppText'
import { colors, type } from '../../component/theme'
import { goodsCalls } from '../../core/calls/goods'
import { onBackKey } from '../../core/native/backKey'
import { service } from '../../core/service'
import { LONG, toast } from '../../core/toast'
import type { GoodsEvent } from '../../core/types/goods'
import { AlertDialog } from '../../core/utils/alerts'
import { BaseScreen } from '../../shell/BaseScreen'

export interface ChoosePosterProductParams {
  storeCode?: string
  /** A business card: its commission goods are listed. */
  clerkId?: string
  /** Gets the codes, joined by commas. */
  callBack: (codes: string) => void
}

const LIMIT_SIZE = 8
const PAGE = 20

const { eventFastPage, internalRewardEventPage } = service({
  eventFastPage: goodsCalls.eventFastPage,
  internalRewardEventPage: goodsCalls.internalRewardEventPage,
})

/** Chooses the goods of a poster. Leaving without confirming keeps nothing. */
export default class ChoosePosterProduct extends BaseScreen<
  ChoosePosterProductParams,
  { chosen: GoodsEvent[] }
> {
  state = { chosen: [] as GoodsEvent[] }

  componentDidMount() {
    this.hold(
      onBackKey(() => {
        if (!this.isOnTop) return false
        this.leave()
        return true
      }),
    )
  }

  private load = async (index: number) => {
    const { storeCode, clerkId } = this.params
    const ask = clerkId ? internalRewardEventPage : eventFastPage
    const { success, data } = await ask({ storeCode, index, limit: PAGE })
    return success ? (data?.list ?? []) : null
  }

  private leave = () =>
    AlertDialog('退出商品选择', '已选择的商品将不会被保存', this.exitView, null, '确定退出')

  private sure = () => {
    const { chosen } = this.state
    if (!chosen.length) return toast('请选择海报商品', LONG)
    this.params.callBack?.(chosen.map(({ code }) => code).join(','))
    this.exitView()
  }

  renderContentView() {
    const { chosen } = this.state
    const count = (
      <AppText style={type.body}>
        确定(<AppText style={styles.count}>{chosen.length}</AppText>/{LIMIT_SIZE})
      </AppText>
    )
    return (
      <View style={styles.page}>
        <NavBar
          leftView={this.getBackView(this.leave)}
          titleView="选择海报商品"
          rightView={this.getPressView(count, this.sure)}
        />
        <GoodsChooser
          load={this.load}
          chosen={chosen}
          most={LIMIT_SIZE}
          onChange={next => this.setState({ chosen: next })}
        />
      </View>
    )
  }
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.page },
  count: { color: colors.main },
})
