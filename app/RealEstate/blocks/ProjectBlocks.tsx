import { openView } from '../../core/routing/open'
import type { EstateAttachment, HouseType } from '../../core/types/estate'
import { categoriesAround, openProjectMap } from '../realEstateUtils'
import { EstateCard, EstateSectionTitle } from './EstateSectionTitle'
import { HouseTypeItem } from './HouseTypeItem'
import { ProjectFacts } from './ProjectFacts'
import { SurroundingsMap } from './SurroundingsMap'

interface Props {
  data: EstateAttachment
  title: string
  onHouseType: (record: HouseType) => void
  /** Runs before another screen covers the page. */
  onLeave: () => void
}

/** The project, its surroundings and its house types; a block whose data is missing is left out. */
export function ProjectBlocks({ data, title, onHouseType, onLeave }: Props) {
  const categories = categoriesAround(data)
  const openDetails = () => {
    onLeave()
    openView('ProjectDetail', { orderRealEstateAttach: data })
  }
  const openMap = () => {
    onLeave()
    openProjectMap(data)
  }
  return (
    <>
      <EstateCard>
        <EstateSectionTitle title="项目信息" link="项目详情" onLink={openDetails} />
        <ProjectFacts data={data} onAddress={openMap} />
      </EstateCard>
      {categories.length > 0 && (
        <SurroundingsMap
          title={title}
          categories={categories}
          longitude={Number(data.lng) || 0}
          latitude={Number(data.lat) || 0}
        />
      )}
      {Boolean(data.estateUnitInfos?.length) && (
        <HouseTypeItem data={data.estateUnitInfos!} onPress={onHouseType} />
      )}
    </>
  )
}
