import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { Page } from '../layout/Page'
import { w1 } from '../screenScale'
import { colors, pageMargin, radius } from '../theme'
import { ErrorStateView } from './ErrorStateView'
import { Bone, Skeleton } from './Skeleton'

interface Props {
  /** Why the page could not be loaded; null while it loads. */
  failure: string | null
  back: ReactNode
  onRetry: () => void
}

/** The placeholder of a page that begins with a large picture, until its record has loaded. */
export function PageCover({ failure, back, onRetry }: Props) {
  return (
    <Page back={back} scroll={false} backgroundColor={colors.surface}>
      {failure === null ? (
        <Skeleton>
          <View style={styles.bones}>
            <Bone height={w1(220)} round={radius.card} />
            <Bone width="60%" height={w1(22)} />
            <Bone />
            <Bone width="80%" />
            <Bone height={w1(140)} round={radius.card} />
          </View>
        </Skeleton>
      ) : (
        <ErrorStateView title={failure || undefined} onPress={onRetry} />
      )}
    </Page>
  )
}

const styles = StyleSheet.create({ bones: { gap: w1(14), padding: pageMargin } })
