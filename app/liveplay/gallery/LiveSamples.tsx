import { Sample } from '../../component/gallery/Sample'
import { HOST } from '../../core/config'
import { toast } from '../../core/toast'
import { RelatedEnterprisePicker } from '../goods/RelatedEnterprisePicker'
import { LiveListStrip } from '../lists/LiveListStrip'

const STORES = ['一盏茶饮', '青禾鲜果'].map((name, role) => ({
  merchant: {
    code: name,
    name,
    headimg: '',
    bgUrls: [`${HOST}/pictures/goods/peach/${role}.png`],
    userId: '',
    tagCode: '',
    tagName: '',
  },
  clerk: { name: '何小满', role },
  eventNum: 1,
}))

export function LiveSamples() {
  return (
    <>
      <Sample title="LiveListStrip：所在企业正在直播时显示">
        <LiveListStrip />
      </Sample>
      <Sample title="RelatedEnterprisePicker">
        <RelatedEnterprisePicker
          type="singleShow"
          list={STORES}
          curSelectMerchant={STORES[0].merchant}
          onPressSelect={({ name }) => toast(name)}
        />
      </Sample>
    </>
  )
}
