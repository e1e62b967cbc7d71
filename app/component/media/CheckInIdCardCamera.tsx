import { CardCamera, type CardCameraParams } from './CardCamera'

export interface CheckInIdCardCameraParams extends CardCameraParams {
  /** The side with the national emblem, not the one with the portrait. */
  bIsFront?: boolean
}

/** Takes a photo of one side of an identity card. */
export default class CheckInIdCardCamera extends CardCamera<CheckInIdCardCameraParams> {
  protected words = {
    title: '拍摄身份证',
    hint: `请将身份证${this.params.bIsFront ? '国徽面' : '人像面'}放到此区域拍照`,
    warning: '(请保持证件平整、文字清晰、没有反光)',
  }
}
