import { useEffect, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { Sample } from '../../component/gallery/Sample'
import { merchantCalls } from '../../core/calls/merchants'
import { service } from '../../core/service'
import type { NewsRecord } from '../../core/types/news'
import { NewsAttachmentItem, NewsItem } from './NewsItem'

const { bizUserMerchantNewPage } = service({ bizUserMerchantNewPage: merchantCalls.bizUserMerchantNewPage })

/** Every kind of feed item, for the gallery. */
export function NewsSamples() {
  const [posts, setPosts] = useState<NewsRecord[]>([])
  const [chosen, setChosen] = useState<string>()
  useEffect(() => {
    bizUserMerchantNewPage({ pageLimit: 200, includePlatform: true }).then(({ success, data }) => {
      if (success) setPosts(data.list)
    })
  }, [])
  const kinds = posts.filter(post => post === posts.find(({ action }) => action === post.action))
  const ordinary = posts.filter(({ action }) => !action)
  return (
    <>
      {kinds.map(post => (
        <Sample key={post.id} wide title={`NewsItem ${post.action}`}>
          <View style={styles.centre}>
            <NewsItem data={post} bShowBuyButton />
          </View>
        </Sample>
      ))}
      <Sample wide title="NewsItem bInClerkPage">
        <View style={styles.centre}>
          <NewsItem data={ordinary.at(-1)} bInClerkPage />
        </View>
      </Sample>
      <Sample wide title="NewsAttachmentItem">
        <View>
          {ordinary.slice(0, 2).map((post, place) => (
            <NewsAttachmentItem
              key={post.id}
              data={post}
              itemIndex={place}
              selectedIndex={chosen}
              selectedCallback={({ index }) => setChosen(index)}
            />
          ))}
        </View>
      </Sample>
    </>
  )
}

const styles = StyleSheet.create({ centre: { alignItems: 'center' } })
