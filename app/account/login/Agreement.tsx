import { type Ref, useImperativeHandle, useRef, useState } from 'react'
import { StyleSheet } from 'react-native'
import { Press } from '../../component/buttons/Press'
import { SelectedMark } from '../../component/inputs/SelectedMark'
import { w1 } from '../../component/screenScale'
import { AppText } from '../../component/text/AppText'
import { colors, type } from '../../component/theme'
import { link_useAgree } from '../../core/appConstants'
import { openView } from '../../core/routing/open'
import { toast } from '../../core/toast'
import { type ShakeHandle, ShakeView } from './ShakeView'

export interface AgreementHandle {
  /** Whether the user has agreed. If not, a toast asks him to agree before the `purpose`. */
  agreed: (purpose: '登录' | '注册') => boolean
}

const openAgreement = () => {
  const content = { title: '使用协议', url: link_useAgree }
  openView('HtmlContent', { content })
}

/** The checkbox of the user agreement, without which nobody signs in or registers. */
export function Agreement({ ref }: { ref?: Ref<AgreementHandle> }) {
  const [agreement, setAgreement] = useState(false)
  const shake = useRef<ShakeHandle>(null)
  useImperativeHandle(ref, () => ({
    agreed(purpose) {
      if (agreement) return true
      shake.current?.startAnimation()
      toast(`请先勾选同意“用户协议”后再进行${purpose}`)
      return false
    },
  }))
  return (
    <ShakeView ref={shake} style={styles.row}>
      <Press
        guard={0}
        onPress={() => setAgreement(!agreement)}
        accessibilityRole="checkbox"
        accessibilityLabel="同意用户协议"
        aria-checked={agreement}
        style={styles.tick}
      >
        <SelectedMark size={w1(18)} selected={agreement} />
      </Press>
      <Press onPress={openAgreement} accessibilityLabel="用户协议" style={styles.text}>
        <AppText style={styles.words}>
          已阅读并同意<AppText style={styles.link}>"用户协议"</AppText>
        </AppText>
      </Press>
    </ShakeView>
  )
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center' },
  tick: { padding: w1(10) },
  text: { paddingVertical: w1(10), paddingRight: w1(10) },
  words: { ...type.body, fontSize: 13, color: colors.muted },
  link: { ...type.body, fontSize: 13, color: colors.main },
})
