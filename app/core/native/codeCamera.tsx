import { codeOf, KINDS } from './codeKinds'
import { PhoneCamera } from './phoneCamera'
import type { CodeCameraProps } from './types'

export function CodeCamera({ torch, onCode, onUnavailable }: CodeCameraProps) {
  return (
    <PhoneCamera
      facing="back"
      enableTorch={torch}
      barcodeScannerSettings={{ barcodeTypes: KINDS }}
      onBarcodeScanned={code => onCode(codeOf(code))}
      onMountError={onUnavailable}
    />
  )
}
