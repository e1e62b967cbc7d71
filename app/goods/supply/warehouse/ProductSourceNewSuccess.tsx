import CircleCheck from 'lucide-react-native/icons/circle-check'
import { useRef } from 'react'
import { StyleSheet, View } from 'react-native'
import { Page } from '../../../component/layout/Page'
import { w1 } from '../../../component/screenScale'
import { AppText } from '../../../component/text/AppText'
import { colors, pageMargin, type } from '../../../component/theme'
import { useUnmount } from '../../../core/hooks/lifetime'
import { useScreen } from '../../../core/hooks/useScreen'
import { isChannelStatus } from '../../../core/merchantTypes'
import { changeView, exitFrom } from '../../../core/routing/open'
import { CButton } from '../../publish/form/controls'

export interface NewSuccessParams {
  productCode?: string
  /** The screen that closes together with this one. */
  go_back_key?: string
}

/** Confirms a new warehouse record, which a brand maker can offer to agents at once. */
export default function ProductSourceNewSuccess({ productCode, go_back_key }: NewSuccessParams) {
  const { exitView } = useScreen()
  const isReplaced = useRef(false)
  useUnmount(() => {
    if (go_back_key && !isReplaced.current) exitFrom(go_back_key)
  })

  const offer = () => {
    if (!productCode) return
    isReplaced.current = true
    changeView('ProductUpdateSellToAgent', { productCode })
  }

  const canOffer = isChannelStatus()
  return (
    <Page title="新增仓储成功" back backgroundColor={colors.surface} contentStyle={styles.content}>
      <CircleCheck size={w1(72)} color={colors.main} strokeWidth={1.4} />
      <AppText style={type.heading}>完成新增</AppText>
      {canOffer && <AppText style={styles.hint}>作为品牌厂家，仓储可以发到企业货源广场代卖</AppText>}
      <View style={styles.buttons}>
        <CButton name="回到仓储管理" isPlain onPress={exitView} />
        {canOffer && <CButton name="发布到企业货源广场" onPress={offer} />}
      </View>
    </Page>
  )
}

const styles = StyleSheet.create({
  content: { alignItems: 'center', gap: w1(12), padding: pageMargin, paddingTop: w1(64) },
  hint: { ...type.body, color: colors.main },
  buttons: { alignSelf: 'stretch', flexDirection: 'row', gap: w1(12), marginTop: w1(32) },
})
