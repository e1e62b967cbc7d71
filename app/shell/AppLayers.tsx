import { DialogHost } from '../component/dialogs/DialogHost'
import { LayerBoundary } from '../component/states/LayerBoundary'
import { closeDialog, dialogs } from '../core/dialog'
import { layers } from '../layers'
import { AppContainer } from './AppContainer'

/** All that works behind the screens, and the layers that lie over them. */
export function AppLayers() {
  return (
    <>
      <AppContainer />
      {layers.map((Layer, i) => (
        <LayerBoundary key={i} restart={() => {}}>
          <Layer />
        </LayerBoundary>
      ))}
      <LayerBoundary restart={() => closeDialog(dialogs()[0])}>
        <DialogHost />
      </LayerBoundary>
    </>
  )
}
