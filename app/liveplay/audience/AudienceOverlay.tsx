import Ellipsis from 'lucide-react-native/icons/ellipsis'
import FolderOpen from 'lucide-react-native/icons/folder-open'
import RefreshCw from 'lucide-react-native/icons/refresh-cw'
import Share2 from 'lucide-react-native/icons/share-2'
import X from 'lucide-react-native/icons/x'
import { View } from 'react-native'
import { useModel } from '../../core/hooks/Model'
import { openView } from '../../core/routing/open'
import { withSign } from '../../core/routing/slowOpening'
import { startOpening } from '../../core/routing/startOpening'
import type { GoodsEvent } from '../../core/types/goods'
import { offerOf } from '../goods/openGoods'
import { LiveAnchorHeader } from '../header/LiveAnchorHeader'
import { look } from '../room/look'
import { PushedCard } from '../room/PushedCard'
import { RoomButton } from '../room/RoomButton'
import { RoomOverlay } from '../room/RoomOverlay'
import { roomCover, roomTitle } from '../rules/roomTitles'
import { AudienceBottomBar } from './AudienceBottomBar'
import type { AudienceRoomControls } from './AudienceRoomControls'

const openDetails = (viewer: AudienceRoomControls) => {
  const { enterprise, chatroom } = viewer.state
  if (!enterprise) return
  openView('LiveForDetails', {
    userId: enterprise.userId,
    code: enterprise.code,
    merchantData: enterprise,
    isLiveStatus: true,
    liveWH: viewer.liveWH,
    chatroomId: chatroom?.id,
    password: viewer.password,
    beginToLivePlay: 1,
    liveType: 'play',
    watchPeopleNumber: viewer.figures.state.viewers,
    liveTitle: roomTitle(chatroom, enterprise),
    liveImage: roomCover(chatroom, enterprise),
  })
}

interface Props {
  viewer: AudienceRoomControls
  onGoods: (goods: GoodsEvent) => void
}

/** The viewer's controls over the video. */
export function AudienceOverlay({ viewer, onGoods }: Props) {
  const [{ enterprise, lacksEnterprise, chatroom, isCollected, isAdmin, hasBarrage, panels }] =
    useModel(viewer)
  const openPushed = async (goods: GoodsEvent) => {
    if (!(await viewer.needStores())) return
    const isWanted = startOpening(goods.code)
    const offer = await withSign(offerOf(viewer.state.relations.selected, goods), isWanted)
    if (isWanted()) onGoods(offer)
  }
  return (
    <RoomOverlay
      chat={viewer.chat}
      header={
        lacksEnterprise ? (
          <View style={look.row}>
            <RoomButton icon={RefreshCw} label="刷新" size={24} onPress={viewer.retry} />
          </View>
        ) : (
          <LiveAnchorHeader
            figures={viewer.figures}
            enterprise={enterprise}
            chatroom={chatroom}
            isCollected={isCollected}
            onDetails={() => openDetails(viewer)}
            onCollect={viewer.collect}
            onRefresh={viewer.retry}
          />
        )
      }
      tools={
        <>
          <RoomButton icon={FolderOpen} label="资料" size={30} data="files" onPress={viewer.openPanel} />
          <RoomButton icon={Share2} label="分享" size={30} onPress={viewer.share} />
          <RoomButton icon={Ellipsis} label="更多" size={30} data="more" onPress={viewer.openPanel} />
          <RoomButton icon={X} label="关闭直播间" size={30} onPress={viewer.leave} />
        </>
      }
      card={<PushedCard room={viewer} onGoods={openPushed} />}
      bar={
        <AudienceBottomBar
          hasBarrage={hasBarrage}
          onBarrage={viewer.setBarrage}
          onTurn={viewer.turn}
          onGoods={viewer.openGoods}
          openPanel={viewer.openPanel}
        />
      }
      hasBarrage={hasBarrage}
      isChatOpen={panels.includes('chat')}
      isAdmin={isAdmin}
      onGoods={viewer.openGoods}
      onChatTouch={isTouched => {
        viewer.isChatTouched = isTouched
      }}
    />
  )
}
