import { StyleSheet, View } from 'react-native'
import { BigButton } from '../../component/buttons/BigButton'
import { Press } from '../../component/buttons/Press'
import { TextButton } from '../../component/buttons/TextButton'
import { FormPage } from '../../component/form/FormPage'
import { type LoadStatus, Section } from '../../component/form/rows'
import { SelectedMark } from '../../component/inputs/SelectedMark'
import { PageFoot } from '../../component/layout/Page'
import { AutoSizeImage } from '../../component/media/AutoSizeImage'
import { NetImage } from '../../component/media/NetImage'
import { w1 } from '../../component/screenScale'
import { AppText } from '../../component/text/AppText'
import { colors, radius, type } from '../../component/theme'
import { location as locate } from '../../core/mapKit'
import { merchantPayApi } from '../../core/merchantPayApi'
import { getMerchantTypeName } from '../../core/merchantTypeNames'
import { locator } from '../../core/native/location'
import { openSetting } from '../../core/permissionPrompt'
import { d } from '../../core/state'
import { toast } from '../../core/toast'
import type { CheckinTypeEntry } from '../../core/types/fees'
import { AlertDialog } from '../../core/utils/alerts'
import { GatedScreen } from '../../shell/GatedScreen'
import { PictureButton } from '../parts/artwork'
import { BLUE_BAR } from '../parts/blueBar'

interface State {
  status: LoadStatus
  entries: CheckinTypeEntry[]
  selected: number
}

/** What the form gets to know of the chosen type. */
export const formParams = ({ merchantType, protocol, online, offline, defaultSelect }: CheckinTypeEntry) => ({
  checkinType: merchantType,
  protocol,
  online,
  offline,
  servicesList: defaultSelect ? [defaultSelect] : [],
})

/** The types with which one can check in. */
export default class MerchantCheckinSelect extends GatedScreen<object, State> {
  state: State = { status: 'loading', entries: [], selected: 0 }
  private back = { go_back_key: this.props.route?.key }

  protected async start() {
    this.askForLocation()
    const answer = await merchantPayApi.merchantPayCheckInList({})
    if (!answer.success) toast(answer.message)
    this.setState({ status: 'content', entries: answer.success ? answer.data : [] })
  }

  private async askForLocation() {
    if (await locator.allowed().catch(() => false)) {
      // The form's address starts at the phone's last position.
      const found = await locate().catch(() => null)
      if (found?.result) Object.assign(d, { lng: found.data.longitude, lat: found.data.latitude })
      return
    }
    AlertDialog(
      '定位权限被禁止',
      '请在-应用设置-权限-中，开启定位权限，否则入驻中地图定位功能会受到影响！',
      openSetting,
    )
  }

  private renderEntry = (entry: CheckinTypeEntry) => {
    const { entries, selected } = this.state
    const place = entries.indexOf(entry)
    const isSelected = entry.merchantType === entries[selected].merchantType
    const name = getMerchantTypeName(entry.merchantType)
    const { servicesList } = formParams(entry)
    return (
      <View key={place} style={styles.entry}>
        <Press
          accessibilityLabel={`${name}详情`}
          onPress={() =>
            this.openView('CheckinMerchantTypeDetail', { data: entry, servicesList, ...this.back })
          }
        >
          {entry.imgItem ? (
            <AutoSizeImage source={entry.imgItem} width={w1(311)} />
          ) : (
            <View style={styles.blank} />
          )}
        </Press>
        <Press
          guard={0}
          accessibilityRole="radio"
          accessibilityLabel={name}
          aria-checked={isSelected}
          onPress={() => isSelected || this.setState({ selected: place })}
          style={styles.badge}
        >
          <View style={styles.ring}>
            <SelectedMark size={w1(20)} selected={isSelected} />
          </View>
        </Press>
      </View>
    )
  }

  private renderFoot = () => {
    const entry = this.state.entries[this.state.selected]
    if (!entry) return null
    const enter = () => this.openView('MerchantEnter', { ...formParams(entry), ...this.back })
    return (
      <PageFoot>
        {entry.merchantType ? (
          <PictureButton merchantType={entry.merchantType} name="ruzhu" label="立即入驻" onPress={enter} />
        ) : (
          <BigButton label="立即成为商家" onPress={enter} />
        )}
      </PageFoot>
    )
  }

  renderContentView() {
    const { status, entries } = this.state
    const groups = [...new Set(entries.map(one => one.groupName).filter(Boolean))]
    const official = (
      <TextButton
        label="公共事务 ›"
        margin={12}
        labelStyle={{ color: colors.onMain }}
        onPress={() => this.openView('MerchantEnter', { checkinType: 'official', ...this.back })}
      />
    )
    return (
      <FormPage
        title="入驻汀岚云集"
        back={this.getBackView('bgWhite')}
        right={official}
        barProps={BLUE_BAR}
        status={status}
        foot={this.renderFoot}
      >
        {groups.map(name => {
          const members = entries.filter(one => one.groupName === name)
          const [{ groupIcon }] = members
          return (
            <Section key={name}>
              <View style={styles.group}>
                {Boolean(groupIcon) && (
                  <NetImage source={{ uri: groupIcon }} width={w1(22)} height={w1(22)} />
                )}
                <AppText style={type.title}>{name}</AppText>
              </View>
              {members.map(this.renderEntry)}
            </Section>
          )
        })}
      </FormPage>
    )
  }
}

const styles = StyleSheet.create({
  group: { height: w1(44), flexDirection: 'row', alignItems: 'center', gap: w1(8) },
  entry: { marginBottom: w1(12), borderRadius: radius.control, overflow: 'hidden' },
  blank: { height: w1(100), backgroundColor: colors.sunken },
  badge: {
    position: 'absolute',
    top: 0,
    right: 0,
    padding: w1(8),
    paddingLeft: w1(24),
    paddingBottom: w1(24),
  },
  ring: { padding: 1, borderRadius: radius.pill, backgroundColor: colors.surface },
})
