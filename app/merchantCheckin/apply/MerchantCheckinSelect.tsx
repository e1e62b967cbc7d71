import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { BackButton } from '../../component/bars/BackButton'
import { BigButton } from '../../component/buttons/BigButton'
import { Press } from '../../component/buttons/Press'
import { TextButton } from '../../component/buttons/TextButton'
import { FormPage } from '../../component/form/FormPage'
import { Section } from '../../component/form/rows'
import { SelectedMark } from '../../component/inputs/SelectedMark'
import { PageFoot } from '../../component/layout/Page'
import { AutoSizeImage } from '../../component/media/AutoSizeImage'
import { NetImage } from '../../component/media/NetImage'
import { w1 } from '../../component/screenScale'
import { gated } from '../../component/states/LoginGate'
import type { PageState } from '../../component/states/multiStateConfig'
import { AppText } from '../../component/text/AppText'
import { colors, radius, type } from '../../component/theme'
import { useMount } from '../../core/hooks/lifetime'
import { useScreen } from '../../core/hooks/useScreen'
import { location as locate } from '../../core/mapKit'
import { merchantPayApi } from '../../core/merchantPayApi'
import { getMerchantTypeName } from '../../core/merchantTypeNames'
import { locator } from '../../core/native/location'
import { openSetting } from '../../core/permissionPrompt'
import { openView } from '../../core/routing/open'
import { d } from '../../core/state'
import { toast } from '../../core/toast'
import type { CheckinTypeEntry } from '../../core/types/fees'
import { AlertDialog } from '../../core/utils/alerts'
import { PictureButton } from '../parts/artwork'
import { BLUE_BAR } from '../parts/blueBar'

/** The parameters of the check-in form for a chosen type. */
export const formParams = ({ merchantType, protocol, online, offline, defaultSelect }: CheckinTypeEntry) => ({
  checkinType: merchantType,
  protocol,
  online,
  offline,
  servicesList: defaultSelect ? [defaultSelect] : [],
})

/** Updates the position in `d`, at which the address of the check-in form starts. */
const askForLocation = async () => {
  if (await locator.allowed().catch(() => false)) {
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

interface TypeEntryProps {
  entry: CheckinTypeEntry
  isSelected: boolean
  onSelect: () => void
  onOpen: () => void
}

/** The picture of a type, with a mark to choose it. */
function TypeEntry({ entry, isSelected, onSelect, onOpen }: TypeEntryProps) {
  const name = getMerchantTypeName(entry.merchantType)
  return (
    <View style={styles.entry}>
      <Press accessibilityLabel={`${name}详情`} onPress={onOpen}>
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
        onPress={onSelect}
        style={styles.badge}
      >
        <View style={styles.ring}>
          <SelectedMark size={w1(20)} selected={isSelected} />
        </View>
      </Press>
    </View>
  )
}

/** The types with which one can check in. */
export default gated(function MerchantCheckinSelect() {
  const { key: go_back_key } = useScreen()
  const [status, setStatus] = useState<PageState>('loading')
  const [entries, setEntries] = useState<CheckinTypeEntry[]>([])
  const [selected, setSelected] = useState(0)
  const chosen = entries[selected]

  const load = async () => {
    setStatus('loading')
    const answer = await merchantPayApi.merchantPayCheckInList({})
    if (answer.success) setEntries(answer.data)
    else toast(answer.message)
    setStatus(answer.success ? 'content' : 'error')
  }
  useMount(askForLocation)
  useMount(load)

  const enter = () => openView('MerchantEnter', { ...formParams(chosen), go_back_key })
  const openDetails = (entry: CheckinTypeEntry) =>
    openView('CheckinMerchantTypeDetail', {
      data: entry,
      servicesList: formParams(entry).servicesList,
      go_back_key,
    })

  const foot = chosen && (
    <PageFoot>
      {chosen.merchantType ? (
        <PictureButton merchantType={chosen.merchantType} name="ruzhu" label="立即入驻" onPress={enter} />
      ) : (
        <BigButton label="立即成为商家" onPress={enter} />
      )}
    </PageFoot>
  )
  const official = (
    <TextButton
      label="公共事务 ›"
      margin={12}
      labelStyle={{ color: colors.onMain }}
      onPress={() => openView('MerchantEnter', { checkinType: 'official', go_back_key })}
    />
  )
  const groups = [...new Set(entries.map(one => one.groupName).filter(Boolean))]
  return (
    <FormPage
      title="入驻汀岚云集"
      back={<BackButton white />}
      right={official}
      barProps={BLUE_BAR}
      status={status}
      onRetry={load}
      foot={foot}
    >
      {groups.map(name => {
        const members = entries.filter(one => one.groupName === name)
        const [{ groupIcon }] = members
        return (
          <Section key={name}>
            <View style={styles.group}>
              {Boolean(groupIcon) && <NetImage source={{ uri: groupIcon }} width={w1(22)} height={w1(22)} />}
              <AppText style={type.title}>{name}</AppText>
            </View>
            {members.map(entry => {
              const place = entries.indexOf(entry)
              return (
                <TypeEntry
                  key={place}
                  entry={entry}
                  isSelected={entry.merchantType === chosen.merchantType}
                  onSelect={() => entry.merchantType === chosen.merchantType || setSelected(place)}
                  onOpen={() => openDetails(entry)}
                />
              )
            })}
          </Section>
        )
      })}
    </FormPage>
  )
})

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
