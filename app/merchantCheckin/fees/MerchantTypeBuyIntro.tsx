import { BigButton } from '../../component/buttons/BigButton'
import { Page, PageFoot } from '../../component/layout/Page'
import { AutoSizeImage } from '../../component/media/AutoSizeImage'
import { useScreen } from '../../core/hooks/useScreen'
import { openView } from '../../core/routing/open'
import { artworkOf } from '../parts/artwork'

/** Presents the smart card before it is bought. */
export default function MerchantTypeBuyIntro() {
  const { key } = useScreen()
  const foot = (
    <PageFoot>
      <BigButton
        label="立即购买"
        onPress={() => openView('MerchantTypeBuy', { merchantType: '365', go_back_key: key })}
      />
    </PageFoot>
  )
  return (
    <Page title="智能名片" back foot={foot}>
      <AutoSizeImage source={artworkOf('365', 'detail')} />
    </Page>
  )
}
