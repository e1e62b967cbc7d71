import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { BarButton } from '../../../../component/bars/BarButton'
import { Card, FormPage } from '../../../../component/form/FormPage'
import { AppTextInput } from '../../../../component/inputs/AppTextInput'
import { w1 } from '../../../../component/screenScale'
import { gated } from '../../../../component/states/LoginGate'
import { AppText } from '../../../../component/text/AppText'
import { colors, radius, type } from '../../../../component/theme'
import { merchantEditCalls } from '../../../../core/calls/merchantEdit'
import { placeCalls } from '../../../../core/calls/places'
import { emit } from '../../../../core/events'
import { useListen } from '../../../../core/hooks/lifetime'
import { useAskBeforeLeaving } from '../../../../core/hooks/useAskBeforeLeaving'
import { useScreen } from '../../../../core/hooks/useScreen'
import { openView } from '../../../../core/routing/open'
import { service } from '../../../../core/service'
import { toast } from '../../../../core/toast'
import type { LocationRecord } from '../../../../core/types/places'
import { AuditStandardLink } from '../../../../merchantCheckin/materials/AuditMark'
import { addressProblem, CITY_UNCHANGED, lookupName, NO_ADDRESS, type WorkingLocation } from './addressRules'
import { ValueRow } from './ValueRow'

const { bizMerchantEditItemEditAddress } = service(merchantEditCalls)
const { city } = service(placeCalls)

export interface AddressEditParams {
  addr?: string
  lng?: number
  lat?: number
}

/** The address of the user's enterprise: a point on the map, and a text that he may correct. */
export default gated(function MineMerchantManageEditAdrr({ addr, lng, lat }: AddressEditParams) {
  const { latest, exitView } = useScreen()
  const [status, setStatus] = useState<'content' | 'loading'>('content')
  /** The address as it was opened, with what was typed before a place was picked on the map. */
  const [initial, setInitial] = useState<WorkingLocation>({
    id: addr ? CITY_UNCHANGED : NO_ADDRESS,
    addr: addr ?? '',
    lng: lng ?? 0,
    lat: lat ?? 0,
    city: '',
  })
  const [location, setLocation] = useState(initial)

  useListen('locationSelect', async (place: LocationRecord) => {
    setLocation({ ...place, id: 0 })
    setStatus(place.city ? 'loading' : 'content')
    const answer = place.city ? await latest(city(lookupName(place.city))) : null
    if (!answer) return
    setStatus('content')
    const found = answer.success ? answer.data : null
    if (found) return setLocation(now => ({ ...now, id: found.id }))
    toast('获取城市id出错')
    if (answer.success) setLocation(initial)
  })

  const typeText = (text: string) => {
    const typed = { ...location, addr: text }
    if (!location.name) setInitial(typed)
    setLocation(typed)
  }

  const save = async () => {
    if (status === 'loading') return
    const problem = addressProblem(location)
    if (problem) return toast(problem)
    setStatus('loading')
    const { success } = await bizMerchantEditItemEditAddress(
      // Without a pick on the map the enterprise stays in its city.
      location.city ? location.id : null,
      location.lng,
      location.lat,
      location.addr,
    )
    setStatus('content')
    toast(success ? '保存成功' : '保存失败')
    if (!success) return
    emit('MerchantManageEdit')
    exitView()
  }

  const leave = useAskBeforeLeaving({
    isEdited: Boolean(location.name),
    question: '此次编辑的地址未保存，是否保存？',
    save,
  })
  const pick = () => openView('LocationSelect', { selectEvent: 'locationSelect', location })

  const hasAddress = location.id !== NO_ADDRESS
  return (
    <FormPage
      title="修改企业地址"
      back={leave}
      right={<BarButton onPress={save}>保存</BarButton>}
      status={status}
    >
      <Card>
        <View style={styles.block}>
          <AppText style={styles.label}>企业地址:</AppText>
          <AppText style={type.title}>{location.addr}</AppText>
        </View>
        <ValueRow
          label="修改企业地址"
          value={hasAddress ? location.addr : '修改地址请选择地点'}
          lines={2}
          onPress={pick}
        />
      </Card>
      {hasAddress && (
        <Card>
          <View style={styles.block}>
            <AppText style={styles.label}>详细地址(可修改)</AppText>
            <AppTextInput
              value={location.addr}
              onChangeText={typeText}
              placeholder="如无法定位详细地址，可自行手动输入"
              style={styles.input}
            />
            {!location.name && location.addr !== addr && (
              <AppText style={styles.label}>
                地图上的位置没有变。如已搬家，请点“修改企业地址”重新选择地点。
              </AppText>
            )}
          </View>
        </Card>
      )}
      <AuditStandardLink />
    </FormPage>
  )
})

const styles = StyleSheet.create({
  block: { gap: w1(8), padding: w1(16) },
  label: { ...type.body, color: colors.muted },
  input: {
    height: w1(44),
    paddingHorizontal: w1(12),
    borderRadius: radius.control,
    fontSize: 14,
    backgroundColor: colors.sunken,
  },
})
