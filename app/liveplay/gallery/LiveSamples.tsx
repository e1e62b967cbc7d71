import { View } from 'react-native'
import { Sample } from '../../component/gallery/Sample'
import { w1 } from '../../component/screenScale'
import { HOST } from '../../core/config'
import { d } from '../../core/state'
import { toast } from '../../core/toast'
import { ChatInputBar } from '../chat/ChatInputBar'
import { ChatMembers } from '../chat/ChatMembers'
import { MessageBody } from '../chat/MessageBody'
import { RelatedEnterprisePicker } from '../goods/RelatedEnterprisePicker'
import { LiveListStrip } from '../lists/LiveListStrip'
import { roomColors } from '../room/look'

const STORES = ['一盏茶饮', '青禾鲜果'].map((name, role) => ({
  merchant: {
    code: name,
    name,
    headimg: '',
    bgUrls: [`${HOST}/pictures/goods/peach/${role}.png`],
    userId: '',
    tagCode: '',
    tagName: '',
  },
  clerk: { name: '何小满', role },
  eventNum: 1,
}))

const MESSAGES = [
  { type: 'audio', text: '' },
  { type: 'image', text: STORES[0].merchant.bgUrls[0] },
  { type: 'Card', text: JSON.stringify({ id: '7001', merchantCode: 'M1001', name: '何小满' }) },
]

const dark = { backgroundColor: roomColors.sheet }

export function LiveSamples() {
  const members = [
    { userId: d.user?.id ?? '', nickname: '青禾鲜果' },
    { userId: 'viewer', nickname: '何小满' },
  ]
  return (
    <>
      <Sample title="LiveListStrip：所在企业正在直播时显示">
        <LiveListStrip />
      </Sample>
      <Sample title="RelatedEnterprisePicker">
        <RelatedEnterprisePicker
          type="singleShow"
          list={STORES}
          chosen={STORES[0].merchant}
          onChoose={({ name }) => toast(name)}
        />
      </Sample>
      <Sample title="直播聊天：语音、图片、名片；语音输入">
        <View style={[dark, { padding: w1(12), gap: w1(8) }]}>
          {MESSAGES.map(message => (
            <MessageBody
              key={message.type}
              named
              message={{ ...message, userName: '小满' }}
              onGoods={() => {}}
            />
          ))}
        </View>
        <ChatInputBar
          voice={{ audioText: '按住说话', showMicrophone: false }}
          onSend={() => false}
          onGoods={() => toast('商品')}
        />
      </Sample>
      <Sample title="ChatMembers">
        <View style={[dark, { height: w1(220) }]}>
          <ChatMembers members={members} />
        </View>
      </Sample>
    </>
  )
}
