import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { Link } from '../../component/form/rows'
import { Page } from '../../component/layout/Page'
import { w1 } from '../../component/screenScale'
import { AppText } from '../../component/text/AppText'
import { colors, type } from '../../component/theme'
import type { Answer } from '../../core/call'
import { useMount } from '../../core/hooks/lifetime'
import { useScreen } from '../../core/hooks/useScreen'
import { changeViewAuto } from '../../core/routing/open'
import { service } from '../../core/service'
import type { MessageCenterRecord } from '../../core/types/messages'
import type { BilloutRecord, UserSettlement } from '../../core/types/settlement'
import { getBankIcon } from '../bankIcons'
import { billCalls } from '../calls'
import { BillIcon } from './BillIcon'
import { type BillSubject, billTexts, withdrawalTexts } from './billTexts'
import { FactLines } from './FactLines'

const { giftHistory, customer_order_fastorder_info, merchant_by_pay_code } = service(billCalls)

export interface WalletSettlementCardHistoryParams {
  data: UserSettlement | BilloutRecord | MessageCenterRecord
  /** The list or the kind that the record was opened from. */
  typeName?: string
}

/** Undefined after a failure. */
const found = <T,>(answer: Answer<T>) => (answer.success ? answer.data : undefined)

const loadSubject = async ({ relationType, relationCode: code }: UserSettlement): Promise<BillSubject> => {
  if (!code) return {}
  if (relationType === 'relation_type_gift') return { tip: found(await giftHistory(code)) }
  if (relationType === 'relation_type_customer_order')
    return { order: found(await customer_order_fastorder_info(code)) }
  if (relationType === 'relation_type_merchant_pay')
    return { merchant: found(await merchant_by_pay_code({ payCode: code })) }
  return {}
}

/** One bill, or one withdrawal. */
export default function WalletSettlementCardHistory({
  data,
  typeName = '',
}: WalletSettlementCardHistoryParams) {
  const { whenOnTop } = useScreen()
  const [subject, setSubject] = useState<BillSubject>({})
  const bill = 'amount' in data ? data : undefined
  const withdrawal = 'totalAmount' in data ? data : undefined
  const isLost = Object.values(subject).includes(undefined)

  const load = async () => {
    if (bill) setSubject(await loadSubject(bill))
    // The message centre's tip notice hands over a message, which is no money record.
    else if (!withdrawal) whenOnTop(() => changeViewAuto('WalletBillList', { typeName: '打赏' }))
  }
  useMount(load)

  const texts = bill ? billTexts(bill, subject, typeName) : withdrawal && withdrawalTexts(withdrawal)
  return (
    <Page back title={`${typeName}详情`}>
      {texts && (
        <>
          <FactLines lines={[]}>
            <View style={styles.head}>
              {bill ? <BillIcon bill={bill} /> : getBankIcon(withdrawal?.bank, w1(40))}
              <AppText numberOfLines={3} style={styles.headline}>
                {texts.headline}
              </AppText>
              <AppText style={type.display}>{texts.amount}</AppText>
              <AppText style={styles.kind}>{texts.kind}</AppText>
              {Boolean(texts.result) && (
                <AppText numberOfLines={3} style={styles.result}>
                  {texts.result}
                </AppText>
              )}
            </View>
          </FactLines>
          <FactLines lines={texts.lines}>
            {isLost && <Link label="部分信息加载失败，点击重新加载" onPress={load} />}
          </FactLines>
        </>
      )}
    </Page>
  )
}

const styles = StyleSheet.create({
  head: { alignItems: 'center', gap: w1(8), paddingVertical: w1(8) },
  headline: { ...type.body, textAlign: 'center' },
  kind: { ...type.note, color: colors.muted },
  result: { ...type.note, color: colors.danger },
})
