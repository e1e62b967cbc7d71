import UserPlus from 'lucide-react-native/icons/user-plus'
import { useEffect, useState } from 'react'
import { Image, StyleSheet, View } from 'react-native'
import { Press } from '../component/buttons/Press'
import { AppLogo } from '../component/graphics/AppLogo'
import { SheetScroll } from '../component/layout/SheetScroll'
import { w1 } from '../component/screenScale'
import { AppText } from '../component/text/AppText'
import { colors, radius, type } from '../component/theme'
import { APP_NAME, wxAppId } from '../core/appConstants'
import { type WechatAccount, wechatStandInCalls } from '../core/calls/wechat'
import { service } from '../core/service'
import type { WechatAuthorisation } from '../core/types/wechat'
import { WechatSheet } from './WechatSheet'

const REFUSED = -4
const NEW = { unionId: '', nickname: '新的微信用户', headimg: '' }

const { accounts, authorise } = service(wechatStandInCalls)

interface Props {
  state: string
  onAnswer: (authorisation: WechatAuthorisation) => void
}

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
      <AppText numberOfLines={1} style={[styles.name, isChosen && { color: colors.wechat }]}>
        {account.nickname}
      </AppText>
    </Press>
  )
}

/** Asks, as WeChat would, whether this app may know its user; and here also who that is. */
export function WechatAuthorisationSheet({ state, onAnswer }: Props) {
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
    <WechatSheet about="本机没有微信应用" no="拒绝" yes="允许" onNo={refuse} onYes={() => allow(state)}>
      <View style={styles.app}>
        <AppLogo size={w1(44)} />
        <View style={styles.texts}>
          <AppText style={styles.title}>{`${APP_NAME} 申请使用`}</AppText>
          <AppText style={styles.text}>你的微信昵称和头像</AppText>
        </View>
      </View>
      <SheetScroll horizontal showsHorizontalScrollIndicator={false} contentContainerStyle={styles.accounts}>
        {people.map(account => (
          <Account
            key={account.unionId}
            account={account}
            isChosen={account.unionId === chosen}
            onPress={() => setChosen(account.unionId)}
          />
        ))}
      </SheetScroll>
      <Press onPress={() => allow('foreign')} style={styles.foreign}>
        <AppText style={styles.hint}>以错误的 state 返回</AppText>
      </Press>
    </WechatSheet>
  )
}

const styles = StyleSheet.create({
  app: { flexDirection: 'row', alignItems: 'center', gap: w1(12), padding: w1(20) },
  texts: { flex: 1, gap: w1(2) },
  title: { ...type.title },
  text: { ...type.body, color: colors.muted },
  accounts: { flexDirection: 'row', paddingHorizontal: w1(12), gap: w1(4) },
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
  chosen: { borderColor: colors.wechat },
  picture: { width: '100%', height: '100%' },
  name: { ...type.note, color: colors.text, maxWidth: '100%' },
  foreign: { alignSelf: 'center', marginTop: w1(12), padding: w1(8) },
  hint: { ...type.note, color: colors.hint },
})
