import HouseIcon from 'lucide-react-native/icons/house'
import LocateIcon from 'lucide-react-native/icons/map-pin'
import RegionIcon from 'lucide-react-native/icons/map-pinned'
import PhoneIcon from 'lucide-react-native/icons/smartphone'
import PersonIcon from 'lucide-react-native/icons/user-round'
import { useEffect, useRef, useState } from 'react'
import { Keyboard, StyleSheet } from 'react-native'
import { Press } from '../../component/buttons/Press'
import { BottomPopup } from '../../component/dialogs/BottomPopup'
import { Card } from '../../component/form/FormPage'
import { AppTextInput, type AppTextInputHandle } from '../../component/inputs/AppTextInput'
import { GrowingTextInput } from '../../component/inputs/GrowingTextInput'
import { w1 } from '../../component/screenScale'
import { AppText } from '../../component/text/AppText'
import { colors, type } from '../../component/theme'
import { useMount } from '../../core/hooks/lifetime'
import { useLatest } from '../../core/hooks/useLatest'
import { useScreen } from '../../core/hooks/useScreen'
import { location } from '../../core/mapKit'
import { locationArea, locationPCArea } from '../../core/mapService'
import { loadAreas } from '../../core/places'
import { openFor } from '../../core/routing/openFor'
import { d } from '../../core/state'
import { toast } from '../../core/toast'
import type { AreaNode, MapPlace } from '../../core/types/places'
import { regionLine, regionOfPath } from '../../core/utils/region'
import { AddressForm } from './AddressForm'
import { type AddressDraft, addressFault, isMoved, locatedDraft, placedDraft } from './addressDraft'
import { FormRow } from './FormRow'

interface Props {
  draft: AddressDraft
  change: (part: Partial<AddressDraft>) => void
  /** The placeholder of the name. */
  person: string
  phoneLength: number
  /** Accepts areas that only the map knows, with the map's codes. By default they are left empty. */
  mapCodes?: boolean
  /** Fills in the region in which the phone is. */
  locates?: boolean
  /** Opens the keyboard; on by default. */
  autoFocus?: boolean
  /** Called with the new code when the province has changed. */
  onProvince?: (provinceCode: string) => void
}

/** Tells the user of the first entry that is missing or wrong. */
export const isComplete = (draft: AddressDraft, faultOf = addressFault): boolean => {
  const fault = faultOf(draft)
  toast(fault)
  return !fault
}

/** The layer behind the picker of the region. */
const backdropColor = '#0000004D'

/** Milliseconds that the place picker takes to close. */
const PICKER_LEAVES = 500

/** Looks up the place where the phone is. */
const locatePhone = async (found: (place: MapPlace) => void) => {
  if (d.lat) return locationPCArea(found)
  const { latitude, longitude } = (await location()).data
  return locationArea(found, latitude, longitude)
}

/** The fields of every address form. The screen around it holds the draft, and asks `isComplete` before it saves. */
export function AddressEditor({
  draft,
  change,
  person,
  phoneLength,
  mapCodes,
  locates,
  autoFocus = true,
  onProvince,
}: Props) {
  const screen = useScreen()
  const latestDraft = useLatest(draft)
  const [isPicking, setPicking] = useState(false)
  const street = useRef<AppTextInputHandle>(null)

  const { provinceCode } = draft
  const toldProvince = useRef(provinceCode)
  useEffect(() => {
    if (provinceCode === toldProvince.current) return
    toldProvince.current = provinceCode
    onProvince?.(provinceCode)
  }, [provinceCode, onProvince])

  /** Fills in the region of a place, unless the user has chosen one meanwhile. */
  const locate = async (place: MapPlace) => {
    const areas = await loadAreas()
    const now = latestDraft.current
    if (screen.isGone || now.provinceCode) return
    const next = locatedDraft(now, place, areas?.txMapAddress)
    if (!isMoved(now, next)) return
    change(next)
    toast('已经自动帮您定位到当前地区！')
  }
  useMount(() => locates && locatePhone(locate).catch(() => undefined))

  const pickPlace = async () => {
    const place = await openFor('LocationSelect')
    if (!place) return
    const areas = await loadAreas()
    if (screen.isGone) return
    if (!areas && !mapCodes) return toast('地区加载失败，请重试')
    const now = latestDraft.current
    const next = placedDraft(now, place, areas?.txMapAddress, mapCodes)
    change(next)
    screen.after(PICKER_LEAVES, () => street.current?.setFocus())
    if (isMoved(now, next)) toast('记得修改您的详细门牌号哟！')
  }

  const typePhone = (phone: string) => {
    if (/^\d*$/.test(phone)) change({ phone })
  }

  const openPicker = () => {
    Keyboard.dismiss()
    setPicking(true)
  }
  const closePicker = () => setPicking(false)

  const pickRegion = (path: AreaNode[]) => {
    change(regionOfPath(path))
    closePicker()
  }

  const region = regionLine(draft)
  return (
    <>
      <Card>
        <FormRow icon={PersonIcon}>
          <AppTextInput
            autoFocus={autoFocus}
            value={draft.linkman}
            placeholder={person}
            onChangeText={linkman => change({ linkman })}
            style={styles.input}
          />
        </FormRow>
        <FormRow icon={PhoneIcon}>
          <AppTextInput
            value={draft.phone}
            placeholder="手机号码"
            isPhone
            keyboardType="numeric"
            maxLength={phoneLength}
            onChangeText={typePhone}
            style={styles.input}
          />
        </FormRow>
        <FormRow icon={RegionIcon}>
          <Press
            onPress={openPicker}
            accessibilityLabel="所在地区"
            aria-valuetext={region}
            style={styles.region}
          >
            <AppText numberOfLines={1} style={[type.body, !region && styles.hint]}>
              {region || '所在地区'}
            </AppText>
          </Press>
          <Press onPress={pickPlace} style={styles.locate}>
            <LocateIcon size={w1(15)} color={colors.main} />
            <AppText style={styles.locateLabel}>定位</AppText>
          </Press>
        </FormRow>
        <FormRow icon={HouseIcon} top>
          <GrowingTextInput
            ref={street}
            submitBehavior="blurAndSubmit"
            value={draft.street}
            placeholder="详细地址"
            onChangeText={text => change({ street: text })}
            style={styles.street}
          />
        </FormRow>
      </Card>
      <BottomPopup visible={isPicking} onClose={closePicker} backgroundColor={backdropColor}>
        <AddressForm onChosen={pickRegion} onClose={closePicker} />
      </BottomPopup>
    </>
  )
}

const styles = StyleSheet.create({
  input: { flex: 1, height: '100%', fontSize: 14, color: colors.title },
  street: { flex: 1, minHeight: w1(48), fontSize: 14, lineHeight: 20 },
  region: { flex: 1, height: '100%', justifyContent: 'center' },
  hint: { color: colors.hint },
  locate: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: w1(4),
    height: '100%',
    paddingLeft: w1(16),
  },
  locateLabel: { ...type.body, color: colors.main },
})
