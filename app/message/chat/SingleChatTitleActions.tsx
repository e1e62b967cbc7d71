import Phone from 'lucide-react-native/icons/phone'
import Store from 'lucide-react-native/icons/store'
import { StyleSheet, View } from 'react-native'
import { BarButton } from '../../component/bars/BarButton'
import { w1 } from '../../component/screenScale'
import { colors } from '../../component/theme'
import { hotline } from '../../core/appConstants'
import { ask } from '../../core/dialog'
import { openView } from '../../core/routing/open'
import { dial } from '../../core/routing/phone'
import type { ImSession } from '../../core/types/im'

const callPhone = (phoneList: string[]) => {
  if (phoneList.length === 1) dial(phoneList[0])
  else
    ask({
      sheet: true,
      buttons: phoneList.map(label => ({ label, onPress: () => dial(label) })),
      onDismiss() {},
    })
}

/** Buttons that call the other person's enterprise and open its home. */
export function SingleChatTitleActions({ session, kfName }: { session: ImSession; kfName?: string }) {
  const { userId, merchantCode, merchantType, merchantPhone } = session
  if (!merchantCode && !kfName) return null
  const phoneList = [...(merchantPhone ?? '').split(','), kfName ? hotline : ''].filter(Boolean)
  return (
    <View style={styles.actions}>
      {phoneList.length > 0 && (
        <BarButton label="拨打电话" onPress={() => callPhone(phoneList)}>
          <Phone size={w1(20)} color={colors.title} />
        </BarButton>
      )}
      {!kfName && Boolean(merchantType) && merchantType !== '365' && (
        <View style={styles.home}>
          <BarButton
            label="企业主页"
            onPress={() => openView('GuideRealEstate', { userId, code: merchantCode })}
          >
            <Store size={w1(20)} color={colors.title} />
          </BarButton>
        </View>
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  actions: { flexDirection: 'row', height: '100%' },
  // Close to the button before it, because the name of an enterprise needs the width.
  home: { marginLeft: -w1(16) },
})
