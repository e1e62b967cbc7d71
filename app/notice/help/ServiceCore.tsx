import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { BarButton } from '../../component/bars/BarButton'
import { Press } from '../../component/buttons/Press'
import { Card, FormPage } from '../../component/form/FormPage'
import { MenuRow } from '../../component/form/MenuRow'
import { ChevronRightIcon } from '../../component/icons'
import { w1 } from '../../component/screenScale'
import { AppText } from '../../component/text/AppText'
import { colors, type } from '../../component/theme'
import { useAnswer } from '../../core/hooks/useAnswer'
import { openView } from '../../core/routing/open'
import { d } from '../../core/state'
import type { HelpRole } from './calls'
import { asEnterprise } from './checkInGate'
import { HelpQuestionRow, openQuestion } from './HelpQuestionRow'
import { helpCenterApi } from './helpCenterApi'

/** The help centre's home for one role. */
export default function ServiceCore({ type: first = 0 }: { type?: HelpRole }) {
  const [role, setRole] = useState(first)
  const { status, data, reload } = useAnswer(
    () => helpCenterApi.getDataByRoleNoLimit({ role, userId: d.user?.id }),
    [role],
  )
  const questions = (status === 'content' && data) || []

  const switchRole = () => (role ? setRole(0) : asEnterprise(() => setRole(1)))

  const openAfterSales = () => {
    if (!d.user) openView('Login')
    else if (!role) openView('CustomerOrderManagerIssueTab', { tabName: 'CustomerOrderManagerIssueTab' })
    else asEnterprise(() => openView('MerchantOrderManager', { jumpTabName: 'MerchantOrderManagerIssueTab' }))
  }

  return (
    <FormPage
      title={role ? '企业帮助' : '用户帮助'}
      back
      right={<BarButton onPress={switchRole}>切换身份</BarButton>}
      status={status === 'init' ? 'loading' : 'content'}
      onRefresh={reload}
    >
      <Card>
        <MenuRow title="订单售后" onPress={openAfterSales} />
      </Card>
      <Card>
        <View style={styles.heading}>
          <AppText style={type.title}>常见问题</AppText>
          <Press hitSlop={8} onPress={() => openView('HelpCenterHome', { role })} style={styles.more}>
            <AppText style={styles.link}>更多同类问题</AppText>
            <ChevronRightIcon stroke={colors.main} />
          </Press>
        </View>
        {questions.map(question => (
          <HelpQuestionRow key={question.id} data={question} onPress={() => openQuestion(question, role)} />
        ))}
      </Card>
      <Card>
        <MenuRow title="联系客服" onPress={() => openView('CustomerServicePage')} />
        <MenuRow title="意见反馈" onPress={() => openView(d.user ? 'FeedbackAdd' : 'Login')} />
        <MenuRow title="我的反馈" onPress={() => openView(d.user ? 'FeedbackList' : 'Login')} />
      </Card>
    </FormPage>
  )
}

const styles = StyleSheet.create({
  heading: {
    height: w1(48),
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingHorizontal: w1(16),
  },
  more: { flexDirection: 'row', alignItems: 'center', gap: w1(6) },
  link: { ...type.note, color: colors.main },
})
