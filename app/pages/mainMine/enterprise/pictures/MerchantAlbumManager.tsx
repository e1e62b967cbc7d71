import { StyleSheet, View } from 'react-native'
import { Press } from '../../../../component/buttons/Press'
import { FormPage } from '../../../../component/form/FormPage'
import { PlusIcon } from '../../../../component/icons'
import { MediaGridEditor } from '../../../../component/media/MediaGridEditor'
import { NetImage } from '../../../../component/media/NetImage'
import { ENTERPRISE_PICTURE_CHECKS } from '../../../../component/media/pictureLimits'
import { w1 } from '../../../../component/screenScale'
import { colors, radius } from '../../../../component/theme'
import { type AlbumKind, GROUP_SIZES, pictureGroupCalls } from '../../../../core/calls/pictureGroups'
import { service } from '../../../../core/service'
import { d } from '../../../../core/state'
import { AuditStandardLink } from '../../../../merchantCheckin/materials/AuditMark'
import { askBeforeLeaving } from '../../../../shell/askBeforeLeaving'
import { saveItem } from '../settings/saveItem'
import { BESIDE_GRID, PictureCard } from './PictureCard'
import { PictureGroups } from './PictureGroups'
import { PictureGroupsScreen, type PictureGroupsState } from './PictureGroupsScreen'
import { pickBackground } from './pickBackground'

const api = service(pictureGroupCalls)

const COVER_SIDE = w1(98)

interface Cover {
  bgImg?: string
}

/** The wall of pictures behind the enterprise's home page, and its cover. */
export default class MerchantAlbumManager extends PictureGroupsScreen<AlbumKind, Cover> {
  state: PictureGroupsState<AlbumKind> & Cover = {
    status: 'content',
    lists: { bg: [], env: [], other: [] },
    bgImg: d.merchantInfo?.bgUrl,
  }

  protected groups = new PictureGroups<AlbumKind>({
    kinds: ['bg', 'env', 'other'],
    list: api.bizUserMerchantAlbumList,
    add: api.bizUserMerchantAlbumAdd,
    edit: api.bizUserMerchantAlbumEdit,
  })

  private leave = askBeforeLeaving(this, {
    question: '此次编辑的照片未保存，是否保存？',
    isEdited: () => this.isEdited,
    save: this.save,
  })

  private changeCover = async () => {
    if (this.state.status === 'loading') return
    const bgImg = await pickBackground(
      960,
      () => this.setState({ status: 'loading' }),
      ENTERPRISE_PICTURE_CHECKS,
    )
    if (bgImg && (await saveItem('bgUrl', bgImg))) this.setState({ bgImg })
    this.setState({ status: 'content' })
  }

  renderContentView() {
    const { status, lists, bgImg } = this.state
    return (
      <FormPage
        title="照片墙"
        back={this.getBackView(this.leave)}
        right={this.getPressView('保存', this.save)}
        status={status}
      >
        <PictureCard title="主页背景墙" note="最多6张">
          <MediaGridEditor
            data={lists.bg}
            size={GROUP_SIZES.bg}
            off={BESIDE_GRID}
            imageWidth={1280}
            imageHeight={960}
            uploadPath="merchant/album"
            onSave={list => this.change('bg', list)}
          />
        </PictureCard>
        <PictureCard title="企业封面照片">
          <Press guard={2000} onPress={this.changeCover} accessibilityLabel="更换封面" style={styles.cover}>
            <PlusIcon width={w1(22)} height={w1(22)} stroke={colors.hint} />
            {Boolean(bgImg) && (
              <View style={StyleSheet.absoluteFill}>
                <NetImage source={{ uri: bgImg }} width={COVER_SIDE} height={COVER_SIDE} />
              </View>
            )}
          </Press>
        </PictureCard>
        <AuditStandardLink />
      </FormPage>
    )
  }
}

const styles = StyleSheet.create({
  cover: {
    width: COVER_SIDE,
    height: COVER_SIDE,
    alignItems: 'center',
    justifyContent: 'center',
    margin: 4,
    borderRadius: radius.control,
    overflow: 'hidden',
    backgroundColor: colors.sunken,
  },
})
