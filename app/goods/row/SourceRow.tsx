import type { ComponentProps } from 'react'
import { colors } from '../../component/theme'
import type { SourceRecord } from '../../core/types/source'
import { goodsCover } from '../../core/utils/goodsMedia'
import {
  type CommandProgress,
  changeSourceShelf,
  deleteSource,
  editSource,
  type SourceNoun,
} from '../sourceCommands'
import { GoodHeaderView } from './GoodHeaderView'
import { GoodInfoView } from './GoodInfoView'
import { GoodsRow } from './GoodsRow'
import type { MenuEntry, RowMenuState } from './RowMenu'
import { RowTag } from './RowTag'
import { factoryPrice, shelfWord, sourceStateText } from './rowFacts'

type Props = Omit<ComponentProps<typeof GoodsRow>, 'label' | 'head' | 'children'> & { data: SourceRecord }

/** An action that first closes its row's menu. */
export const closing = (menu: RowMenuState | undefined, action: () => void) => (): void => {
  menu?.close()
  action()
}

/** The menu entries that every managed source has. */
export const sourceMenuEntries = (
  data: SourceRecord,
  noun: SourceNoun,
  menu: RowMenuState | undefined,
  progress: CommandProgress,
): [edit: MenuEntry, shelve: MenuEntry, remove: MenuEntry] => [
  { label: `编辑${noun}`, onPress: closing(menu, () => editSource(data, noun)) },
  {
    label: `${shelfWord(data.status)}${noun}`,
    onPress: closing(menu, () => changeSourceShelf(data, noun, progress)),
  },
  { label: `删除${noun}`, isDanger: true, onPress: closing(menu, () => deleteSource(data, noun, progress)) },
]

/** A source in the lists of its own enterprise. */
export function SourceRow({ data, ...row }: Props) {
  return (
    <GoodsRow {...row} head={<GoodHeaderView product={data} estateNote="该类货源仅能在电脑后台编辑" />}>
      <GoodInfoView
        image={goodsCover(data.fileJson)}
        productStrStatus={data.draft ? '草稿' : sourceStateText(data.status)}
        title={data.name}
        description={data.description}
        priceLabel="出厂价"
        stringPrice={factoryPrice(data)}
        tags={
          <>
            {data.hidden === 1 && <RowTag text="私密" />}
            {data.sourceType === 'self_sell' ? (
              <RowTag text="自卖" color={colors.muted} />
            ) : (
              <RowTag text="可代理" color={colors.main} />
            )}
          </>
        }
      />
    </GoodsRow>
  )
}
