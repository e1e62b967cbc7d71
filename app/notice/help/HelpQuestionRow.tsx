import { StyleSheet } from 'react-native'
import { Press } from '../../component/buttons/Press'
import { ChevronRightIcon } from '../../component/icons'
import { Divider } from '../../component/layout/Divider'
import { w1 } from '../../component/screenScale'
import { AppText } from '../../component/text/AppText'
import { colors, type } from '../../component/theme'
import { openView } from '../../core/routing/open'
import type { HelpQuestion, HelpRole } from './calls'

export const openQuestion = (data: HelpQuestion, role: HelpRole): void =>
  openView('JoinDetail', { id: data.id, type: role, title: data.title, data })

interface Props {
  data: HelpQuestion
  onPress: (question: HelpQuestion) => void
}

export function HelpQuestionRow({ data, onPress }: Props) {
  return (
    <Press data={data} onPress={onPress} style={styles.row}>
      <AppText numberOfLines={1} style={styles.title}>
        {data.title}
      </AppText>
      <ChevronRightIcon stroke={colors.hint} />
    </Press>
  )
}

export function HelpQuestionRowDivided(props: Props) {
  return (
    <>
      <Divider height={w1(2)} backgroundColor={colors.page} />
      <HelpQuestionRow {...props} />
    </>
  )
}

const styles = StyleSheet.create({
  row: {
    height: w1(44),
    flexDirection: 'row',
    alignItems: 'center',
    paddingHorizontal: w1(16),
    backgroundColor: colors.surface,
  },
  title: { ...type.body, flex: 1 },
})
