import type { TeamCountRecord } from '../types'
import { MemberPage } from './MemberPage'

export default function TeamManagerDetails({ data }: { data: TeamCountRecord }) {
  return <MemberPage data={data} isManager />
}
