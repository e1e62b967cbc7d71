import Flashlight from 'lucide-react-native/icons/flashlight'
import FlashlightOff from 'lucide-react-native/icons/flashlight-off'
import ImageIcon from 'lucide-react-native/icons/image'
import { type ReactNode, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { Press } from '../../component/buttons/Press'
import { AboveKeyboard } from '../../component/layout/AboveKeyboard'
import { FrameCorners } from '../../component/media/FrameCorners'
import { w1 } from '../../component/screenScale'
import { AppText } from '../../component/text/AppText'
import { colors, type } from '../../component/theme'
import { useAppState, useMount } from '../../core/hooks/lifetime'
import { useScreen } from '../../core/hooks/useScreen'
import { CodeCamera } from '../../core/native/codeCamera'
import { permissions } from '../../core/native/permissions'
import type { ScannedCode } from '../../core/native/types'
import { askForCamera } from './askForCamera'
import { ScanLine } from './ScanLine'
import { TypedCode } from './TypedCode'

interface Props {
  hint?: string
  onCode: (code: ScannedCode) => void
  /** The user wants to choose a picture with a code. Without it there is no such button. */
  onPicture?: () => void
  /** The content of a code, typed where there is no camera. */
  onText: (text: string) => void
}

interface ToolProps {
  label: string
  icon: ReactNode
  onPress: () => void
}

const Tool = ({ label, icon, onPress }: ToolProps) => (
  <Press guard={500} onPress={onPress} style={styles.tool}>
    {icon}
    <AppText style={styles.toolLabel}>{label}</AppText>
  </Press>
)

/** A scanner: the camera's picture with a frame and a torch, or a field for the code's text where there is no camera. */
export function ScanView({ hint = '扫一扫用户二维码、邀请码、券码等', onCode, onPicture, onText }: Props) {
  const screen = useScreen()
  const [torch, setTorch] = useState(true)
  /** False if there is no camera, or if it may not be used; null until the user has been asked. */
  const [hasCamera, setHasCamera] = useState<boolean | null>(null)
  const [isAway, setAway] = useState(false)

  useMount(async () => setHasCamera(await askForCamera()))
  // The camera starts anew when the user returns to the app. Its view has to go before: `expo-camera` cannot put
  // another one in its place.
  useAppState('background', () => screen.isOnTop && setAway(true))
  useAppState('active', async () => {
    setAway(false)
    // The user may have allowed it in the settings.
    if (hasCamera === false && (await permissions.mayUseCamera())) setHasCamera(true)
  })

  const Torch = torch ? Flashlight : FlashlightOff
  return (
    <AboveKeyboard style={styles.view}>
      {hasCamera && !isAway && (
        <CodeCamera torch={torch} onCode={onCode} onUnavailable={() => setHasCamera(false)} />
      )}
      <View style={styles.middle}>
        {hasCamera === false ? (
          <TypedCode onText={onText} />
        ) : (
          <>
            <View style={styles.frame}>
              <FrameCorners />
              <ScanLine />
            </View>
            <AppText style={styles.hint}>{hint}</AppText>
          </>
        )}
      </View>
      <View style={styles.tools}>
        {hasCamera !== false && (
          <Tool
            label={torch ? '关闭手电筒' : '打开手电筒'}
            icon={<Torch size={w1(26)} color={colors.onMain} strokeWidth={1.6} />}
            onPress={() => setTorch(!torch)}
          />
        )}
        {onPicture && (
          <Tool
            label="相册"
            icon={<ImageIcon size={w1(26)} color={colors.onMain} strokeWidth={1.6} />}
            onPress={onPicture}
          />
        )}
      </View>
    </AboveKeyboard>
  )
}

const scannerColors = { ground: '#1C1F24', tools: '#00000030' }

const styles = StyleSheet.create({
  view: { backgroundColor: scannerColors.ground },
  middle: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: w1(20) },
  frame: { width: w1(240), height: w1(240), overflow: 'hidden' },
  hint: { ...type.body, color: colors.onMainMuted },
  tools: { flexDirection: 'row', justifyContent: 'center', backgroundColor: scannerColors.tools },
  tool: { width: w1(110), alignItems: 'center', gap: w1(6), paddingVertical: w1(14) },
  toolLabel: { ...type.note, color: colors.onMain },
})
