import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { BackButton } from '../../component/bars/BackButton'
import { BarButton } from '../../component/bars/BarButton'
import { NavBar } from '../../component/bars/NavBar'
import { GoodsChooser } from '../../component/goods/GoodsChooser'
import { AppText } from '../../component/text/AppText'
import { colors, type } from '../../component/theme'
import { goodsCalls } from '../../core/calls/goods'
import { useBackKey } from '../../core/hooks/lifetime'
import { useReply } from '../../core/hooks/useReply'
import { useScreen } from '../../core/hooks/useScreen'
import { service } from '../../core/service'
import { LONG, toast } from '../../core/toast'
import type { GoodsEvent } from '../../core/types/goods'
import { AlertDialog } from '../../core/utils/alerts'
import { quietPage } from '../../large_list/paging'

export interface ChoosePosterProductParams {
  storeCode?: string
  /** A business card: its commission goods are listed. */
  clerkId?: string
}

const LIMIT_SIZE = 8
const PAGE = 20

const { eventFastPage, internalRewardEventPage } = service({
  eventFastPage: goodsCalls.eventFastPage,
  internalRewardEventPage: goodsCalls.internalRewardEventPage,
})

/** Chooses the goods of a poster, and answers their codes, joined by commas. */
export default function ChoosePosterProduct({ storeCode, clerkId }: ChoosePosterProductParams) {
  const { exitView } = useScreen()
  const reply = useReply<'ChoosePosterProduct'>()
  const [chosen, setChosen] = useState<GoodsEvent[]>([])

  const loadPage = async (index: number) => {
    const ask = clerkId ? internalRewardEventPage : eventFastPage
    return quietPage(await ask({ storeCode, index, limit: PAGE }))
  }

  const leave = () => AlertDialog('退出商品选择', '已选择的商品将不会被保存', exitView, null, '确定退出')
  useBackKey(() => {
    leave()
    return true
  })

  const confirm = () => {
    if (!chosen.length) return toast('请选择海报商品', LONG)
    reply(chosen.map(({ code }) => code).join(','))
  }

  const count = (
    <AppText style={type.body}>
      确定(<AppText style={styles.count}>{chosen.length}</AppText>/{LIMIT_SIZE})
    </AppText>
  )
  return (
    <View style={styles.page}>
      <NavBar
        leftView={<BackButton onPress={leave} />}
        titleView="选择海报商品"
        rightView={<BarButton onPress={confirm}>{count}</BarButton>}
      />
      <GoodsChooser loadPage={loadPage} chosen={chosen} most={LIMIT_SIZE} onChange={setChosen} />
    </View>
  )
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.page },
  count: { color: colors.main },
})
