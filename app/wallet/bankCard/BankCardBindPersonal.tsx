import { useState } from 'react'
import { View } from 'react-native'
import { readCardPhoto } from '../../account/certification/readCardPhoto'
import { w1 } from '../../component/screenScale'
import type { Answer } from '../../core/call'
import { bankCardCalls } from '../../core/calls/bankCards'
import { certificationCalls } from '../../core/calls/certification'
import { useChange } from '../../core/hooks/lifetime'
import { useScreen } from '../../core/hooks/useScreen'
import { allowed } from '../../core/permissionPrompt'
import { openFor } from '../../core/routing/openFor'
import { service } from '../../core/service'
import { d } from '../../core/state'
import { toast } from '../../core/toast'
import type { BankCardRecord } from '../../core/types/payment'
import { getBankIcon } from '../bankIcons'
import { BankCardFields } from './BankCardFields'
import type { Binding } from './BankCardPage'
import {
  type BankCardForm,
  type BankCardText,
  branchOf,
  digitsOf,
  formOf,
  personalRefusal,
  withNumber,
} from './bankCardForm'

const { bankerCard_save } = service(bankCardCalls)
const { scanBankCard, scanIdCard } = service(certificationCalls)

const cameraRefused = { title: '相机和存储权限被禁止', brief: true }

const fieldsOf = (form: BankCardForm, card?: BankCardRecord) => ({
  name: form.username,
  idCard: form.idCard.toUpperCase(),
  phone: form.phone,
  bank: form.bank,
  ...branchOf(form.bank, card),
  bankCard: digitsOf(form.bankCard),
  isDefault: form.isDefault,
})

/** Binds the card of a person. */
export function BankCardBindPersonal({ card, during, bind, onEdit }: Binding) {
  const screen = useScreen()
  const [form, setForm] = useState(formOf(card))
  useChange(form, onEdit)
  const fill = (fields: Partial<BankCardForm>) => setForm(now => ({ ...now, ...fields }))

  const change = (field: BankCardText, text: string) =>
    setForm(now => (field === 'bankCard' ? withNumber(now, text, card) : { ...now, [field]: text }))

  const photograph = async <Out,>(
    camera: 'BankCardCamera' | 'IdCardCamera',
    scan: (address: string) => Promise<Answer<Out>>,
    fieldsOf: (read: Out) => Partial<BankCardForm>,
  ) => {
    const isAllowed = await allowed(['camera'], cameraRefused)
    const path = isAllowed && screen.isOnTop && (await openFor(camera))
    if (!path) return
    const { success, message, data } = await during(readCardPhoto(path, scan))
    if (success) fill(fieldsOf(data))
    else toast(message)
  }

  const scanCard = () =>
    photograph('BankCardCamera', scanBankCard, ({ bankCard, bankName }) => ({ bankCard, bank: bankName }))

  const scanIdentity = () =>
    photograph(
      'IdCardCamera',
      address => scanIdCard(address, 'face'),
      ({ name = '', num = '' }) => ({ username: name, idCard: num }),
    )

  const submit = () => {
    const refusal = personalRefusal(form)
    if (refusal) return toast(refusal)
    bind(form, fieldsOf, fields =>
      bankerCard_save({ ...fields, merchantCode: d.user?.merchantCode, isCompanyAccount: 0, id: card?.id }),
    )
  }

  return (
    <BankCardFields
      rows={[
        { field: 'username', label: '持卡人', placeholder: '请输入持卡人姓名' },
        { field: 'idCard', label: '身份证号', placeholder: '请输入持卡人身份证号', scan: scanIdentity },
        { field: 'bankCard', label: '卡号', placeholder: '请输入银行卡卡号', isNumber: true, scan: scanCard },
        {
          field: 'bank',
          label: '开户银行',
          placeholder: '填写卡号后自动识别',
          lead: Boolean(form.bank) && <View style={{ marginRight: w1(6) }}>{getBankIcon(form.bank)}</View>,
        },
        { field: 'phone', label: '手机号', placeholder: '请输入银行预留手机号', isNumber: true },
      ]}
      form={form}
      onChange={change}
      onDefault={isDefault => fill({ isDefault })}
      onSubmit={submit}
    />
  )
}
