import { useState } from 'react'
import { readBankCard } from '../../account/certification/readBankCard'
import { bankCardCalls } from '../../core/calls/bankCards'
import { useChange } from '../../core/hooks/lifetime'
import { service } from '../../core/service'
import { d } from '../../core/state'
import { toast } from '../../core/toast'
import { BankCardFields, type Row } from './BankCardFields'
import type { Binding } from './BankCardPage'
import { type BankCardForm, companyRefusal, digitsOf, formOf } from './bankCardForm'

const { bankerCard_save_company } = service(bankCardCalls)

const fieldsOf = ({ username: name, bankCard, bankCode, phone, bankName, isDefault }: BankCardForm) => ({
  name,
  bankCode,
  phone,
  bankName,
  bankCard: digitsOf(bankCard),
  isDefault,
})

/** Binds the account of a company. */
export function BankCardBindCompany({ card, during, bind, onEdit }: Binding) {
  const [form, setForm] = useState(formOf(card))
  useChange(form, onEdit)
  const fill = (fields: Partial<BankCardForm>) => setForm(now => ({ ...now, ...fields }))

  const scan = async () => {
    const number = await readBankCard(during)
    if (number) fill({ bankCard: number })
  }

  const submit = () => {
    const refusal = companyRefusal(form)
    if (refusal) return toast(refusal)
    bind(form, fieldsOf, fields =>
      bankerCard_save_company({
        ...fields,
        merchantCode: d.user?.merchantCode,
        isCompany: 1,
        id: card?.id,
      }),
    )
  }

  const rows: Row[] = [
    { field: 'username', label: '公司名称', placeholder: '请输入公司名称' },
    { field: 'bankCard', label: '卡号', placeholder: '请输入对公账户卡号', isNumber: true, scan },
    { field: 'bankCode', label: '银联号', placeholder: '请输入开户行银联号', isNumber: true },
    { field: 'bankName', label: '银行名称', placeholder: '请输入开户银行及支行' },
    { field: 'phone', label: '手机号', placeholder: '请输入银行预留手机号', isNumber: true },
  ]
  return (
    <BankCardFields
      rows={rows}
      form={form}
      onChange={(field, text) => fill({ [field]: text })}
      onDefault={isDefault => fill({ isDefault })}
      onSubmit={submit}
    />
  )
}
