import { View } from 'react-native'
import { BigButton } from '../../component/buttons/BigButton'
import { w1 } from '../../component/screenScale'
import { EmptyView } from '../../component/states/EmptyView'
import { colors } from '../../component/theme'

/** Shown for an enterprise without posts. Whoever may publish gets a button for it. */
export function NoPosts({ onPublish }: { onPublish?: () => void }) {
  return (
    <View>
      <EmptyView noticeString="动态页空空如也" fontColor={colors.hint} height={w1(300)} />
      {onPublish && <BigButton type="middle" label="发布动态" onPress={onPublish} />}
    </View>
  )
}
