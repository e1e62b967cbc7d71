import { CarroSelect } from '../../publish/form/controls'
import { VirtualKindRow } from '../../publish/form/VirtualKindRow'
import ProductSourceNewPage from './ProductSourceNewPage'

/** Creates a source of virtual goods, or of a deposit. */
export default class ProductSourceNewVirtualPage extends ProductSourceNewPage {
  state = this.initialState('virtual')

  protected renderKind() {
    return (
      <>
        <VirtualKindRow {...this.section} />
        <CarroSelect
          name="地点"
          value={this.state.values.location.addr || '请选择地点！'}
          onPress={() => this.openView('LocationSelect', { selectEvent: 'locationSelect' })}
        />
      </>
    )
  }
}
