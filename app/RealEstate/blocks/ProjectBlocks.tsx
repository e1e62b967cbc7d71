import { open } from '../../core/routing/open'
import type { EstateAttachment, HouseType } from '../../core/types/estate'
import { categoriesAround, openProjectMap } from '../realEstateUtils'
import { EstateCard, EstateSectionTitle } from './EstateSectionTitle'
import { HouseTypeItem } from './HouseTypeItem'
import { ProjectFacts } from './ProjectFacts'
import { SurroundingsMap } from './SurroundingsMap'

interface MapViewProps {
  data: EstateAttachment
  navRouter: () => void
  navProjectFullMap: () => void
}

/** A project in short, with the ways to its details and to its place on the map. */
export function ProjectMapView({ data, navRouter, navProjectFullMap }: MapViewProps) {
  return (
    <EstateCard>
      <EstateSectionTitle name="项目信息" subName="项目详情" onRouter={navRouter} />
      <ProjectFacts data={data} onAddress={navProjectFullMap} />
    </EstateCard>
  )
}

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
  const navProjectDetail = () => {
    onLeave()
    open('ProjectDetail', { orderRealEstateAttach: data })
  }
  const navProjectFullMap = () => {
    onLeave()
    openProjectMap(data)
  }
  return (
    <>
      <ProjectMapView data={data} navRouter={navProjectDetail} navProjectFullMap={navProjectFullMap} />
      {categories.length > 0 && (
        <SurroundingsMap
          title={title}
          tempSurrounding={categories}
          longitude={Number(data.lng) || 0}
          latitude={Number(data.lat) || 0}
        />
      )}
      {Boolean(data.estateUnitInfos?.length) && (
        <HouseTypeItem data={data.estateUnitInfos!} onRouter={onHouseType} />
      )}
    </>
  )
}
