import type { CardRecognitionResult, PaperFields } from '../../../core/calls/paperCards'
import { isRealPhone, typedPhone } from '../../../core/utils/texts'

const LONGEST_POSITION = 10

/** The first thing that is wrong with a paper card; "" when nothing is. */
export const paperFault = ({
  name,
  headimg,
  phone,
  addr,
  company,
  position,
}: Partial<PaperFields>): string => {
  if (!name) return '姓名不能为空'
  if (!headimg) return '头像为空'
  if (!phone) return '手机号不能为空'
  if (!isRealPhone(phone)) return '电话号码格式不正确'
  if (!addr) return '公司地址不能为空'
  if (!company) return '公司名不能为空'
  if (!position) return '职位不能为空'
  return position.length > LONGEST_POSITION ? '职位字数不能超过10个字' : ''
}

/** The fields of the first card that was recognised. */
export const filterScanClerkInfo = (result?: CardRecognitionResult | null): PaperFields => {
  const items = new Map(result?.cardsinfo?.[0]?.items?.map(({ desc, content }) => [desc, content]))
  const read = (label: string) => items.get(label) ?? ''
  return {
    name: read('姓名'),
    position: read('职务/部门'),
    phone: typedPhone(read('手机') || read('电话')),
    company: read('公司'),
    addr: read('地址'),
    email: read('电子邮箱'),
    headimg: '',
    wx: '',
  }
}
