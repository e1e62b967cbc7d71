import type { ReactNode } from 'react'
import { ScrollView, StyleSheet, View } from 'react-native'
import { BigButton } from '../../component/buttons/BigButton'
import { w1 } from '../../component/screenScale'
import { MultiStateView } from '../../component/states/MultiStateView'
import type { PageState } from '../../component/states/multiStateConfig'
import { colors } from '../../component/theme'

interface Props {
  status: PageState
  /** Of the button that submits. */
  label: string
  onSubmit: () => void
  children: ReactNode
}

/** The page of a form that the platform reviews. */
export function CertificationForm({ status, label, onSubmit, children }: Props) {
  return (
    <View style={styles.page}>
      <MultiStateView
        status={status}
        renderContentView={() => (
          <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.content}>
            {children}
            <BigButton label={label} onPress={onSubmit} />
          </ScrollView>
        )}
      />
    </View>
  )
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.page },
  content: { paddingTop: w1(10), paddingBottom: w1(24) },
})
