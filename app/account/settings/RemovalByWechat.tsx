import { StyleSheet, View } from 'react-native'
import { BigButton } from '../../component/buttons/BigButton'
import { TextButton } from '../../component/buttons/TextButton'
import { WechatIcon } from '../../component/graphics/WechatIcon'
import { w1 } from '../../component/screenScale'
import { AppText } from '../../component/text/AppText'
import { colors, type } from '../../component/theme'

interface Props {
  nickname: string
  onRemove: () => void
  /** Missing for a user without a phone. */
  onOther?: () => void
}

/** Proves with an authorisation by WeChat that the account is the user's. */
export function RemovalByWechat({ nickname, onRemove, onOther }: Props) {
  return (
    <>
      <View style={styles.who}>
        <View style={styles.disc}>
          <WechatIcon size={w1(44)} />
        </View>
        <AppText style={styles.name}>{nickname}</AppText>
      </View>
      <BigButton label="提交并注销" backgroundColor={colors.faint} onPress={onRemove} />
      {onOther && (
        <View style={styles.other}>
          <TextButton label="使用短信验证" onPress={onOther} />
        </View>
      )}
    </>
  )
}

const styles = StyleSheet.create({
  who: { alignItems: 'center', gap: w1(14), paddingVertical: w1(36) },
  disc: { padding: w1(18), borderRadius: w1(24), backgroundColor: colors.wechat },
  name: { ...type.title },
  other: { alignItems: 'center' },
})
