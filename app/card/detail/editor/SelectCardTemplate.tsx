import ImagePlus from 'lucide-react-native/icons/image-plus'
import Video from 'lucide-react-native/icons/video'
import { FormPage } from '../../../component/form/FormPage'
import { w1 } from '../../../component/screenScale'
import { CLERK_TYPE, isAuthority, isLocked, lookOf } from '../../../core/cards/templates'
import { BaseScreen } from '../../../shell/BaseScreen'
import { cardService } from '../cardApi'
import type { EditorParams } from '../params'
import type { CardStyle } from './cardForm'
import { type Catalogue, readCatalogue } from './catalogue'
import { Box, TemplateTile, UploadTile } from './TemplateTiles'

interface State extends Catalogue {
  status: 'loading' | 'content' | 'error'
}

/** The owner chooses his card's style and template; the editor then takes this screen's place. */
export default class SelectCardTemplate extends BaseScreen<Pick<EditorParams, 'data' | 'sentiment'>, State> {
  state: State = { ...readCatalogue(null), status: 'loading' }

  componentDidMount() {
    this.load()
  }

  private load = async () => {
    this.setState({ status: 'loading' })
    const answer = await this.latest(cardService.getstyleall())
    if (answer?.success) this.setState({ ...readCatalogue(answer.data), status: 'content' })
    else if (answer) this.setState({ status: 'error' })
  }

  private navCardEdit(
    currentStyleTemplate: CardStyle,
    template?: Pick<EditorParams, 'selectedBgId' | 'currentBgs'>,
  ) {
    const { data = {}, sentiment } = this.params
    this.changeView('MerchantClertEdit', { data, sentiment, currentStyleTemplate, ...template })
  }

  /** A locked template may be tried where saving it names the tier that it needs. */
  private defaultSelectBg(id: string) {
    const merchantType = this.params.data?.merchantType
    if (isLocked(id, merchantType) && !isAuthority(id, merchantType)) return
    this.navCardEdit('business', { selectedBgId: id, currentBgs: this.state.selectDefaultArray[id] })
  }

  renderContentView() {
    const { status, happyArray, selectHappyArray, selectDefaultArray } = this.state
    const { styleType, styleId, imgUrl, merchantType } = this.params.data ?? {}
    return (
      <FormPage title="选择名片模版" back={this.getBackView()} status={status} onRetry={this.load}>
        <Box title="商务名片">
          {CLERK_TYPE.map(id => (
            <TemplateTile
              key={id}
              showsLabel
              label={lookOf(id).name}
              url={selectDefaultArray[id].clerkSkin}
              isShow={styleType === 'business' && styleId === id}
              forbid={isLocked(id, merchantType)}
              onPress={() => this.defaultSelectBg(id)}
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
              isShow={styleType === 'festival' && imgUrl === url}
              onPress={() => this.navCardEdit('festival', { currentBgs: selectHappyArray[place] })}
            />
          ))}
        </Box>
        <Box title="海报名片">
          <UploadTile label="请上传海报" Icon={ImagePlus} onPress={() => this.navCardEdit('placard')} />
        </Box>
        <Box title="视频名片" note="视频长度不能小于5秒或者大于5分钟">
          <UploadTile label="请上传视频" Icon={Video} onPress={() => this.navCardEdit('video')} />
        </Box>
      </FormPage>
    )
  }
}
