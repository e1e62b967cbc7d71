import Gift from 'lucide-react-native/icons/gift'
import House from 'lucide-react-native/icons/house'
import Store from 'lucide-react-native/icons/store'
import { useRef } from 'react'
import { toast } from '../../core/toast'
import { BigButton } from '../buttons/BigButton'
import { CloseButton, MinusButton, PlusIconButton } from '../buttons/IconButton'
import { ImageButton } from '../buttons/ImageButton'
import { TextButton } from '../buttons/TextButton'
import {
  ChevronDownIcon,
  ChevronLeftIcon,
  ChevronRightIcon,
  ChevronUpIcon,
  CrossIcon,
  MinusLineIcon,
  PlusIcon,
} from '../icons'
import { ListCell } from '../lists/ListCell'
import { colors } from '../theme'
import { IconTitleButton, type IconTitleButtonHandle } from '../unused/IconTitleButton'
import { ToggleButton } from '../unused/ToggleButton'
import { Sample } from './Sample'

export function Buttons() {
  const sent = useRef(0)
  const marked = useRef<IconTitleButtonHandle>(null)
  const press = (text = '已点击') => toast(text)
  const submit = () => {
    sent.current += 1
    toast(`已提交 ${sent.current} 次`)
  }
  const isMarked = useRef(false)
  const mark = () => {
    isMarked.current = !isMarked.current
    marked.current?.setState({ isCover: isMarked.current })
  }

  return (
    <>
      <Sample title="BigButton">
        <BigButton label="提交订单" type="large" onPress={submit} />
        <BigButton label="登录后领取" type="middle" onPress={press} onPressLogin data="已领取" />
        <BigButton
          label="取消"
          type="small"
          onPress={press}
          backgroundColor={colors.surface}
          textColor={colors.text}
          borderWidth={1}
        />
      </Sample>
      <Sample title="ListCell">
        <ListCell title="我的订单" arrowLabel="全部" onPress={press} />
        <ListCell image={<Store size={24} color={colors.main} />} title="企业信息" onPress={press} />
        <ListCell title="张晓明" description="最近一次来访：今天 10:24" onPress={press} />
        <ListCell title="展开分组" arrowDown onPress={press} />
        <ListCell title="只读的一行" arrowLabel="已认证" />
      </Sample>
      <Sample title="IconTitleButton" row>
        <IconTitleButton
          ref={marked}
          image={<House size={32} color={colors.main} />}
          title="可选中"
          fontSize={12}
          onPress={mark}
        />
        <IconTitleButton
          image={<Gift size={32} color={colors.price} />}
          title="礼品"
          fontSize={12}
          onPress={press}
        />
      </Sample>
      <Sample title="ToggleButton" row>
        <ToggleButton label="已关注" onPress={press} />
        <ToggleButton label="未关注" colorType={false} onPress={press} />
        <ToggleButton label="关注" other onPress={press} />
        <ToggleButton label="不可用" other colorType={false} />
      </Sample>
      <Sample title="CloseButton · PlusIconButton · MinusButton · ImageButton · TextButton" row>
        <CloseButton onPress={press} title="关闭" fontSize={12} />
        <PlusIconButton onPress={press} borderWidth={1} borderRadius={4} borderColor={colors.line} />
        <MinusButton
          onPress={press}
          backgroundColor={colors.badge}
          stroke={colors.onMain}
          padding={6}
          borderRadius={4}
        />
        <ImageButton image={<Gift size={24} color={colors.text} />} onPress={press} />
        <TextButton label="文字按钮" onPress={press} labelStyle={{ color: colors.main }} />
      </Sample>
      <Sample title="图标" row>
        <CrossIcon />
        <PlusIcon />
        <MinusLineIcon />
        <ChevronLeftIcon />
        <ChevronRightIcon />
        <ChevronDownIcon />
        <ChevronUpIcon />
      </Sample>
    </>
  )
}
