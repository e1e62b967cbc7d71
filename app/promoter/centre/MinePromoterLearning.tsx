import { Page } from '../../component/layout/Page'
import { useMount } from '../../core/hooks/lifetime'
import { useScreen } from '../../core/hooks/useScreen'
import { replaceAuto } from '../../core/routing/open'

/** Gives way to the learning garden, which shows promoters their documents. */
export default function MinePromoterLearning() {
  const { whenOnTop } = useScreen()
  useMount(() => whenOnTop(() => replaceAuto('MineLearningGarden')))
  return <Page back title="学习园地" />
}
