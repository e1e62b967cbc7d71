import ImagePlus from 'lucide-react-native/icons/image-plus'
import Video from 'lucide-react-native/icons/video'
import { FormPage } from '../../../component/form/FormPage'
import { w1 } from '../../../component/screenScale'
import { CLERK_TYPE, isAuthority, isLocked, lookOf } from '../../../core/cards/templates'
import { useAnswer } from '../../../core/hooks/useAnswer'
import { useUser } from '../../../core/hooks/useData'
import { useScreen } from '../../../core/hooks/useScreen'
import { openView } from '../../../core/routing/open'
import { toast } from '../../../core/toast'
import { cardService } from '../cardApi'
import { isOwnEnterprise } from '../cardDetailHelpers'
import type { EditorParams } from '../params'
import type { CardStyle } from './cardForm'
import { readCatalogue } from './catalogue'
import { Box, TemplateTile, UploadTile } from './TemplateTiles'

/** The owner chooses his card's style and template, and comes back from the editor to choose another one. */
export default function SelectCardTemplate({
  data = {},
  sentiment,
}: Pick<EditorParams, 'data' | 'sentiment'>) {
  const { key } = useScreen()
  const user = useUser()
  const { styleType, styleId, imgUrl } = data
  // The refusal in the editor may have led him to an upgrade.
  const merchantType = isOwnEnterprise(data) ? user?.merchantType : data.merchantType
  const styles = useAnswer(cardService.getstyleall)
  const { happyArray, selectHappyArray, selectDefaultArray } = readCatalogue(styles.data ?? null)

  const edit = (
    currentStyleTemplate: CardStyle,
    template?: Pick<EditorParams, 'selectedBgId' | 'currentBgs'>,
  ) => openView('MerchantClertEdit', { data, sentiment, currentStyleTemplate, go_back_key: key, ...template })

  /** A locked template may be tried where saving it names the tier that it needs. */
  const chooseBusiness = (id: string) => {
    const tier = isAuthority(id, merchantType)
    if (tier) toast(`该模板为${tier}专享，可以预览，无法保存`)
    else if (isLocked(id, merchantType)) return toast('所在企业无法使用该模板')
    edit('business', { selectedBgId: id, currentBgs: selectDefaultArray[id] })
  }

  return (
    <FormPage
      title="选择名片模板"
      back
      // "loading" shows the built-in templates under its spinner; "init" would hide them.
      status={styles.status === 'init' ? 'loading' : styles.status}
      onRetry={styles.reload}
    >
      <Box title="商务名片" note="点选后可修改姓名、电话等内容">
        {CLERK_TYPE.map(id => (
          <TemplateTile
            key={id}
            showsLabel
            label={lookOf(id).name}
            url={selectDefaultArray[id].clerkSkin}
            isChosen={styleType === 'business' && styleId === id}
            isLocked={isLocked(id, merchantType)}
            onPress={() => chooseBusiness(id)}
          />
        ))}
      </Box>
      <Box title="贺卡名片">
        {happyArray.map((url, place) => (
          <TemplateTile
            key={place}
            label={`贺卡${place + 1}`}
            url={selectHappyArray[place].bgskin}
            cover={url}
            width={w1(56)}
            height={w1(84)}
            isChosen={styleType === 'festival' && imgUrl === url}
            onPress={() => edit('festival', { currentBgs: selectHappyArray[place] })}
          />
        ))}
      </Box>
      <Box title="海报名片">
        <UploadTile label="请上传海报" Icon={ImagePlus} onPress={() => edit('placard')} />
      </Box>
      <Box title="视频名片" note="视频长度不能小于5秒或者大于5分钟">
        <UploadTile label="请上传视频" Icon={Video} onPress={() => edit('video')} />
      </Box>
    </FormPage>
  )
}
