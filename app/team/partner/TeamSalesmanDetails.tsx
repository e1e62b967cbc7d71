import type { TeamCountRecord } from '../types'
import { MemberPage } from './MemberPage'

export default function TeamSalesmanDetails({ data }: { data: TeamCountRecord }) {
  return <MemberPage data={data} isManager={false} />
}
