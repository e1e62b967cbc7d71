import { StyleSheet, View } from 'react-native'
import { Portrait } from '../../component/media/Portrait'
import { w1 } from '../../component/screenScale'
import { AppText } from '../../component/text/AppText'
import { Tag } from '../../component/text/Tag'
import { colors, type } from '../../component/theme'
import { listLook } from './listLook'

/** The head of a customer's page. */
export function ProfileInfo({
  headimg,
  nickname,
  note,
}: {
  headimg?: string
  nickname?: string
  note: string
}) {
  return (
    <View style={[listLook.card, styles.card]}>
      <Portrait address={headimg} size={72} round />
      <AppText numberOfLines={1} style={type.heading}>
        {nickname}
      </AppText>
      {Boolean(note) && <Tag text={note} color={colors.muted} />}
    </View>
  )
}

const styles = StyleSheet.create({ card: { marginTop: w1(12), alignItems: 'center', gap: w1(6) } })
