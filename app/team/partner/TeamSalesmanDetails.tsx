import { MemberPage } from './MemberPage'

export default class TeamSalesmanDetails extends MemberPage {
  protected isManager = false
}
