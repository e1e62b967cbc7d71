import { useEffect, useRef, useState } from 'react'
import { View } from 'react-native'
import { HOST, OBJECTS } from '../../core/config'
import { openView } from '../../core/routing/open'
import { fileNameOf } from '../../core/utils/mediaAddress'
import { ListCell } from '../lists/ListCell'
import { AutoSizeImage } from '../media/AutoSizeImage'
import { LoopPager } from '../media/LoopPager'
import { MediaGridEditor } from '../media/MediaGridEditor'
import { MediaPickerGrid } from '../media/MediaPickerGrid'
import { MediaThumb } from '../media/MediaThumb'
import { MediaUploadGrid } from '../media/MediaUploadGrid'
import { NetImage } from '../media/NetImage'
import { type BufferingHandle, VideoBufferingIndicator } from '../media/VideoBufferingIndicator'
import { VideoTile, VideoTile2 } from '../media/VideoTile'
import { w1 } from '../screenScale'
import { AppText } from '../text/AppText'
import { colors, type } from '../theme'
import { FastThumbImage } from '../unused/FastThumbImage'
import { PlusBoxIcon } from '../unused/PlusBoxIcon'
import { VideoItem } from '../unused/VideoItem'
import { Sample } from './Sample'

const photo = (icons: string, variant = 0) => `${HOST}/pictures/goods/${icons}/${variant}.png`
const detail = `${HOST}/pictures/detail/peach.grapes/0.png`
const video = `${OBJECTS}/demo/fruit.mp4`
const old = `${OBJECTS}/demo/fruit.avi`
const set = [video, photo('peach'), photo('grapes', 1), photo('watermelon', 2)]
const place = { address: '杭州市 西湖区 文三路 90号', lng: '120.13', lat: 30.28 }

export function Pictures() {
  return (
    <>
      <Sample title="NetImage" row>
        <NetImage source={{ uri: photo('peach') }} width={w1(70)} height={w1(70)} borderRadius={8} />
        <NetImage source={{ uri: photo('running-shoe') }} width={w1(70)} height={w1(70)} borderRadius={36} />
        <NetImage source={{ uri: photo('watch') }} width={w1(70)} height={w1(70)} borderTopLeft={24} />
        <NetImage
          source={{ uri: `${HOST}/nowhere.png` }}
          width={w1(70)}
          height={w1(70)}
          borderRadius={8}
          onErrorDefault
        />
      </Sample>
      <Sample title="FastThumbImage" row>
        {[1, 2, 3].map(variant => (
          <FastThumbImage key={variant} source={photo('tangerine', variant)} width={w1(96)} />
        ))}
      </Sample>
      <Sample title="MediaThumb：点开图片或视频" row>
        {set.map((uri, index) => (
          <MediaThumb
            key={uri}
            source={{ uri }}
            width={w1(70)}
            height={w1(70)}
            borderRadius={6}
            list={set}
            index={index}
          />
        ))}
      </Sample>
      <Sample title="MediaUploadGrid">
        <MediaUploadGrid
          parentWidth={w1(319)}
          data={set.slice(1)}
          dataVideo={[video]}
          showImageAdd={false}
          showDelete={false}
        />
      </Sample>
      <Sample title="LoopPager">
        <LoopPager
          width={w1(319)}
          height={w1(160)}
          pages={set
            .slice(1)
            .map(uri => (
              <NetImage key={uri} source={{ uri }} width={w1(319)} height={w1(160)} borderRadius={8} />
            ))}
        />
      </Sample>
      <Sample title="AutoSizeImage：点开看大图">
        <AutoSizeImage source={detail} width={w1(319)} isMediaView />
      </Sample>
    </>
  )
}

export function Videos() {
  const spinner = useRef<BufferingHandle>(null)
  useEffect(() => spinner.current?.setBufferedTime(1), [])
  return (
    <>
      <Sample title="VideoItem：先封面，后视频；旧格式等平台转码" row>
        <VideoItem source={{ uri: video }} width={w1(98)} height={w1(178)} borderRadius={8} showPoster />
        <VideoItem
          source={{ uri: video }}
          width={w1(98)}
          height={w1(178)}
          borderRadius={8}
          paused={false}
          muted
          repeat
        />
        <VideoItem
          source={{ uri: old }}
          width={w1(98)}
          height={w1(178)}
          borderRadius={8}
          paused={false}
          muted
          repeat
        />
      </Sample>
      <Sample title="VideoBufferingIndicator">
        <View style={{ height: w1(80), borderRadius: 8, backgroundColor: colors.title }}>
          <VideoBufferingIndicator ref={spinner} />
        </View>
      </Sample>
      <Sample title="播放页">
        <ListCell
          title="AliyunPlayView"
          onPress={() => openView('AliyunPlayView', { url: video, downLoadVideo: true })}
        />
        <ListCell
          title="PlayVideoView"
          onPress={() =>
            openView('PlayVideoView', { source: { uri: video, titleStr: '果园采摘', gpsdata: place } })
          }
        />
        <ListCell
          title="无法播放"
          onPress={() =>
            openView('PlayVideoView', { source: { uri: `${OBJECTS}/nowhere.mp4`, titleStr: '' } })
          }
        />
      </Sample>
    </>
  )
}

export function Uploads() {
  const [list, setList] = useState(set.slice(0, 3))
  const [avatar, setAvatar] = useState<string | null>(null)
  const [licence, setLicence] = useState<string | null>(null)
  return (
    <>
      <Sample title="MediaGridEditor">
        <MediaGridEditor data={list} size={6} off={w1(56)} onSave={setList} />
        <AppText style={[type.note, { color: colors.muted }]} testID="form">
          {`表单：${list.map(fileNameOf).join('、')}`}
        </AppText>
      </Sample>
      <Sample title="MediaPickerGrid · VideoTile · VideoTile2 · PlusBoxIcon" row>
        <MediaPickerGrid
          source={{ uri: avatar }}
          textIntro="头像"
          imageWidth={1080}
          imageHeight={1080}
          uploadPath="merchant/enter"
          onSave={(_, address) => setAvatar(address)}
        />
        <VideoTile
          source={{ uri: licence }}
          mediaType="image"
          width={w1(180)}
          height={100}
          borderRadius={8}
          customUploadView={
            <View style={{ alignItems: 'center' }}>
              <PlusBoxIcon
                width={w1(180)}
                height={100}
                text="上传营业执照"
                stroke={colors.hint}
                borderRadius={8}
              />
            </View>
          }
          onSave={(_, address) => setLicence(address)}
        />
        <VideoTile2
          source={{ uri: licence }}
          mediaType="image"
          width={48}
          height={48}
          borderWidth={1}
          onSave={(_, address) => setLicence(address)}
        />
      </Sample>
    </>
  )
}
