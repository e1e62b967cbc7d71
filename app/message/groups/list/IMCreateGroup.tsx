import { useState } from 'react'
import { Card, FormPage } from '../../../component/form/FormPage'
import { ListCell } from '../../../component/lists/ListCell'
import { w1 } from '../../../component/screenScale'
import { useMount } from '../../../core/hooks/lifetime'
import { type CreateEntry, loadFounder, NOTHING_TO_FOUND } from './createMenu'

/** Chooses the kind of group to create. */
export default function IMCreateGroup() {
  const [entries, setEntries] = useState<CreateEntry[]>()
  useMount(async () => setEntries((await loadFounder()).entries))

  const status = entries?.length ? 'content' : 'empty'
  return (
    <FormPage back title="增加群聊" status={entries ? status : 'init'} emptyText={NOTHING_TO_FOUND}>
      <Card>
        {entries?.map(({ title, note, onPress }) => (
          <ListCell
            key={title}
            title={title}
            description={note}
            padding={w1(16)}
            fontSize={16}
            onPress={onPress}
          />
        ))}
      </Card>
    </FormPage>
  )
}
