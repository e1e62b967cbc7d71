import HouseIcon from 'lucide-react-native/icons/house'
import LocateIcon from 'lucide-react-native/icons/map-pin'
import RegionIcon from 'lucide-react-native/icons/map-pinned'
import PhoneIcon from 'lucide-react-native/icons/smartphone'
import PersonIcon from 'lucide-react-native/icons/user-round'
import { createRef } from 'react'
import { Keyboard, StyleSheet } from 'react-native'
import { Press } from '../../component/buttons/Press'
import { BottomPopup } from '../../component/dialogs/BottomPopup'
import { Card } from '../../component/form/FormPage'
import { AppTextInput, type AppTextInputHandle } from '../../component/inputs/AppTextInput'
import { w1 } from '../../component/screenScale'
import { AppText } from '../../component/text/AppText'
import { colors, type } from '../../component/theme'
import { location } from '../../core/mapKit'
import { locationArea, locationPCArea } from '../../core/mapService'
import { loadAreas } from '../../core/places'
import { d } from '../../core/state'
import { toast } from '../../core/toast'
import type { AreaNode, MapPlace } from '../../core/types/places'
import { regionLine, regionOfPath } from '../../core/utils/region'
import { BaseScreen } from '../../shell/BaseScreen'
import { AddressForm } from './AddressForm'
import { type AddressDraft, addressFault, isMoved, locatedDraft, placedDraft } from './addressDraft'
import { FormRow } from './FormRow'

interface Props {
  initial: AddressDraft
  /** Hint of the first field. */
  person: string
  phoneLength: number
  /** Takes the map's own codes of areas that the platform does not know. */
  mapCodes?: boolean
  /** Starts with the region in which the phone is. */
  locates?: boolean
  /** Opens the keyboard; on by default. */
  autoFocus?: boolean
  /** What the user has to mend first. */
  faultOf?: (draft: AddressDraft) => string | null
  /** Told the code of every province that the address moves to. */
  onProvince?: (provinceCode: string) => void
}

interface State {
  draft: AddressDraft
  picking: boolean
}

/** Milliseconds until the place picker has uncovered the form. */
const PICKER_LEAVES = 500

/** The fields of every address form. The screen around it calls `checked` when the user is done. */
export class AddressEditor extends BaseScreen<object, State, Props> {
  state: State = { draft: this.props.initial, picking: false }
  private street = createRef<AppTextInputHandle>()
  private gone = false

  componentDidMount() {
    if (this.props.locates) this.findPhone().catch(() => undefined)
  }

  componentDidUpdate(_: Props, { draft }: State) {
    const { provinceCode } = this.state.draft
    if (provinceCode !== draft.provinceCode) this.props.onProvince?.(provinceCode)
  }

  componentWillUnmount() {
    this.gone = true
  }

  private findPhone = async () => {
    if (d.lat) return locationPCArea(this.locate)
    const { latitude, longitude } = (await location()).data
    return locationArea(this.locate, latitude, longitude)
  }

  /** The complete address; when something is missing the user is told, and it is null. */
  checked = (): AddressDraft | null => {
    const { faultOf = addressFault } = this.props
    const fault = faultOf(this.state.draft)
    toast(fault)
    return fault ? null : this.state.draft
  }

  private change = (fields: Partial<AddressDraft>) => {
    this.setState(({ draft }) => ({ draft: { ...draft, ...fields } }))
  }

  private typePhone = (text: string) => {
    const phone = text.replaceAll(' ', '')
    if (/^\d*$/.test(phone)) this.change({ phone })
  }

  /** A region that the user has chosen meanwhile stays. */
  private locate = async (place: MapPlace) => {
    const areas = await loadAreas()
    const { draft } = this.state
    if (this.gone || draft.provinceCode) return
    const next = locatedDraft(draft, place, areas?.txMapAddress)
    if (!isMoved(draft, next)) return
    this.change(next)
    toast('已经自动帮您定位到当前地区！')
  }

  private place = async (place: MapPlace) => {
    const areas = await loadAreas()
    if (this.gone) return
    if (!areas && !this.props.mapCodes) return toast('地区加载失败，请重试')
    const { draft } = this.state
    const next = placedDraft(draft, place, areas?.txMapAddress, this.props.mapCodes)
    this.change(next)
    this.after(PICKER_LEAVES, () => this.street.current?.setFocus())
    if (isMoved(draft, next)) toast('记得修改您的详细门牌号哟！')
  }

  private openPicker = () => {
    Keyboard.dismiss()
    this.setState({ picking: true })
  }

  private closePicker = () => this.setState({ picking: false })

  private pickRegion = (path: AreaNode[]) => {
    this.change(regionOfPath(path))
    this.closePicker()
  }

  render() {
    const { person, phoneLength, autoFocus = true } = this.props
    const { draft, picking } = this.state
    const region = regionLine(draft)
    return (
      <>
        <Card>
          <FormRow icon={PersonIcon}>
            <AppTextInput
              autoFocus={autoFocus}
              value={draft.linkman}
              placeholder={person}
              onChangeText={linkman => this.change({ linkman })}
              style={styles.input}
            />
          </FormRow>
          <FormRow icon={PhoneIcon}>
            <AppTextInput
              value={draft.phone}
              placeholder="手机号码"
              keyboardType="numeric"
              maxLength={phoneLength}
              onChangeText={this.typePhone}
              style={styles.input}
            />
          </FormRow>
          <FormRow icon={RegionIcon}>
            <Press onPress={this.openPicker} accessibilityLabel="所在地区" style={styles.region}>
              <AppText numberOfLines={1} style={[type.body, !region && styles.hint]}>
                {region || '所在地区'}
              </AppText>
            </Press>
            <Press
              onPress={() => this.openView('LocationSelect', { callBack: this.place })}
              style={styles.locate}
            >
              <LocateIcon size={w1(15)} color={colors.main} />
              <AppText style={styles.locateLabel}>定位</AppText>
            </Press>
          </FormRow>
          <FormRow icon={HouseIcon} top>
            <AppTextInput
              ref={this.street}
              multiline
              submitBehavior="blurAndSubmit"
              value={draft.street}
              placeholder="详细地址"
              onChangeText={street => this.change({ street })}
              style={[styles.input, styles.street]}
            />
          </FormRow>
        </Card>
        <BottomPopup visible={picking} onClose={this.closePicker} backgroundColor="#0000004D">
          <AddressForm commitFun={this.pickRegion} dissmissFun={this.closePicker} />
        </BottomPopup>
      </>
    )
  }
}

const styles = StyleSheet.create({
  input: { flex: 1, height: '100%', fontSize: 14, color: colors.title },
  street: { height: w1(48), lineHeight: 20, textAlignVertical: 'top' },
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
