import { useState } from 'react'
import { Pressable, StyleSheet, View } from 'react-native'
import { homeHeaderHeight } from '../../../component/bars/MerchantHomeHeader'
import { BackKey } from '../../../component/dialogs/BackKey'
import { HomeSharePopup } from '../../../component/dialogs/HomeSharePopup'
import { SharePanel } from '../../../component/shareModule/SharePanel'
import type { Enterprise } from '../../../core/types/enterprise'
import { getMerchantInfoHeadimg } from '../../../core/utils/enterpriseLabels'
import { homeChannels } from '../homeRules'

interface Props {
  data: Enterprise
  userId?: string | null
  hasGoods: boolean
  onClose: () => void
}

export const sharedPicture = (shop: Enterprise): string | undefined =>
  getMerchantInfoHeadimg(shop) || shop.albumBg?.[0]

/** Shares a shop's home: first the choice of its form, then the panel. */
export function ShopSharing({ data, userId, hasGoods, onClose }: Props) {
  const [form, setForm] = useState<'simple' | 'regular' | null>(null)
  if (!form) {
    return (
      <View style={styles.layer}>
        <BackKey onPress={onClose} />
        <Pressable onPress={onClose} accessibilityLabel="关闭" style={StyleSheet.absoluteFill} />
        <HomeSharePopup
          top={homeHeaderHeight()}
          onSimple={() => setForm('simple')}
          onNormal={() => setForm('regular')}
        />
      </View>
    )
  }
  // The simple form's card shows the bare logo, the regular one the drawn cover.
  return (
    <SharePanel
      isShow
      isAlone={form === 'simple'}
      type="merchant"
      data={data}
      titleString={data.name || '企业名称'}
      descriptionString={data.intro || '企业详情'}
      imgUrl={sharedPicture(data)}
      merchantCode={data.code}
      userId={userId ?? data.userId}
      goBackKey="BusinessHomePage"
      bottomArray={homeChannels(hasGoods)}
      onClose={onClose}
    />
  )
}

const styles = StyleSheet.create({ layer: { ...StyleSheet.absoluteFill, zIndex: 4 } })
