import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { StatusBarText } from '../../component/bars/StatusBarView'
import { onItsSide } from '../../component/media/onItsSide'
import { roomColors } from './look'
import { type Stage, StageContext } from './stage'

interface Props {
  stage: Stage
  onSize: (width: number, height: number) => void
  children: ReactNode
}

/** The background of a live room. Its children turn with the room. */
export function RoomStage({ stage, onSize, children }: Props) {
  const { winWidth: width, winHeight: height, isTurned } = stage
  return (
    <View
      style={styles.ground}
      onLayout={({ nativeEvent: { layout } }) => layout.height && onSize(layout.width, layout.height)}
    >
      <StatusBarText isWhite />
      <View style={[{ width, height }, styles.clipped, isTurned && onItsSide(height, width)]}>
        <StageContext value={stage}>{children}</StageContext>
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  ground: { flex: 1, overflow: 'hidden', backgroundColor: roomColors.ground, userSelect: 'none' },
  clipped: { overflow: 'hidden' },
})
