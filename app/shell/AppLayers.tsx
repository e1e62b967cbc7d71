import { DialogHost } from '../component/dialogs/DialogHost'
import { layers } from '../layers'
import { AppContainer } from './AppContainer'

/** All that works behind the screens, and the layers that lie over them. */
export function AppLayers() {
  return (
    <>
      <AppContainer />
      {layers.map((Layer, i) => (
        <Layer key={i} />
      ))}
      <DialogHost />
    </>
  )
}
