import { useRef, useState } from 'react'
import { ScrollView, StyleSheet, View } from 'react-native'
import { BackButton } from '../../component/bars/BackButton'
import { NavBar } from '../../component/bars/NavBar'
import { BigButton } from '../../component/buttons/BigButton'
import { CapturedView } from '../../component/media/CapturedView'
import { NetImage } from '../../component/media/NetImage'
import { w1, w2 } from '../../component/screenScale'
import { AppText } from '../../component/text/AppText'
import { colors, radius, shadow, type } from '../../component/theme'
import { cardCalls } from '../../core/calls/cards'
import { useListen, useMount } from '../../core/hooks/lifetime'
import { useScreen } from '../../core/hooks/useScreen'
import type { Capturable } from '../../core/native/types'
import { openView } from '../../core/routing/open'
import { service } from '../../core/service'
import { wxEnable } from '../../core/share/wxEnable'
import { d } from '../../core/state'
import { LONG, toast } from '../../core/toast'
import type { ClerkCard } from '../../core/types/card'
import { CardFace } from './CardFace'
import { cardCode } from './cardCode'
import { ViewShareSheet, type ViewShareSheetHandle } from './ViewShareSheet'

export interface MerchantClerkQrcodeParams {
  /** A card, or a record that holds one. */
  data: ClerkCard | (Pick<ClerkCard, 'id' | 'merchantCode'> & { clerk: ClerkCard })
}

const { clerk_info } = service({ clerk_info: cardCalls.clerk_info })

const WINDOW = w2(375)
const SIZE = 0.6 * WINDOW

/** A business card with the code by which others exchange cards with its owner. */
export default function MerchantClerkQrcode({ data }: MerchantClerkQrcodeParams) {
  /** Address of the code's picture. */
  const [image, setImage] = useState('')
  const { latest } = useScreen()
  const code = useRef<Capturable>(null)
  const sheet = useRef<ViewShareSheetHandle>(null)
  const [card, setCard] = useState('clerk' in data ? data.clerk : data)
  const isOwn = card.userId === d.user?.id
  const load = async () => {
    const found = await cardCode(data)
    if (found) setImage(found)
  }
  useMount(load)
  useListen('MerchantClerkEdit', async () => {
    const edited = await latest(clerk_info(card.clerkId ?? card.id))
    if (edited?.success && edited.data !== '-1') setCard(edited.data)
  })

  const share = () => {
    if (image) return sheet.current?.share(code)
    toast('二维码不存在', LONG)
    return load()
  }
  const shareButton = <BigButton label="分享名片" type={isOwn ? 'middle' : 'supLarge'} onPress={share} />
  return (
    <View style={styles.page}>
      <NavBar leftView={<BackButton />} titleView={isOwn ? '我的二维码名片' : 'TA的二维码名片'} />
      <ScrollView contentContainerStyle={styles.content}>
        <View style={styles.card}>
          <CardFace card={card} />
          <CapturedView ref={code} style={styles.code}>
            <View style={styles.slot}>
              {Boolean(image) && <NetImage source={image} width={SIZE} height={SIZE} />}
            </View>
            <AppText style={type.title}>微信扫一扫二维码交换名片</AppText>
          </CapturedView>
        </View>
      </ScrollView>
      {isOwn ? (
        <View style={styles.buttons}>
          <BigButton
            label="编辑名片"
            type="middle"
            backgroundColor={colors.surface}
            textColor={colors.main}
            onPress={() => openView('SelectCardTemplate', { data: card })}
          />
          {shareButton}
        </View>
      ) : (
        wxEnable() && shareButton
      )}
      <ViewShareSheet ref={sheet} />
    </View>
  )
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.page },
  content: { alignItems: 'center', paddingVertical: w1(24) },
  card: {
    width: 0.9 * WINDOW,
    borderRadius: radius.control,
    backgroundColor: colors.surface,
    overflow: 'hidden',
    ...shadow.float,
  },
  code: {
    alignItems: 'center',
    gap: w1(12),
    paddingTop: w1(8),
    paddingBottom: w1(28),
    backgroundColor: colors.surface,
  },
  slot: { width: SIZE, height: SIZE },
  buttons: { flexDirection: 'row', justifyContent: 'center', gap: w1(12) },
})
