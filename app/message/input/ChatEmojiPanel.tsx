import Backspace from 'lucide-react-native/icons/delete'
import { useState } from 'react'
import { ScrollView, StyleSheet, View } from 'react-native'
import { Press } from '../../component/buttons/Press'
import { PageDots } from '../../component/chat/PageDots'
import { cellWidth, w1 } from '../../component/screenScale'
import { AppText } from '../../component/text/AppText'
import { colors } from '../../component/theme'
import { screenSize } from '../../core/native/screenSize'

export const DELETE = 'delete'

const PAGES = [
  '😀 😬 😁 😂 😃 😄 😅 😆 😇 😉 🙃 🙂 😋 😌 😍 😘 😗 😙 😚 😜 😝 😊 🤕 😛',
  '🤑 🤓 😎 🤗 😏 😶 😐 😷 😑 😒 🙄 🤔 😳 😞 😟 😠 😡 😔 😕 🙁 ☹️ 😣 😖 😵',
  `😫 😩 😤 😮 😱 😨 😰 😯 😦 😧 😢 😥 😪 😓 😭 😵 😲 🤐 🤒 😴 😷 💤 ${DELETE}`,
].map(page => page.split(' '))

const WIDTH = screenSize().width - 10

/** `onPick` gets an emoji, or `DELETE`. */
export function ChatEmojiPanel({ onPick }: { onPick: (value: string) => void }) {
  const [index, setIndex] = useState(0)
  return (
    <View style={styles.panel}>
      <ScrollView
        horizontal
        pagingEnabled
        showsHorizontalScrollIndicator={false}
        scrollEventThrottle={16}
        onScroll={({ nativeEvent }) => setIndex(Math.round(nativeEvent.contentOffset.x / WIDTH))}
      >
        {PAGES.map(page => (
          <View key={page[0]} style={styles.page}>
            {page.map(value => (
              <Press
                key={value}
                guard={0}
                accessibilityLabel={value === DELETE ? '删除' : value}
                onPress={() => onPick(value)}
                style={styles.cell}
              >
                {value === DELETE ? (
                  <Backspace size={w1(24)} color={colors.muted} />
                ) : (
                  <AppText style={styles.emoji}>{value}</AppText>
                )}
              </Press>
            ))}
          </View>
        ))}
      </ScrollView>
      <PageDots count={PAGES.length} index={index} />
    </View>
  )
}

const styles = StyleSheet.create({
  panel: {
    height: w1(150),
    paddingHorizontal: 5,
    borderTopWidth: 1,
    borderColor: colors.line,
  },
  page: { width: WIDTH, flexDirection: 'row', flexWrap: 'wrap' },
  cell: { width: cellWidth(8), height: w1(43), alignItems: 'center', justifyContent: 'center' },
  emoji: { fontSize: 30, lineHeight: 38 },
})
