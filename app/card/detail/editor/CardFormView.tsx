import AtSign from 'lucide-react-native/icons/at-sign'
import Briefcase from 'lucide-react-native/icons/briefcase'
import Mail from 'lucide-react-native/icons/mail'
import MessageCircle from 'lucide-react-native/icons/message-circle'
import Phone from 'lucide-react-native/icons/phone'
import User from 'lucide-react-native/icons/user'
import type { ReactNode } from 'react'
import { View } from 'react-native'
import { Card } from '../../../component/form/FormPage'
import { IntroTextArea } from '../../../component/inputs/IntroTextArea'
import { MediaGridEditor } from '../../../component/media/MediaGridEditor'
import { w1 } from '../../../component/screenScale'
import { PaperCardFormRow, PortraitRow } from '../parts/PaperCardFormRow'
import { menuOf, selectItem } from './backgrounds'
import type { CardForm } from './cardForm'
import { Box, TemplateTile } from './TemplateTiles'
import { VoiceRecorder } from './VoiceRecorder'

const ROWS = [
  { field: 'name', title: '姓名', icon: User, maxLength: 30 },
  { field: 'role', title: '职位', icon: Briefcase, maxLength: 30 },
  { field: 'phone', title: '手机', icon: Phone, maxLength: 11, isPhone: true, keyboardType: 'phone-pad' },
  { field: 'wx', title: '微信', icon: MessageCircle, isRequest: false },
  { field: 'email', title: '邮箱', icon: Mail, isRequest: false, keyboardType: 'email-address' },
  { field: 'qq', title: 'QQ', icon: AtSign, isRequest: false, keyboardType: 'numeric' },
] as const

const BLESSING_TITLES = { festival: '祝福语', video: '私人订制', placard: '名片留言' }
const FIVE_MINUTES = 300_000

interface Props {
  form: CardForm
  /** The fields of a personal enterprise. */
  enterprise: ReactNode
  onChange: (change: Partial<CardForm>) => void
}

export function CardFormView({ form, enterprise, onChange }: Props) {
  const style = form.currentStyleTemplate
  const text = (field: 'blessing' | 'signature' | 'videoDesc', title: string, maxLength: number) => (
    <View style={{ width: '100%' }}>
      <IntroTextArea
        contentSrc={form[field]}
        placeholderString={`请输入${title}`}
        maxLength={maxLength}
        onPressChangeText={typed => onChange({ [field]: typed })}
      />
    </View>
  )
  const grid = { off: w1(52), line: 3 }
  return (
    <>
      {style !== 'business' && (
        <Box title={BLESSING_TITLES[style]}>{text('blessing', BLESSING_TITLES[style], 30)}</Box>
      )}
      <Card>
        <PortraitRow headimg={form.headimg} onChange={headimg => onChange({ headimg })} />
        {ROWS.map(({ field, ...row }) => (
          <PaperCardFormRow
            key={field}
            {...row}
            value={form[field]}
            onChangeText={typed => onChange({ [field]: typed })}
          />
        ))}
      </Card>
      {enterprise}
      {style === 'business' && (
        <Box title="语音介绍">
          <VoiceRecorder musicpath={form.musicpath} currentTime={form.currentTime} onChange={onChange} />
        </Box>
      )}
      <Box
        title="个性签名"
        note={style === 'business' ? '显示在名片的动态上方，分享时附带的是名片签名' : undefined}
      >
        {text('signature', '个性签名', 100)}
      </Box>
      {(style === 'business' || style === 'video') && (
        <Box title={style === 'video' ? '名片视频' : '视频介绍'} note="视频长度不能小于5秒或者大于5分钟">
          <MediaGridEditor
            {...grid}
            uptime={FIVE_MINUTES}
            size={1}
            mediaType="video"
            data={form.videoList}
            onSave={videoList => onChange({ videoList })}
          />
          {style === 'business' && form.videoList.length > 0 && text('videoDesc', '视频描述', 100)}
        </Box>
      )}
      {style === 'video' && form.vckbglist.length > 0 && (
        <Box title="视频背景">
          {form.vckbglist.map(({ url }, indexnum) => (
            <TemplateTile
              key={url}
              label={`背景${indexnum + 1}`}
              url={url}
              width={w1(45)}
              height={w1(72)}
              isChosen={indexnum === form.indexnum}
              onPress={() => onChange({ indexnum })}
            />
          ))}
        </Box>
      )}
      {menuOf(form).length > 0 && (
        <Box title="名片背景">
          {menuOf(form).map(({ id, url, isshow }, index) => (
            <TemplateTile
              key={id}
              label={`背景${index + 1}`}
              url={url}
              isChosen={isshow}
              onPress={() => onChange(selectItem(form, index))}
            />
          ))}
        </Box>
      )}
      {(style === 'business' || style === 'placard') && (
        <Box title={style === 'placard' ? '海报' : '图片介绍'}>
          <MediaGridEditor
            {...grid}
            mediaType="image"
            data={form.detailPictureList}
            onSave={detailPictureList => onChange({ detailPictureList })}
          />
        </Box>
      )}
    </>
  )
}
