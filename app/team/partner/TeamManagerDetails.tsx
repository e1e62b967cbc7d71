import { MemberPage } from './MemberPage'

export default class TeamManagerDetails extends MemberPage {
  protected isManager = true
}
