import { StyleSheet, View } from 'react-native'
import { BaseScreen } from '../../shell/BaseScreen'
import { NavBar } from '../NavBar'
import { colors } from '../theme'
import { FramedCamera } from './FramedCamera'

export interface CheckInIdCardCameraParams {
  /** The side with the national emblem, not the one with the portrait. */
  bIsFront?: boolean
  onPress?: (path: string) => void
}

/** Takes a photo of one side of an identity card. */
export default class CheckInIdCardCamera extends BaseScreen<CheckInIdCardCameraParams> {
  private take = (path: string) => {
    const { onPress } = this.params
    if (!onPress) return
    onPress(path)
    this.exitView()
  }

  renderContentView() {
    const side = this.params.bIsFront ? '国徽面' : '人像面'
    return (
      <View style={styles.page}>
        <NavBar leftView={this.getBackView()} titleView="拍摄身份证" />
        <FramedCamera
          hint={`请将身份证${side}放到此区域拍照`}
          warning="(请保持证件平整、文字清晰、没有反光)"
          onPress={this.take}
        />
      </View>
    )
  }
}

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: colors.surface } })
