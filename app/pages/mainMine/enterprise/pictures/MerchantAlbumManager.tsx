import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { BarButton } from '../../../../component/bars/BarButton'
import { Press } from '../../../../component/buttons/Press'
import { FormPage } from '../../../../component/form/FormPage'
import { PlusIcon } from '../../../../component/icons'
import { MediaGridEditor } from '../../../../component/media/MediaGridEditor'
import { NetImage } from '../../../../component/media/NetImage'
import { ENTERPRISE_PICTURE_CHECKS } from '../../../../component/media/pictureLimits'
import { w1 } from '../../../../component/screenScale'
import { colors, radius } from '../../../../component/theme'
import { type AlbumKind, GROUP_SIZES, pictureGroupCalls } from '../../../../core/calls/pictureGroups'
import { useAskBeforeLeaving } from '../../../../core/hooks/useAskBeforeLeaving'
import { service } from '../../../../core/service'
import { d } from '../../../../core/state'
import { AuditStandardLink } from '../../../../merchantCheckin/materials/AuditMark'
import { saveItem } from '../settings/saveItem'
import { BESIDE_GRID, PictureCard } from './PictureCard'
import type { GroupService } from './PictureGroups'
import { pickBackground } from './pickBackground'
import { usePictureGroups } from './usePictureGroups'

const api = service(pictureGroupCalls)

const COVER_SIDE = w1(95)

const GROUPS: GroupService<AlbumKind> = {
  kinds: ['bg', 'env', 'other'],
  list: api.bizUserMerchantAlbumList,
  add: api.bizUserMerchantAlbumAdd,
  edit: (id, type, fileUrls) => api.bizUserMerchantAlbumEdit({ id, type, fileUrls }),
}

/** The wall of pictures behind the enterprise's home page, and its cover. */
export default function MerchantAlbumManager() {
  const { status, load, lists, isEdited, change, save, showBusy } = usePictureGroups(GROUPS)
  const [bgImg, setBgImg] = useState(d.merchantInfo?.bgUrl)
  const leave = useAskBeforeLeaving({ isEdited, question: '此次编辑的照片未保存，是否保存？', save })

  const changeCover = async () => {
    if (status === 'loading') return
    const address = await pickBackground(960, () => showBusy(true), ENTERPRISE_PICTURE_CHECKS)
    if (address && (await saveItem('bgUrl', address))) setBgImg(address)
    showBusy(false)
  }

  return (
    <FormPage
      title="照片墙"
      back={leave}
      right={<BarButton onPress={save}>保存</BarButton>}
      status={status}
      onRetry={load}
    >
      <PictureCard title="主页背景墙" note="最多6张">
        <MediaGridEditor
          data={lists.bg}
          size={GROUP_SIZES.bg}
          off={BESIDE_GRID}
          imageWidth={1280}
          imageHeight={960}
          uploadPath="merchant/album"
          onSave={list => change('bg', list)}
        />
      </PictureCard>
      <PictureCard title="企业封面照片">
        <Press guard={2000} onPress={changeCover} accessibilityLabel="更换封面" style={styles.cover}>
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

const styles = StyleSheet.create({
  cover: {
    width: COVER_SIDE,
    height: COVER_SIDE,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: radius.control,
    overflow: 'hidden',
    backgroundColor: colors.sunken,
  },
})
