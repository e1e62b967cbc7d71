import { FormPage } from '../../component/form/FormPage'
import { InputRow, type LoadStatus, Note, Row, Section } from '../../component/form/rows'
import { colors } from '../../component/theme'
import { toast } from '../../core/toast'
import { maxMerchantNameLength } from '../../core/utils/enterpriseLabels'
import { truncatedString } from '../../core/utils/texts'
import { GatedScreen } from '../../shell/GatedScreen'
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
  /** Gets the edited text. The name is saved instead, together with `shortName`. */
  onPress?: (text: string) => void
  shortName?: string
}

interface State {
  status: LoadStatus
  text: string
  shortName: string
}

/** First and last weekday, opening and closing time, from "星期一至星期日 08:00-22:00". */
const openingParts = (text: string): string[] => {
  const [days = '', times = ''] = text.split(' ')
  const [first, last] = days.split('至')
  const [from, to] = times.split('-')
  return [first || '星期一', last || '星期日', from || '08:00', to || '22:00']
}

export const phonesOf = (text: string) => [0, 1, 2].map(place => text.split(',')[place] ?? '')
const replaced = (list: string[], place: number, value: string) =>
  list.map((one, at) => (at === place ? value : one))

/** Edits one item of an enterprise's data. */
export default class MerchantInfoItemEditor extends GatedScreen<ItemEditorParams, State> {
  protected item = this.params.type ?? 'intro'
  protected hasShortName = true
  state: State = {
    status: 'content',
    text: this.item === 'intro' ? truncatedString(this.params.data, LENGTHS.intro) : (this.params.data ?? ''),
    shortName: this.params.shortName ?? '',
  }

  protected async save() {
    const { text, shortName, status } = this.state
    if (status === 'loading') return
    if (this.item === 'name') {
      this.setState({ status: 'loading' })
      if (await saveNames(text, shortName)) this.exitView()
      return this.setState({ status: 'content' })
    }
    const value = this.item === 'phone' ? [...new Set(phonesOf(text).filter(Boolean))].join() : text
    if (this.item === 'phone' && !value) return toast('请填写联系方式！')
    this.params.onPress?.(value)
    this.exitView()
  }

  private renderPhones() {
    const phones = phonesOf(this.state.text)
    const enter = (place: number, typed: string) => {
      const isRefused = place === 2 && /\D/.test(typed)
      if (isRefused && !/\D/.test(phones[2])) return
      if (isRefused) toast('不能包含数字以外的字符，请重新编写！')
      this.setState({ text: replaced(phones, place, isRefused ? '' : typed.replaceAll(',', '')).join() })
    }
    return phones.map((phone, place) => (
      <InputRow
        key={place}
        label={`号码${place + 1}`}
        keyboardType="phone-pad"
        value={phone}
        onChangeText={typed => enter(place, typed)}
      />
    ))
  }

  private renderOpeningTime() {
    const timeSelectArr = openingParts(this.state.text)
    const selectTime = (value: string, place: number) => {
      const [first, last, from, to] = replaced(timeSelectArr, place, value)
      this.setState({ text: `${first}至${last} ${from}-${to}` })
    }
    const picker = (place: number) => (
      <WeekTimePicker
        type={place < 2 ? 1 : 0}
        color={colors.main}
        initText={timeSelectArr[place]}
        onSelect={value => selectTime(value, place)}
      />
    )
    return ['营业日', '时间段'].map((label, row) => (
      <Row key={label} label={label}>
        {picker(row * 2)}
        <Note>至</Note>
        {picker(row * 2 + 1)}
      </Row>
    ))
  }

  private renderText(item: keyof typeof LENGTHS, field: 'text' | 'shortName') {
    return (
      <TextSection
        title={TITLES[item]}
        placeholder={`请填写${TITLES[item]}`}
        multiline={item === 'intro'}
        maxLength={LENGTHS[item]}
        value={this.state[field]}
        onChangeText={typed => this.setState({ ...this.state, [field]: typed })}
      />
    )
  }

  renderContentView() {
    const { item } = this
    return (
      <FormPage
        title={TITLES[item]}
        back={this.getBackView()}
        right={this.getPressView('保存', () => this.save())}
        status={this.state.status}
      >
        {item === 'phone' && <Section>{this.renderPhones()}</Section>}
        {item === 'openingTime' && <Section>{this.renderOpeningTime()}</Section>}
        {item !== 'phone' && item !== 'openingTime' && this.renderText(item, 'text')}
        {item === 'name' && this.hasShortName && this.renderText('shortName', 'shortName')}
        <AuditStandardLink />
      </FormPage>
    )
  }
}
