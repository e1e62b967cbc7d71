import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { BigButton } from '../../component/buttons/BigButton'
import { Press } from '../../component/buttons/Press'
import { ChevronRightIcon } from '../../component/icons'
import { AppTextInput } from '../../component/inputs/AppTextInput'
import { AutoGrowTextInput } from '../../component/inputs/AutoGrowTextInput'
import { Page } from '../../component/layout/Page'
import { w1 } from '../../component/screenScale'
import type { PageState } from '../../component/states/multiStateConfig'
import { AppText } from '../../component/text/AppText'
import { colors, pageMargin, radius, type } from '../../component/theme'
import { envelopeRefusal, LONGEST_GREETING } from '../../core/calls/redEnvelopes'
import { userDataCalls } from '../../core/calls/userData'
import { useMount } from '../../core/hooks/lifetime'
import { useFields } from '../../core/hooks/useFields'
import { useReply } from '../../core/hooks/useReply'
import { useScreen } from '../../core/hooks/useScreen'
import { messageBody, type OwnCard } from '../../core/messenger/envelope'
import { openFor } from '../../core/routing/openFor'
import { service } from '../../core/service'
import { toast } from '../../core/toast'
import { fen2yuan, yuan2fen, yuanRefusal } from '../../core/utils/money'
import { number } from '../../core/utils/numbers'
import { useCashier } from '../../wallet/pay/Cashier'
import { PayTypeCashier } from '../../wallet/pay/PayTypeCashier'
import { type AttachmentPickResult, attachmentName } from './attachment'
import { DEFAULT_GREETING, redColors } from './look'

const { HuanXinImMsgChatlist } = service(userDataCalls)

interface Form {
  yuan: string
  shares: string
  contentText: string
  attachment: AttachmentPickResult | null
}

export interface SendRedEnvelopeParams {
  groupId: string
  /** The number of the group's members, once the chat knows it. */
  groupNumber?: number
  /** The user id of the group's owner. */
  owner?: string
  /** The code of the group's enterprise, whose goods and posts can be attached. */
  merchantCode?: string
  /** The name and portrait that the sender has in the group. */
  information?: OwnCard
}

/** Pays for a red envelope to a group. The answer is the message that shows it in the chat. */
export default function IMSendRedEnvelopePage({
  groupId,
  groupNumber,
  owner,
  merchantCode,
  information,
}: SendRedEnvelopeParams) {
  const { exitView } = useScreen()
  const reply = useReply<'IMSendRedEnvelopePage'>()
  const [status, setStatus] = useState<PageState>('content')
  const [ownerName, setOwnerName] = useState('')
  const [{ yuan, shares, contentText, attachment }, change] = useFields<Form>({
    yuan: '',
    shares: '',
    contentText: '',
    attachment: null,
  })

  const order = {
    groupId,
    amount: yuan2fen(yuan),
    num: number(shares),
    contentText: contentText.trim(),
    attachedType: attachment?.attachedType ?? ('' as const),
    attachedId: attachment?.attachedType === 'goods' ? attachment.item.code : attachment?.item.id,
  }

  const cashier = useCashier({
    routeName: 'IMSendRedEnvelopePage',
    setLoadStatus: setStatus,
    successCallback: (_status, _code, _message, paid, submitted: typeof order) => {
      const { num: _num, amount: _amount, ...content } = submitted
      const relationCode: string | undefined = paid?.orderNo
      if (relationCode) reply(messageBody({ type: 'redEnvelope', relationCode, ...content, information }))
      else exitView()
    },
  })

  useMount(async () => {
    if (!owner) return
    const { success, data } = await HuanXinImMsgChatlist(JSON.stringify([{ type: 0, id: owner }]))
    const person = success ? data[0] : undefined
    if (person) setOwnerName(person.nickname || person.name || '')
  })

  const pay = () => {
    const refusal =
      (yuan && yuanRefusal(yuan, false)) ||
      envelopeRefusal(order.amount, order.num, groupNumber || Number.POSITIVE_INFINITY)
    if (refusal) return toast(refusal)
    cashier.setPrice(order.amount)
    cashier.paySubmit('redEnvelope', order)
  }

  const chooseAttachment = async () => {
    const chosen = await openFor('RedEnvelopeAddAttachment', { merchantCode, ...attachment })
    if (chosen) change({ attachment: chosen })
  }

  const ownerNote = ownerName && `群主${ownerName}，`
  const sizeNote = groupNumber ? `本群共${groupNumber}人，` : ''
  return (
    <Page back title="发红包" status={status} contentStyle={styles.content}>
      <View style={styles.row}>
        <AppText style={type.label}>总金额</AppText>
        <AppTextInput
          accessibilityLabel="总金额"
          inputMode="decimal"
          placeholder="0.00"
          maxLength={9}
          value={yuan}
          onChangeText={text => change({ yuan: text })}
          style={styles.input}
        />
        <AppText style={type.label}>元</AppText>
      </View>
      <View style={styles.row}>
        <AppText style={type.label}>红包个数</AppText>
        <AppTextInput
          accessibilityLabel="红包个数"
          inputMode="numeric"
          placeholder="填写个数"
          maxLength={4}
          value={shares}
          onChangeText={text => change({ shares: text })}
          style={styles.input}
        />
        <AppText style={type.label}>个</AppText>
      </View>
      <AppText numberOfLines={1} style={styles.note}>
        {`${ownerNote}${sizeNote}每人抽到的金额随机`}
      </AppText>
      <View style={styles.box}>
        <AutoGrowTextInput
          accessibilityLabel="祝福语"
          placeholder={DEFAULT_GREETING}
          maxLength={LONGEST_GREETING}
          fontSize={16}
          value={contentText}
          onChangeText={text => change({ contentText: text })}
        />
      </View>
      {Boolean(merchantCode) && (
        <Press onPress={chooseAttachment} style={styles.row}>
          <AppText style={type.label}>添加附件</AppText>
          <AppText numberOfLines={1} style={styles.attachment}>
            {attachment ? attachmentName(attachment.item) : '商品或动态，可不选'}
          </AppText>
          <ChevronRightIcon width={w1(6)} height={w1(11)} stroke={colors.hint} />
        </Press>
      )}
      <View style={styles.row}>
        <PayTypeCashier cashier={cashier} showText showIcon={false} />
      </View>
      <AppText style={styles.total}>{`¥${fen2yuan(order.amount)}`}</AppText>
      <BigButton label="塞钱进红包" type="middle" backgroundColor={redColors.body} onPress={pay} />
      <AppText style={[styles.note, styles.centred]}>未领取的红包，将于24小时后发起退款</AppText>
    </Page>
  )
}

const box = { paddingHorizontal: w1(14), borderRadius: radius.control, backgroundColor: colors.surface }

const styles = StyleSheet.create({
  content: { gap: w1(12), padding: pageMargin },
  box: { ...box, paddingVertical: w1(12) },
  row: { ...box, flexDirection: 'row', alignItems: 'center', gap: w1(8), height: w1(52) },
  input: { flex: 1, minWidth: 0, height: '100%', fontSize: 16, textAlign: 'right' },
  attachment: { ...type.body, flex: 1, textAlign: 'right', color: colors.muted },
  note: { ...type.note, paddingHorizontal: w1(14), color: colors.hint },
  centred: { textAlign: 'center' },
  total: { ...type.display, marginTop: w1(20), fontSize: 40, lineHeight: 50, textAlign: 'center' },
})
