import { CardCamera } from '../../component/media/CardCamera'

export default class IdCardCamera extends CardCamera {
  protected words = {
    title: '身份证识别',
    hint: '请将身份证正面放到此区域拍照',
    warning: '(识别成功后请核对身份证号和姓名是否正确)',
  }
}
