import { ImGroupType } from '../../../core/groups/groupRights'
import IMCreatePartnerGroup from './IMCreatePartnerGroup'

/** The partner picker over several enterprises at once. */
export default class MultiEnterpriseGroupPicker extends IMCreatePartnerGroup {
  protected get invitation() {
    return { ...super.invitation, group: { type: ImGroupType.partners }, longestName: 30 }
  }

  protected chooseEnterprises() {
    this.openView('IMSelectBusinessList', { type: 'group', selectDoctorCallBack: this.takeEnterprises })
  }

  protected get enterpriseLabel() {
    const { length } = this.state.enterprises
    return length ? `已选${length}家企业` : '请选择'
  }

  protected get footerLook() {
    return { itemSlected: true, peopleNumber: null }
  }
}
