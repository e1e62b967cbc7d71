import { useState } from 'react'
import { ScrollView } from 'react-native'
import { Row, Section } from '../../component/form/rows'
import { w1 } from '../../component/screenScale'
import { type TabKey, type TabSelection, TopTabBar, tabsOf } from '../../component/tabs/TopTabBar'
import type { BoughtServiceItem } from '../../core/types/fees'
import { format } from '../../core/utils/dates'
import { computeTimeDiff } from './feeRules'

interface Props {
  merchantData?: { checkInST?: number; checkInET?: number } | null
  havePayServicesList: BoughtServiceItem[]
}

function Dates({ startLabel, start, end }: { startLabel: string; start?: number; end?: number }) {
  return (
    <>
      {Boolean(start) && <Row label={startLabel} value={format(start!, 'YYYY年MM月DD日')} />}
      {Boolean(end) && <Row label="到期时间" value={format(end!, 'YYYY年MM月DD日')} />}
      {Boolean(end) && <Row label="剩余时间" value={computeTimeDiff(end!)} />}
    </>
  )
}

function ServicePeriod({
  timeCheck,
  timeST,
  timeET,
  timeUnit,
  timeSum,
  timeUsed,
  timeRest,
}: BoughtServiceItem) {
  if (timeCheck) return <Dates startLabel="购买时间" start={timeST} end={timeET} />
  const count = (value?: number | null) => ((value ?? 0) < 0 ? '无限制' : `${value ?? 0}${timeUnit ?? ''}`)
  return (
    <>
      <Row label="时间总数" value={count(timeSum)} />
      <Row label="已使用" value={count(timeUsed)} />
      <Row label="剩余时间" value={count(timeRest)} />
    </>
  )
}

/** What is left of the membership, and of each bought service. */
export function MembershipPeriodCard({ merchantData, havePayServicesList }: Props) {
  const [selected, setSelected] = useState(0)
  if (!merchantData) return null
  const tabs = tabsOf(['入驻情况', ...havePayServicesList.map(one => one.serviceName)])
  const bought = havePayServicesList[selected - 1]
  return (
    <Section>
      <TabStrip tabs={tabs} selected={selected} onSelect={setSelected} />
      {selected === 0 && (
        <Dates startLabel="入驻时间" start={merchantData.checkInST} end={merchantData.checkInET} />
      )}
      {bought && <ServicePeriod {...bought} />}
    </Section>
  )
}

/** Tabs at the head of a card, which scroll when they are many. */
export function TabStrip<Key extends TabKey>(selection: TabSelection<Key>) {
  return (
    <ScrollView
      keyboardShouldPersistTaps="handled"
      horizontal
      showsHorizontalScrollIndicator={false}
      style={{ marginHorizontal: -w1(12) }}
    >
      <TopTabBar {...selection} align="start" />
    </ScrollView>
  )
}
