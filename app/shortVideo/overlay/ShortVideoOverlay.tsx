import Ellipsis from 'lucide-react-native/icons/ellipsis'
import Pencil from 'lucide-react-native/icons/pencil'
import Play from 'lucide-react-native/icons/play'
import Share from 'lucide-react-native/icons/share-2'
import ShoppingCart from 'lucide-react-native/icons/shopping-cart'
import Store from 'lucide-react-native/icons/store'
import Trash from 'lucide-react-native/icons/trash'
import X from 'lucide-react-native/icons/x'
import { memo, type ReactNode, useRef, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { TouchPress } from '../../component/buttons/TouchPress'
import { GradientGround } from '../../component/layout/GradientGround'
import { w1 } from '../../component/screenScale'
import { AppText } from '../../component/text/AppText'
import { getDataFormJson, getPlayVolumeString } from '../../core/mediaContentUtils'
import { toast } from '../../core/toast'
import { AlertDialog } from '../../core/utils/alerts'
import { CartFloatButton } from '../../home/cart/CartFloatButton'
import { useCartCount } from '../../home/cart/useCartCount'
import type { FeedVideo } from '../feed/feedVideo'
import { IconAction, IconCaption, RoundIcon } from '../IconAction'
import { onFilm } from '../look'
import { VideoMerchantHeader } from './VideoMerchantHeader'
import { type VideoMoreHandle, VideoMoreSheet } from './VideoMoreSheet'
import { VideoProductCard } from './VideoProductCard'
import { VideoSharePanel } from './VideoSharePanel'

/** Gradients that keep white texts and icons readable on a bright video. */
const shadeColors = { clear: '#00000000', top: '#00000066', bottom: '#000000A6' }

export type ListType = 'first' | 'second'
type Action = (record: FeedVideo) => void

export interface OverlayProps {
  data?: FeedVideo
  /** 'C' is the viewer's layout, 'B' that of the enterprise. */
  uiType?: 'B' | 'C'
  listType?: ListType
  onClose?: () => void
  onWall?: Action
  onGoods?: Action
  onDelete?: Action
  onEdit?: Action
  /** The title bar of layout 'B'. */
  titleBar?: ReactNode
}

type Layout = OverlayProps & { data: FeedVideo }

function ViewerControls({ data, listType = 'first', onClose, onWall }: Layout) {
  const sheet = useRef<VideoMoreHandle>(null)
  const [isSharing, setSharing] = useState(false)
  const share = () => {
    if (isSharing || data.status === 1) setSharing(!isSharing)
    else toast('此视频未审核通过，无法分享')
  }
  return (
    <>
      <View style={styles.top}>
        <VideoMerchantHeader data={data} />
        <View style={styles.corner}>
          {listType !== 'second' && (
            <IconAction icon={Store} label="企业视频" onTouch={() => onWall?.(data)} />
          )}
          <IconAction icon={X} label="关闭" onTouch={() => onClose?.()} />
        </View>
      </View>
      <View style={styles.column}>
        <IconAction icon={Ellipsis} label="更多" onTouch={() => sheet.current?.show()} />
        {data.orderEvent && <IconAction icon={Share} label="分享" onTouch={share} />}
      </View>
      <VideoMoreSheet ref={sheet} data={data} />
      {isSharing && <VideoSharePanel data={data} onClose={() => setSharing(false)} />}
    </>
  )
}

function ManagerControls({ data, titleBar, onDelete, onEdit }: Layout) {
  const cartCount = useCartCount()
  const askToDelete = () => AlertDialog('温馨提示', '删除选中的该视频？', () => onDelete?.(data))
  return (
    <>
      {titleBar}
      <View style={styles.column}>
        <View>
          <CartFloatButton
            bIsShowRedBadge={false}
            paddingRight={0}
            Image={<RoundIcon icon={ShoppingCart} />}
          />
          <IconCaption>{cartCount}</IconCaption>
        </View>
        <IconAction icon={Play} label={getPlayVolumeString(data.playVolume)} captioned />
        <IconAction icon={Trash} label="删除" captioned onTouch={askToDelete} />
        {data.status === -1 && (
          <IconAction icon={Pencil} label="编辑" captioned onTouch={() => onEdit?.(data)} />
        )}
      </View>
    </>
  )
}

/** The controls over a video. */
export const ShortVideoOverlay = memo(function ShortVideoOverlay(props: OverlayProps) {
  const { data, uiType = 'C', onGoods } = props
  if (!data) return null
  const Controls = uiType === 'C' ? ViewerControls : ManagerControls
  const { title } = getDataFormJson(data)
  return (
    <>
      <View style={[styles.shade, styles.topShade]}>
        <GradientGround from={shadeColors.top} to={shadeColors.clear} />
      </View>
      <View style={[styles.shade, styles.bottomShade]}>
        <GradientGround from={shadeColors.clear} to={shadeColors.bottom} />
      </View>
      <View style={styles.bottom}>
        {data.orderEvent && (
          <TouchPress onPress={() => onGoods?.(data)} activeOpacity={0.9}>
            <VideoProductCard data={data} />
          </TouchPress>
        )}
        {Boolean(title) && <AppText style={styles.title}>{title}</AppText>}
      </View>
      <Controls {...props} data={data} />
    </>
  )
})

const styles = StyleSheet.create({
  shade: { position: 'absolute', left: 0, right: 0, pointerEvents: 'none' },
  topShade: { top: 0, height: w1(120) },
  bottomShade: { bottom: 0, height: w1(160) },
  top: {
    position: 'absolute',
    top: w1(56),
    left: w1(16),
    right: w1(16),
    flexDirection: 'row',
    justifyContent: 'space-between',
  },
  corner: { flexDirection: 'row', gap: w1(12) },
  column: { position: 'absolute', right: w1(16), bottom: w1(40), alignItems: 'center', gap: w1(18) },
  bottom: { position: 'absolute', left: w1(16), bottom: w1(32), width: w1(273), gap: w1(16) },
  title: { ...onFilm, fontSize: 17, lineHeight: 24 },
})
