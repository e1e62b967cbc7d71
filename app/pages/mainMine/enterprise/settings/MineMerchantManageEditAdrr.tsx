import { StyleSheet, View } from 'react-native'
import { Card, FormPage } from '../../../../component/form/FormPage'
import { AppTextInput } from '../../../../component/inputs/AppTextInput'
import { w1 } from '../../../../component/screenScale'
import { LoginGate } from '../../../../component/states/LoginGate'
import { AppText } from '../../../../component/text/AppText'
import { colors, radius, type } from '../../../../component/theme'
import { merchantEditCalls } from '../../../../core/calls/merchantEdit'
import { placeCalls } from '../../../../core/calls/places'
import { emit } from '../../../../core/events'
import { service } from '../../../../core/service'
import { toast } from '../../../../core/toast'
import type { LocationRecord } from '../../../../core/types/places'
import { AuditStandardLink } from '../../../../merchantCheckin/materials/AuditMark'
import { askBeforeLeaving } from '../../../../shell/askBeforeLeaving'
import { BaseScreen } from '../../../../shell/BaseScreen'
import { addressProblem, CITY_UNCHANGED, lookupName, NO_ADDRESS, type WorkingLocation } from './addressRules'
import { ValueRow } from './ValueRow'

const { bizMerchantEditItemEditAddress } = service(merchantEditCalls)
const { city } = service(placeCalls)

export interface AddressEditParams {
  addr?: string
  lng?: number
  lat?: number
}

interface State {
  status: 'content' | 'loading'
  location: WorkingLocation
}

/** The address of the user's enterprise: a point on the map, and a text that he may correct. */
export default class MineMerchantManageEditAdrr extends BaseScreen<AddressEditParams, State> {
  /** What was opened, with the text typed before the first pick. */
  private initial: WorkingLocation = {
    id: this.params.addr ? CITY_UNCHANGED : NO_ADDRESS,
    addr: this.params.addr ?? '',
    lng: this.params.lng ?? 0,
    lat: this.params.lat ?? 0,
    city: '',
  }
  state: State = { status: 'content', location: this.initial }

  private leave = askBeforeLeaving(this, {
    question: '此次编辑的地址未保存，是否保存？',
    isEdited: () => Boolean(this.state.location.name),
    save: () => this.save(),
  })

  componentDidMount() {
    this.listen('locationSelect', this.takePlace)
  }

  private takePlace = async (place: LocationRecord) => {
    this.setState({ location: { ...place, id: 0 }, status: place.city ? 'loading' : 'content' })
    const answer = place.city ? await this.latest(city(lookupName(place.city))) : null
    if (!answer) return
    this.setState({ status: 'content' })
    const found = answer.success ? answer.data : null
    if (found) return this.setState(({ location }) => ({ location: { ...location, id: found.id } }))
    toast('获取城市id出错')
    if (answer.success) this.setState({ location: this.initial })
  }

  private type = (addr: string) => {
    const location = { ...this.state.location, addr }
    if (!location.name) this.initial = location
    this.setState({ location })
  }

  private save = async () => {
    const { status, location } = this.state
    if (status === 'loading') return
    const problem = addressProblem(location)
    if (problem) return toast(problem)
    const { id, lng, lat, addr } = location
    this.setState({ status: 'loading' })
    const { success } = await bizMerchantEditItemEditAddress(
      id === CITY_UNCHANGED ? null : id,
      lng,
      lat,
      addr,
    )
    this.setState({ status: 'content' })
    toast(success ? '保存成功' : '保存失败')
    if (!success) return
    emit('MerchantManageEdit')
    this.exitView()
  }

  private pick = () =>
    this.openView('LocationSelect', { selectEvent: 'locationSelect', location: this.state.location })

  private renderForm = () => {
    const { status, location } = this.state
    const hasAddress = location.id !== NO_ADDRESS
    return (
      <FormPage
        title="修改企业地址"
        back={this.getBackView(this.leave)}
        right={this.getPressView('保存', this.save)}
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
            onPress={this.pick}
          />
        </Card>
        {hasAddress && (
          <Card>
            <View style={styles.block}>
              <AppText style={styles.label}>详细地址(可修改)</AppText>
              <AppTextInput
                value={location.addr}
                onChangeText={this.type}
                placeholder="如无法定位详细地址，可自行手动输入"
                style={styles.input}
              />
            </View>
          </Card>
        )}
        <AuditStandardLink />
      </FormPage>
    )
  }

  renderContentView() {
    return <LoginGate view={this.renderForm} />
  }
}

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
