import Briefcase from 'lucide-react-native/icons/briefcase'
import Building2 from 'lucide-react-native/icons/building-2'
import MessageCircle from 'lucide-react-native/icons/message-circle'
import Phone from 'lucide-react-native/icons/phone'
import User from 'lucide-react-native/icons/user'
import { useRef, useState } from 'react'
import { View } from 'react-native'
import { BigButton } from '../../../component/buttons/BigButton'
import { Card, FormPage } from '../../../component/form/FormPage'
import { PageFoot } from '../../../component/layout/Page'
import {
  AddressLocationInput,
  type AddressLocationInputHandle,
} from '../../../component/places/AddressLocationInput'
import { w1 } from '../../../component/screenScale'
import { PAPER_FIELDS, type PaperCard, type PaperFields } from '../../../core/calls/paperCards'
import { ask } from '../../../core/dialog'
import { emit } from '../../../core/events'
import { useMount } from '../../../core/hooks/lifetime'
import { useAskBeforeLeaving } from '../../../core/hooks/useAskBeforeLeaving'
import { useFields } from '../../../core/hooks/useFields'
import { useScreen } from '../../../core/hooks/useScreen'
import { Edits } from '../../../core/utils/edits'
import { PaperCardFormRow, PortraitRow } from '../parts/PaperCardFormRow'
import { temporaryCardService } from './temporaryCardService'

export interface PaperEditorParams extends Partial<PaperCard> {
  routerKey?: 'TemporaryDetail' | 'TemporaryClerkAdd'
}

const ROWS = [
  { field: 'name', title: '姓名', icon: User },
  { field: 'phone', title: '手机', icon: Phone, isPhone: true, keyboardType: 'phone-pad' },
  { field: 'wx', title: '微信', icon: MessageCircle, isRequest: false },
  { field: 'company', title: '公司', icon: Building2 },
  { field: 'position', title: '职位', icon: Briefcase },
] as const

/** Adds a paper card from what was recognised, or changes a saved one. */
export default function TemporaryEdite({ routerKey, ...card }: PaperEditorParams) {
  const { exitView, latest } = useScreen()
  const isNew = routerKey === 'TemporaryClerkAdd'
  const address = useRef<AddressLocationInputHandle>(null)
  const [status, setStatus] = useState<'loading' | 'content'>('content')
  const [fields, change] = useFields<PaperFields>(
    () => Object.fromEntries(PAPER_FIELDS.map(name => [name, card[name] ?? ''])) as PaperFields,
  )
  const [edits] = useState(() => new Edits({ ...card, ...fields } as PaperCard))
  const [isEdited, setEdited] = useState(false)
  const edit = (changed: Partial<PaperFields>) => {
    setEdited(true)
    change(changed)
  }
  const leave = useAskBeforeLeaving({ isEdited: () => isEdited || Boolean(address.current?.isEdited) })

  useMount(async () => {
    const { phone } = fields
    if (!isNew || !phone) return
    if (!(await latest(temporaryCardService.checkHasPhone({ phone }).catch(() => 0)))) return
    ask({
      title: '提示',
      description: '已有相同手机号的临时名片',
      hint: '是否继续新增',
      buttons: [{ label: '取消', onPress: exitView }, { label: '确定' }],
      onDismiss: exitView,
    })
  })

  const save = async () => {
    const saved = { ...fields, addr: address.current?.getData().addr || fields.addr }
    setStatus('loading')
    try {
      await (isNew
        ? temporaryCardService.addClerk(saved)
        : temporaryCardService.editeClerk({ ...card, ...saved } as PaperCard, edits))
    } catch {
      // The service has told the user why.
      return setStatus('content')
    }
    if (isNew) emit('temporaryClerkAdded')
    exitView()
  }

  return (
    <FormPage
      title={isNew ? '新增临时名片' : '编辑临时名片'}
      back={leave}
      status={status}
      foot={
        <PageFoot>
          <BigButton label="保存" onPress={save} />
        </PageFoot>
      }
    >
      <Card>
        <PortraitRow headimg={fields.headimg} onChange={headimg => edit({ headimg })} />
        {ROWS.map(({ field, ...row }) => (
          <PaperCardFormRow
            key={field}
            {...row}
            value={fields[field]}
            onChangeText={text => edit({ [field]: text })}
          />
        ))}
      </Card>
      <Card>
        <View style={{ paddingHorizontal: w1(14) }}>
          <AddressLocationInput
            ref={address}
            title="公司地址"
            isRequest
            isTemporaryClerk
            data={{ addr: fields.addr }}
          />
        </View>
      </Card>
    </FormPage>
  )
}
