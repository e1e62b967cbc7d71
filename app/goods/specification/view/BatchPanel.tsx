import { BottomPopup } from '../../../component/dialogs/BottomPopup'
import { BatchSpeInputArr } from '../../publish/form/numberInputs'
import type { Batch } from '../columns'
import type { EditorSetup } from '../editorSetup'
import { Sheet } from './Sheet'
import { SkuPicture } from './SkuPicture'

interface Props {
  visible: boolean
  setup: EditorSetup
  batch: Batch
  onChange: (change: Batch) => void
  onClose: () => void
  onConfirm: () => void
}

/** Figures and a picture for all SKUs at once. */
export function BatchPanel({ visible, setup, batch, onChange, onClose, onConfirm }: Props) {
  return (
    <BottomPopup visible={visible} onClose={onClose}>
      <Sheet title="批量设置" onClose={onClose} onConfirm={onConfirm}>
        {setup.pictureCaption && (
          <SkuPicture
            url={batch.url}
            caption={setup.pictureCaption}
            shrinks
            onChange={url => onChange({ url })}
          />
        )}
        {setup.columns
          .filter(({ isLocked }) => !isLocked)
          .map(({ field, label, placeholder, batchPlaceholder }) => (
            <BatchSpeInputArr
              key={field}
              label={label}
              placeholder={batchPlaceholder ?? placeholder}
              value={batch[field]}
              onChangeText={text => onChange({ [field]: text })}
            />
          ))}
      </Sheet>
    </BottomPopup>
  )
}
