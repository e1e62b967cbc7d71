import { StyleSheet } from 'react-native'
import { BigButton } from '../../component/buttons/BigButton'
import { SelectedMark } from '../../component/inputs/SelectedMark'
import { Page } from '../../component/layout/Page'
import { w1 } from '../../component/screenScale'
import { AppText } from '../../component/text/AppText'
import { colors } from '../../component/theme'
import { useExitFrom } from '../../core/hooks/useExitFrom'
import { goBackKeyOf, openView } from '../../core/routing/open'
import type { GoodsEvent } from '../../core/types/goods'

export interface ActivityPublishDoneParams {
  data?: GoodsEvent
  /** The screen that closes together with this one. */
  go_back_key?: string
}

/** Confirms that an offer is published. */
export default function ActivityPublishDone(params: ActivityPublishDoneParams) {
  const { data, go_back_key } = params
  useExitFrom(goBackKeyOf(params))

  const look = () => {
    if (data?.code) openView('MerchantProduct', { data, go_back_key })
  }

  return (
    <Page back title="发布完成" backgroundColor={colors.surface} contentStyle={styles.content}>
      <SelectedMark size={70} />
      <AppText fontSize={20} style={styles.done}>
        活动发布完成
      </AppText>
      <BigButton label="查看活动" onPress={look} />
    </Page>
  )
}

const styles = StyleSheet.create({
  content: { alignItems: 'center', paddingTop: w1(72) },
  done: { marginTop: w1(20), marginBottom: w1(32), color: colors.title },
})
