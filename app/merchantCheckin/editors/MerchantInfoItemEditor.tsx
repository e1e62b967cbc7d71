import { useState } from 'react'
import { BarButton } from '../../component/bars/BarButton'
import { FormPage } from '../../component/form/FormPage'
import { InputRow, type LoadStatus, Note, Row, Section } from '../../component/form/rows'
import { gated } from '../../component/states/LoginGate'
import { colors } from '../../component/theme'
import { useAskBeforeLeaving } from '../../core/hooks/useAskBeforeLeaving'
import { useLoading } from '../../core/hooks/useLoading'
import { useReply } from '../../core/hooks/useReply'
import { useScreen } from '../../core/hooks/useScreen'
import { toast } from '../../core/toast'
import { maxMerchantNameLength } from '../../core/utils/enterpriseLabels'
import { truncatedString } from '../../core/utils/texts'
import { AuditStandardLink } from '../materials/AuditMark'
import { SHORT_NAME_LENGTH, saveNames } from './MerchantEnterInputName'
import { TextSection } from './TextSection'
import { WeekTimePicker } from './WeekTimePicker'

const TITLES = {
  intro: '企业介绍',
  name: '企业名称',
  shortName: '企业短名称',
  openingTime: '营业时间',
  phone: '手机号码',
}
const LENGTHS = { intro: 200, name: maxMerchantNameLength, shortName: SHORT_NAME_LENGTH }

export interface ItemEditorParams {
  type: keyof typeof TITLES
  data?: string
  /** What the user wrote in place of `data`, and could not save. */
  unsaved?: string
  /** Edited together with the item `name`. */
  shortName?: string
}

/** First and last weekday, opening and closing time, from "星期一至星期日 08:00-22:00". */
const openingParts = (text: string): string[] => {
  const [days = '', times = ''] = text.split(' ')
  const [first, last] = days.split('至')
  const [from, to] = times.split('-')
  return [first || '星期一', last || '星期日', from || '08:00', to || '22:00']
}
const openingText = ([first, last, from, to]: string[]) => `${first}至${last} ${from}-${to}`

export const phonesOf = (text: string) => [0, 1, 2].map(place => text.split(',')[place] ?? '')
const replaced = (list: string[], place: number, value: string) =>
  list.map((one, at) => (at === place ? value : one))

interface RowsProps {
  text: string
  onChange: (text: string) => void
}

/** Up to three phone numbers. */
function PhoneRows({ text, onChange }: RowsProps) {
  const phones = phonesOf(text)
  const enter = (place: number, typed: string) => {
    const isRefused = place === 2 && /\D/.test(typed)
    if (isRefused && !/\D/.test(phones[2])) return
    if (isRefused) toast('不能包含数字以外的字符，请重新编写！')
    onChange(replaced(phones, place, isRefused ? '' : typed.replaceAll(',', '')).join())
  }
  return (
    <Section>
      {phones.map((phone, place) => (
        <InputRow
          key={place}
          label={`号码${place + 1}`}
          isPhone
          keyboardType="phone-pad"
          value={phone}
          onChangeText={typed => enter(place, typed)}
        />
      ))}
    </Section>
  )
}

/** First and last weekday, opening and closing time. */
function OpeningRows({ text, onChange }: RowsProps) {
  const parts = openingParts(text)
  const selectTime = (value: string, place: number) => onChange(openingText(replaced(parts, place, value)))
  const renderPicker = (place: number) => (
    <WeekTimePicker
      type={place < 2 ? 1 : 0}
      color={colors.main}
      initText={parts[place]}
      onSelect={value => selectTime(value, place)}
    />
  )
  return (
    <Section>
      {['营业日', '时间段'].map((label, row) => (
        <Row key={label} label={label}>
          {renderPicker(row * 2)}
          <Note>至</Note>
          {renderPicker(row * 2 + 1)}
        </Row>
      ))}
    </Section>
  )
}

function ItemText({ item, text, onChange }: RowsProps & { item: keyof typeof LENGTHS }) {
  return (
    <TextSection
      title={TITLES[item]}
      placeholder={`请填写${TITLES[item]}`}
      multiline={item === 'intro'}
      maxLength={LENGTHS[item]}
      value={text}
      onChangeText={onChange}
    />
  )
}

const initialText = (item: ItemEditorParams['type'], data = ''): string => {
  if (item === 'intro') return truncatedString(data, LENGTHS.intro)
  // Whoever agrees with the hours that the form shows only has to save.
  return data || (item === 'openingTime' ? openingText(openingParts('')) : '')
}

interface ItemFormProps extends ItemEditorParams {
  /** The name is edited together with the short one. */
  hasShortName?: boolean
  status?: LoadStatus
  onSave: (text: string, shortName: string) => void
}

/** The form for one item of an enterprise's data. */
export function ItemForm({
  type: item = 'intro',
  data,
  unsaved,
  hasShortName,
  status,
  onSave,
  ...params
}: ItemFormProps) {
  const [start] = useState({ text: initialText(item, data), shortName: params.shortName ?? '' })
  const [text, setText] = useState(unsaved || start.text)
  const [shortName, setShortName] = useState(start.shortName)
  const leave = useAskBeforeLeaving({ isEdited: text !== start.text || shortName !== start.shortName })
  const rows = { text, onChange: setText }
  return (
    <FormPage
      title={TITLES[item]}
      back={leave}
      right={<BarButton onPress={() => onSave(text, shortName)}>保存</BarButton>}
      status={status}
    >
      {item === 'phone' && <PhoneRows {...rows} />}
      {item === 'openingTime' && <OpeningRows {...rows} />}
      {item !== 'phone' && item !== 'openingTime' && <ItemText item={item} {...rows} />}
      {item === 'name' && hasShortName && (
        <ItemText item="shortName" text={shortName} onChange={setShortName} />
      )}
      <AuditStandardLink />
    </FormPage>
  )
}

/** Edits one item of an enterprise's data, and answers it. The names are saved here instead. */
export default gated(function MerchantInfoItemEditor(params: ItemEditorParams) {
  const { type: item = 'intro' } = params
  const { exitView } = useScreen()
  const reply = useReply<'MerchantInfoItemEditor'>()
  const { status, during } = useLoading()

  const save = async (text: string, shortName: string) => {
    if (status === 'loading') return
    if (item === 'name') {
      if (await during(saveNames(text, shortName))) exitView()
      return
    }
    const value = item === 'phone' ? [...new Set(phonesOf(text).filter(Boolean))].join() : text
    if (item === 'phone' && !value) toast('请填写联系方式！')
    else reply(value)
  }

  return <ItemForm {...params} hasShortName status={status} onSave={save} />
})
