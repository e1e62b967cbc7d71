import { service } from '../../../core/service'
import { toast } from '../../../core/toast'
import type { SpecCatalogueEntry, SpecDimension } from '../../../core/types/sku'
import { deepCopy } from '../../../core/utils/json'
import { publishCalls } from '../../publish/calls'
import type { TypedSku } from '../../publish/rules/typedSku'
import { type SpecificationData, setSpecificationDetail } from '../matrix'
import { SkuEditor, type SkuEditorState } from '../SkuEditor'
import { DimensionBuilder, type LimitTest } from './DimensionBuilder'

const { specList } = service(publishCalls)

interface State extends SkuEditorState {
  specList: SpecCatalogueEntry[]
  specificationArr: SpecDimension[]
}

/** An editor in which the merchant builds the specifications, and so the SKUs. */
export abstract class FreeSkuEditor<P extends object> extends SkuEditor<
  P & { skuArrData?: SpecificationData | null },
  State
> {
  protected abstract limitTest: LimitTest
  protected canRename = true

  state: State = {
    ...this.initialState(this.params.skuArrData?.skuArr ?? []),
    specList: this.params.skuArrData?.specList ?? [],
    specificationArr: this.params.skuArrData?.specificationArr ?? [],
  }

  async componentDidMount() {
    const answer = await this.latest(specList())
    if (answer?.success) this.update({ specList: answer.data })
    else if (answer) toast('获取规格清单失败')
  }

  protected specificationData(skuArr: TypedSku[]): SpecificationData {
    const { specList, specificationArr } = this.state
    const selectSpecificationArr = specificationArr.map(({ index }) => index)
    return deepCopy({ specList, selectSpecificationArr, specificationArr, skuArr })
  }

  private changeDimensions = (specificationArr: SpecDimension[]) => {
    const figures = Object.fromEntries(this.setup.columns.map(({ field }) => [field, '']))
    const blank = { ...figures, price: '', stock: '', url: '' }
    const skuArr = setSpecificationDetail(specificationArr, this.state.skuArr, blank)
    this.update({ specificationArr, skuArr, failure: null })
  }

  protected renderDimensions() {
    return (
      <DimensionBuilder
        specList={this.state.specList}
        dimensions={this.state.specificationArr}
        limitTest={this.limitTest}
        canRename={this.canRename}
        onChange={this.changeDimensions}
      />
    )
  }
}
