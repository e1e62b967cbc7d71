import UserRound from 'lucide-react-native/icons/user-round'
import { StyleSheet, View } from 'react-native'
import { NetImage } from '../../component/media/NetImage'
import { w1 } from '../../component/screenScale'
import { AppText } from '../../component/text/AppText'
import { colors, type } from '../../component/theme'
import type { Participation } from '../../core/types/news'
import { format } from '../../core/utils/dates'
import { toSource } from '../../core/utils/mediaAddress'

export const ATTEND_ROW_HEIGHT = w1(60) + 1

/** The row of a participant. The count is always 1, because everybody takes part once. */
export function ActivityAttendRow({ data: { user, createdTime } }: { data: Participation }) {
  return (
    <View style={styles.row}>
      <View style={styles.person}>
        <View style={styles.portrait}>
          {user?.headimg ? (
            <NetImage source={toSource(user.headimg)} width={40} height={40} borderRadius={4} />
          ) : (
            <UserRound size={24} color={colors.hint} />
          )}
        </View>
        <AppText numberOfLines={1} style={styles.name}>
          {user?.nickname}
        </AppText>
      </View>
      <AppText style={styles.count}>1</AppText>
      <AppText style={styles.time}>{createdTime ? format(createdTime, 'YYYY年MM月DD日') : ''}</AppText>
    </View>
  )
}

const styles = StyleSheet.create({
  row: {
    height: ATTEND_ROW_HEIGHT,
    marginHorizontal: w1(15),
    flexDirection: 'row',
    alignItems: 'center',
    borderBottomWidth: 1,
    borderColor: colors.line,
  },
  person: { flex: 1.5, flexDirection: 'row', alignItems: 'center', gap: 8 },
  portrait: {
    width: 40,
    height: 40,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 4,
    backgroundColor: colors.sunken,
  },
  name: { ...type.body, flex: 1 },
  count: { ...type.body, flex: 1, textAlign: 'center' },
  time: { ...type.note, flex: 1.5, textAlign: 'right', color: colors.muted },
})
