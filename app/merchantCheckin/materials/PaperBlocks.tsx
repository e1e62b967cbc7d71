import { View } from 'react-native'
import { BigButton } from '../../component/buttons/BigButton'
import { AgreementRow } from '../../component/form/rows'
import { colors } from '../../component/theme'
import { toast } from '../../core/toast'
import { CHECKIN_AGREEMENT } from '../parts/agreements'
import type { BlockProps } from './infoBlocks'
import type { Materials } from './materialRules'
import { AlbumUpload, CommitmentLetterCheck, MerchantDocsUpload } from './pictureBlocks'

interface Props extends BlockProps<Materials> {
  /** The label of the button. */
  label: string
  /** What is missing; "" when nothing is. Called again at the tap, because the address changes without a render. */
  problem: () => string
  onComplete: () => void
}

/** The pictures, the ticks and the button, which is grey while something is missing. */
export function PaperBlocks({ label, problem, onComplete, ...block }: Props) {
  const { record, values, onChange } = block
  const complete = () => {
    const missing = problem()
    if (missing) toast(missing)
    else onComplete()
  }
  return (
    <>
      <AlbumUpload {...block} />
      {record && <MerchantDocsUpload {...block} />}
      {values.nature === 0 && (
        <CommitmentLetterCheck
          checked={values.isCommitted}
          onPress={() => onChange({ isCommitted: !values.isCommitted })}
        />
      )}
      <View>
        <BigButton label={label} backgroundColor={problem() ? colors.hint : colors.main} onPress={complete} />
        <AgreementRow
          links={[CHECKIN_AGREEMENT]}
          checked={values.isAgreed}
          onPress={() => onChange({ isAgreed: !values.isAgreed })}
        />
      </View>
    </>
  )
}
