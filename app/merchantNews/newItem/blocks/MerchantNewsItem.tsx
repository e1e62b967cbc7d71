import Ellipsis from 'lucide-react-native/icons/ellipsis'
import { Fragment, useRef, useState } from 'react'
import { Dimensions, type LayoutRectangle, StyleSheet, View } from 'react-native'
import { Press } from '../../../component/buttons/Press'
import { ModalPopup } from '../../../component/dialogs/ModalPopup'
import { Divider } from '../../../component/layout/Divider'
import { w1 } from '../../../component/screenScale'
import { AppText } from '../../../component/text/AppText'
import { colors, radius, shadow, type } from '../../../component/theme'
import { newsCalls } from '../../../core/calls/news'
import { openView } from '../../../core/routing/open'
import { service } from '../../../core/service'
import { d } from '../../../core/state'
import type { NewsRecord, PermissionData } from '../../../core/types/news'
import { ex_bottomViewHeight } from '../itemHeights'
import { type MenuOption, menuOptions } from '../menuOptions'
import { deletePost, editPost, toggleCollected, toggleOnCards } from '../postActions'

const { storeFavoritesCount } = service(newsCalls)

const WIDTH = w1(130)
const ROW = w1(48)

interface Props {
  data?: NewsRecord | null
  permissionData?: PermissionData | null
  /** Never called: this menu closes by itself. */
  onPressShowMore?: () => void
}

/** The position of the menu: under its button, or above it where there is no room. */
const placeOf = (button: LayoutRectangle, count: number) => {
  const height = count * (ROW + 1)
  const below = button.y + button.height
  const fits = below + height + w1(24) < Dimensions.get('window').height
  return { left: button.x + button.width - WIDTH - w1(8), top: fits ? below : button.y - height }
}

/** The menu at the right end of a post's bottom bar. */
export function MerchantNewsItem({ data, permissionData }: Props) {
  const anchor = useRef<View>(null)
  const [button, setButton] = useState<LayoutRectangle | null>(null)
  // Rows are reused, so the flag names the enterprise that it is about.
  const [collectedCode, setCollectedCode] = useState<string | null>(null)
  if (!data) return <View style={styles.trigger} />

  const { merchantCode, merchant } = data
  const isCollected = collectedCode === merchantCode
  const setCollected = (collected: boolean) => setCollectedCode(collected ? merchantCode : null)
  const options = menuOptions(data, {
    userId: d.user?.id,
    permissionData,
    screen: d.scenes.at(-1)?.routeName,
    isCollected,
  })

  const findButton = () =>
    anchor.current?.measureInWindow((x, y, width, height) => setButton({ x, y, width, height }))
  const show = async () => {
    findButton()
    if (!merchantCode) return
    const answer = await storeFavoritesCount(merchantCode)
    if (answer.success) setCollected(answer.data >= 1)
  }
  const actions: Record<MenuOption['key'], () => void> = {
    cards: () => toggleOnCards(data, permissionData),
    edit: () => editPost(data, permissionData),
    delete: () => deletePost(data, permissionData),
    collect: async () => {
      if (!d.user) return openView('Login')
      setCollected(await toggleCollected({ contentCode: merchantCode, type: 'company' }, isCollected))
    },
    complain: () => merchant && openView('Comlpaints', { code: merchant.code, complaintType: 'dynamic' }),
  }
  const choose = (key: MenuOption['key']) => {
    setButton(null)
    actions[key]()
  }

  return (
    <View ref={anchor} collapsable={false}>
      <Press guard={0} onPress={show} accessibilityLabel="更多操作" style={styles.trigger}>
        <Ellipsis size={w1(20)} color={colors.muted} />
      </Press>
      <ModalPopup
        visible={button !== null}
        onClose={() => setButton(null)}
        onMoved={findButton}
        backgroundColor="transparent"
      >
        {button && (
          <View style={[styles.menu, placeOf(button, options.length)]}>
            {options.map(({ key, label }, place) => (
              <Fragment key={key}>
                {place > 0 && <Divider />}
                <Press onPress={choose} data={key} style={styles.option}>
                  <AppText trim={false} style={[type.body, key === 'delete' && styles.danger]}>
                    {label}
                  </AppText>
                </Press>
              </Fragment>
            ))}
          </View>
        )}
      </ModalPopup>
    </View>
  )
}

const styles = StyleSheet.create({
  trigger: { width: w1(56), height: ex_bottomViewHeight, alignItems: 'center', justifyContent: 'center' },
  menu: {
    position: 'absolute',
    width: WIDTH,
    borderRadius: radius.control,
    backgroundColor: colors.surface,
    ...shadow.float,
  },
  option: { height: ROW, alignItems: 'center', justifyContent: 'center' },
  danger: { color: colors.danger },
})
