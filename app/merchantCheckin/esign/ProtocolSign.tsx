import FileText from 'lucide-react-native/icons/file-text'
import { useState } from 'react'
import { StyleSheet } from 'react-native'
import { useSelector } from 'react-redux'
import { Press } from '../../component/buttons/Press'
import { FormPage } from '../../component/form/FormPage'
import { Note, Section } from '../../component/form/rows'
import { w1 } from '../../component/screenScale'
import { EmptyView } from '../../component/states/EmptyView'
import { gated } from '../../component/states/LoginGate'
import { AppText } from '../../component/text/AppText'
import { colors, type } from '../../component/theme'
import { useListen, useMount } from '../../core/hooks/lifetime'
import { openView } from '../../core/routing/open'
import type { State } from '../../core/store'
import { type AgreementRecord, signStatus } from '../../core/types/agreement'
import { reloadAgreementList } from './agreementList'

const STATES: Record<number, [label: string, color: string]> = {
  [signStatus.new]: ['待提交资料', colors.warning],
  [signStatus.refused]: ['审核不通过', colors.danger],
  [signStatus.auditing]: ['审核中', colors.muted],
  [signStatus.passed]: ['待签署', colors.main],
  [signStatus.signed]: ['已签署', colors.success],
}

const openAgreement = (data: AgreementRecord) => {
  if (data.signStatus === signStatus.auditing) openView('ProtocolSubmitAudit')
  else if (data.signStatus === signStatus.passed)
    openView('ProtocolSignConfirm', { protocolData: data, signUrl: data.signUrl })
  else openView('ProtocolDetailPage', { data })
}

function AgreementCard({ record }: { record: AgreementRecord }) {
  const [label, color] = STATES[record.signStatus] ?? STATES[signStatus.new]
  return (
    <Section>
      <Press onPress={() => openAgreement(record)} style={styles.row}>
        <FileText size={w1(24)} color={colors.main} strokeWidth={1.5} />
        <AppText style={[type.strong, { flex: 1 }]}>{`《${record.fileName}》`}</AppText>
        <Note color={color}>{`${label} ›`}</Note>
      </Press>
    </Section>
  )
}

/** The user's agreements with their states. */
export default gated(function ProtocolSign({ showTitleBar }: { showTitleBar?: boolean }) {
  const agreements = useSelector((state: State) => state.AgreementListReducer)
  const [isLoading, setLoading] = useState(true)
  const [refreshing, setRefreshing] = useState(false)

  const load = async (mayHaveChanged = false) => {
    setLoading(true)
    await reloadAgreementList(mayHaveChanged)
    setLoading(false)
    setRefreshing(false)
  }
  const refresh = () => {
    setRefreshing(true)
    load()
  }
  useListen('protocolSignReload', () => load(true))
  useMount(() => load())

  const bar = showTitleBar ? { title: '协议列表', back: true } : {}
  const waiting = isLoading ? 'loading' : 'error'
  return (
    <FormPage
      {...bar}
      status={agreements ? 'content' : waiting}
      onRetry={() => load()}
      onRefresh={refresh}
      refreshing={refreshing}
    >
      {agreements?.map(record => (
        <AgreementCard key={record.fileId} record={record} />
      ))}
      {agreements?.length === 0 && <EmptyView noticeString="暂无协议" />}
    </FormPage>
  )
})

const styles = StyleSheet.create({
  row: { height: w1(56), flexDirection: 'row', alignItems: 'center', gap: w1(8) },
})
