import { Page } from '../../component/layout/Page'
import { useMount } from '../../core/hooks/lifetime'
import { useScreen } from '../../core/hooks/useScreen'
import { changeViewAuto } from '../../core/routing/open'

/** Replaces itself with the learning garden, which has the documents for promoters. */
export default function MinePromoterLearning() {
  const { whenOnTop } = useScreen()
  useMount(() => whenOnTop(() => changeViewAuto('MineLearningGarden')))
  return <Page back title="学习园地" />
}
