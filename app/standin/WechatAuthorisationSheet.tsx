import UserPlus from 'lucide-react-native/icons/user-plus'
import { useEffect, useState } from 'react'
import { Image, Pressable, ScrollView, StyleSheet, View } from 'react-native'
import { AppLogo } from '../component/AppLogo'
import { AppText } from '../component/AppText'
import { BottomPopup } from '../component/BottomPopup'
import { Press } from '../component/Press'
import { w1 } from '../component/screenScale'
import { colors, radius, type } from '../component/theme'
import { WechatIcon } from '../component/WechatIcon'
import { APP_NAME, wxAppId } from '../core/appConstants'
import { type WechatAccount, wechatStandInCalls } from '../core/calls/wechat'
import { service } from '../core/service'
import type { SheetProps } from './WechatStandIn'

const GREEN = '#07C160'
const REFUSED = -4
const NEW = { unionId: '', nickname: '新的微信用户', headimg: '' }

const { accounts, authorise } = service(wechatStandInCalls)

interface RowProps {
  account: WechatAccount
  isChosen: boolean
  onPress: () => void
}

function Account({ account, isChosen, onPress }: RowProps) {
  return (
    <Press guard={0} onPress={onPress} role="radio" aria-checked={isChosen} style={styles.account}>
      <View style={[styles.portrait, isChosen && styles.chosen]}>
        {account.headimg ? (
          <Image source={{ uri: account.headimg }} style={styles.picture} />
        ) : (
          <UserPlus size={w1(22)} color={colors.muted} strokeWidth={1.6} />
        )}
      </View>
      <AppText numberOfLines={1} style={[styles.name, isChosen && { color: GREEN }]}>
        {account.nickname}
      </AppText>
    </Press>
  )
}

/** Asks, as WeChat would, whether this app may know its user; and here also who that is. */
export function WechatAuthorisationSheet({ state, onAnswer }: SheetProps) {
  const [people, setPeople] = useState<WechatAccount[]>([NEW])
  const [chosen, setChosen] = useState('')
  useEffect(() => {
    accounts().then(({ success, data }) => {
      if (!success) return
      setPeople([...data, NEW])
      setChosen(data[0]?.unionId ?? '')
    })
  }, [])

  const refuse = () => onAnswer({ errCode: REFUSED })
  const allow = async (answered: string) => {
    const { success, data } = await authorise(chosen, wxAppId)
    onAnswer(success ? { errCode: 0, code: data.code, state: answered } : { errCode: -1 })
  }

  return (
    <BottomPopup visible onClose={refuse}>
      {/* A tap on the sheet itself does not reach the backdrop. */}
      <Pressable accessible={false} tabIndex={-1} style={styles.sheet}>
        <View style={styles.head}>
          <WechatIcon size={w1(18)} color={GREEN} ground={colors.surface} />
          <AppText style={styles.where}>模拟微信 · 本机没有微信应用</AppText>
        </View>
        <View style={styles.app}>
          <AppLogo size={w1(44)} />
          <View style={styles.texts}>
            <AppText style={styles.title}>{`${APP_NAME} 申请使用`}</AppText>
            <AppText style={styles.text}>你的微信昵称和头像</AppText>
          </View>
        </View>
        <ScrollView horizontal showsHorizontalScrollIndicator={false} contentContainerStyle={styles.accounts}>
          {people.map(account => (
            <Account
              key={account.unionId}
              account={account}
              isChosen={account.unionId === chosen}
              onPress={() => setChosen(account.unionId)}
            />
          ))}
        </ScrollView>
        <View style={styles.buttons}>
          <Press onPress={refuse} style={[styles.button, styles.refuse]}>
            <AppText style={[styles.label, { color: GREEN }]}>拒绝</AppText>
          </Press>
          <Press onPress={() => allow(state)} style={[styles.button, styles.allow]}>
            <AppText style={[styles.label, { color: colors.onMain }]}>允许</AppText>
          </Press>
        </View>
        <Press onPress={() => allow('foreign')} style={styles.foreign}>
          <AppText style={styles.hint}>以错误的 state 返回</AppText>
        </Press>
      </Pressable>
    </BottomPopup>
  )
}

const styles = StyleSheet.create({
  sheet: {
    paddingTop: w1(16),
    paddingBottom: w1(20),
    borderTopLeftRadius: radius.card,
    borderTopRightRadius: radius.card,
    backgroundColor: colors.surface,
    cursor: 'auto',
  },
  head: { flexDirection: 'row', alignItems: 'center', gap: w1(6), paddingHorizontal: w1(20) },
  where: { ...type.note, color: colors.muted },
  app: { flexDirection: 'row', alignItems: 'center', gap: w1(12), padding: w1(20) },
  texts: { flex: 1, gap: w1(2) },
  title: { ...type.title },
  text: { ...type.body, color: colors.muted },
  accounts: { paddingHorizontal: w1(12), gap: w1(4) },
  account: { width: w1(76), alignItems: 'center', gap: w1(6), paddingVertical: w1(4) },
  portrait: {
    width: w1(52),
    height: w1(52),
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: radius.control,
    borderWidth: 2,
    borderColor: 'transparent',
    backgroundColor: colors.sunken,
    overflow: 'hidden',
  },
  chosen: { borderColor: GREEN },
  picture: { width: '100%', height: '100%' },
  name: { ...type.note, color: colors.text, maxWidth: '100%' },
  buttons: { flexDirection: 'row', justifyContent: 'center', gap: w1(16), marginTop: w1(24) },
  button: {
    width: w1(132),
    height: w1(44),
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: radius.control,
  },
  refuse: { backgroundColor: colors.sunken },
  allow: { backgroundColor: GREEN },
  label: { ...type.label, fontWeight: '500' },
  foreign: { alignSelf: 'center', marginTop: w1(12), padding: w1(8) },
  hint: { ...type.note, color: colors.hint },
})
