import type { ComponentProps } from 'react'
import { InputDialog } from '../../../component/dialogs/InputDialog'
import { Page } from '../../../component/layout/Page'
import type { PageState } from '../../../component/states/multiStateConfig'
import type { Candidate } from './candidates'
import type { useMembership } from './useMembership'

interface Props extends Omit<ComponentProps<typeof Page>, 'status' | 'onRetry'> {
  people: { entries: readonly Candidate[]; status?: PageState; reload?: () => void }
  membership?: Pick<ReturnType<typeof useMembership>, 'isBusy' | 'naming'>
}

/** The frame of a picker. `foot` and `right` show only while the list is not empty. */
export function PickerPage({ people, membership, foot, right, ...page }: Props) {
  const { entries, status, reload } = people
  const hasEntries = entries.length > 0
  return (
    <>
      <Page
        back
        scroll={false}
        status={membership?.isBusy ? 'loading' : status}
        onRetry={reload}
        foot={hasEntries ? foot : null}
        right={hasEntries ? right : null}
        {...page}
      />
      {membership && <InputDialog title="请输入群名称" {...membership.naming} />}
    </>
  )
}
