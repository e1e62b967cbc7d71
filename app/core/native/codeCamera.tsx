import { CameraView } from 'expo-camera'
import { StyleSheet } from 'react-native'
import { codeOf, KINDS } from './codeKinds'
import type { CodeCameraProps } from './types'

export function CodeCamera({ torch, onCode, onUnavailable }: CodeCameraProps) {
  return (
    <CameraView
      facing="back"
      enableTorch={torch}
      barcodeScannerSettings={{ barcodeTypes: KINDS }}
      onBarcodeScanned={code => onCode(codeOf(code))}
      onMountError={onUnavailable}
      style={StyleSheet.absoluteFill}
    />
  )
}
