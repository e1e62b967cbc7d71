import { useRef, useState } from 'react'
import type { NativeScrollEvent, NativeSyntheticEvent } from 'react-native'
import { Page } from '../../component/layout/Page'
import { w1 } from '../../component/screenScale'
import { SharePanel } from '../../component/shareModule/SharePanel'
import { endVisit } from '../../core/followVisit'
import { useListen, useMount, useUnmount } from '../../core/hooks/lifetime'
import { useExitFrom } from '../../core/hooks/useExitFrom'
import { useScreen } from '../../core/hooks/useScreen'
import { openView } from '../../core/routing/open'
import { service } from '../../core/service'
import { d } from '../../core/state'
import { ON_SHELF, type SourceRecord } from '../../core/types/source'
import { AlertDialog } from '../../core/utils/alerts'
import { goodsCover } from '../../core/utils/goodsMedia'
import { fen2yuan } from '../../core/utils/money'
import { productCalls } from '../../product/calls'
import type { Pausable } from '../../product/detail/ProductMediaHeader'
import { BottomButtons } from '../list/BottomButtons'
import { openSourceEditor } from '../sourceCommands'
import { followSourceVisit } from './followSourceVisit'
import { SourceContent } from './SourceContent'
import { SourceSpecSheet } from './SourceSpecSheet'
import { SourceTitleBar, type SourceTitleBarHandle } from './SourceTitleBar'
import { useApplication } from './useApplication'
import { useSource } from './useSource'

const { rewardEvent_attend } = service(productCalls)

export interface SourceDetailParams {
  /** Shown until the source has been loaded. */
  data?: SourceRecord
  productCode?: string
  permissionCode?: string | null
  /** User code of whoever shared the source. */
  userCode?: string
  go_back_key?: string
}

/** A brand's source, as an enterprise that might sell it sees it. */
export default function GroupGoodsDetail(params: SourceDetailParams) {
  const { data: given = null, permissionCode, userCode, go_back_key } = params
  const { exitView } = useScreen()
  const productCode = params.productCode || given?.code || ''
  const { data, failure, sales, specs, load, loadMissing, renew } = useSource(productCode, given)
  const [isSpecOpen, setSpecOpen] = useState(false)
  const [isSharing, setSharing] = useState(false)
  const media = useRef<Pausable>(null)
  const titleBar = useRef<SourceTitleBarHandle>(null)
  const pause = () => media.current?.pause()
  const openSpecs = () => {
    setSpecOpen(true)
    if (specs.status === 'error') specs.reload()
  }
  const application = useApplication({
    acting: params,
    onSend: pause,
    onApplied: renew,
    onUnknown: loadMissing,
  })
  const { agentCode } = application

  const noteVisit = () => followSourceVisit(productCode, agentCode, given?.code ?? '0', userCode)
  useMount(noteVisit)
  useListen('onLoginSuccess', () => {
    load()
    noteVisit()
  })
  useUnmount(endVisit)
  useExitFrom(go_back_key)

  const follow = ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
    const { y } = nativeEvent.contentOffset
    titleBar.current?.follow(y)
    if (y > w1(375 - 70)) pause()
  }

  /** Sends a guest to the login instead. */
  const signedIn = (act: () => void) => () => {
    if (d.user) return act()
    pause()
    openView('Login')
  }

  if (!data)
    return (
      <Page
        title="货源详情"
        back
        status={failure ? 'error' : 'init'}
        stateProps={{ errorText: failure ?? undefined }}
        onRetry={() => load()}
      />
    )

  const { code, storeCode, sourceType, typeCode, status, hidden, bonus = 0 } = data
  const isOwn = storeCode === agentCode
  const isOffered = !isOwn && sourceType === 'agent'
  const mayInvite = isOwn && sourceType === 'agent' && status === ON_SHELF && !hidden

  const shareReward = () => {
    pause()
    AlertDialog('分享佣金', `分享给好友，Ta购买成功后您可获得佣金¥${fen2yuan(bonus)}`, () => {
      setSharing(true)
      rewardEvent_attend(code)
    })
  }

  const invite = () => {
    pause()
    setSharing(true)
  }

  const editPrice = () => {
    pause()
    const warning = '修改出厂价，代理货源的商品将会受到影响，请谨慎操作。'
    AlertDialog('修改货源提示', warning, () => openSourceEditor(data), null, '确定', '取消修改')
  }

  const buttons = [
    bonus > 0 && { label: '分享佣金', isSecondary: true, onPress: signedIn(shareReward) },
    isOffered && {
      label: '整店代理',
      isSecondary: true,
      onPress: signedIn(() => application.applyForShop(data)),
    },
    isOffered && { label: '申请代理', onPress: signedIn(() => application.applyForSource(data)) },
    mayInvite && !bonus && { label: '邀请代理', isSecondary: true, onPress: invite },
    isOwn && typeCode !== 'estate' && { label: '修改出厂价', onPress: editPrice },
  ]
  return (
    <>
      <Page
        status={application.isBusy ? 'loading' : 'content'}
        scrollProps={{ onScroll: follow, scrollEventThrottle: 16 }}
        foot={<BottomButtons buttons={buttons} />}
      >
        <SourceContent
          data={data}
          sales={sales}
          permissionCode={permissionCode}
          media={media}
          onSpecs={openSpecs}
          onLeave={pause}
        />
      </Page>
      <SourceTitleBar ref={titleBar} onBack={exitView} />
      <SourceSpecSheet
        visible={isSpecOpen}
        onClose={() => setSpecOpen(false)}
        data={data}
        productSpecList={specs.data}
        onRetry={specs.status === 'error' ? specs.reload : undefined}
      />
      {isSharing && (
        <SharePanel
          isShow
          type="source"
          data={data}
          merchantCode={storeCode}
          titleString={data.name}
          descriptionString={data.description}
          imgUrl={goodsCover(data.fileJson)}
          bottomArray={['微信', '朋友圈', '链接']}
          tempHiddenGround
          onClose={() => setSharing(false)}
        />
      )}
    </>
  )
}
