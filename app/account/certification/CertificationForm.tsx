import type { ReactNode } from 'react'
import { StyleSheet } from 'react-native'
import { BigButton } from '../../component/buttons/BigButton'
import { Page } from '../../component/layout/Page'
import { w1 } from '../../component/screenScale'
import type { PageState } from '../../component/states/multiStateConfig'
import { useAskBeforeLeaving } from '../../core/hooks/useAskBeforeLeaving'

interface Props {
  title: string
  page: { status: PageState; onRetry: () => void }
  /** The label of the submit button. */
  label: string
  /** Whoever leaves now loses what he has typed. */
  isEdited?: boolean
  onSubmit: () => void
  children: ReactNode
}

/** The page of a certification, with its submit button. */
export function CertificationForm({ title, page, label, isEdited = false, onSubmit, children }: Props) {
  const leave = useAskBeforeLeaving({ isEdited })
  return (
    <Page back={leave} title={title} {...page} contentStyle={styles.content}>
      {children}
      <BigButton label={label} onPress={onSubmit} />
    </Page>
  )
}

const styles = StyleSheet.create({
  content: { paddingTop: w1(10), paddingBottom: w1(24) },
})
