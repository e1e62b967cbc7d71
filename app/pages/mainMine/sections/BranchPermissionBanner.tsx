import ShieldCheck from 'lucide-react-native/icons/shield-check'
import { colors } from '../../../component/theme'
import { Banner } from '../card/Banner'
import { section } from '../section'

const groundColors: [string, string] = ['#3D5AFE', '#7B8CFF']

/** Leads to the parts of the enterprise in view that the user manages for its owner. */
export const BranchPermissionBanner = section(
  ['user', 'userAuth', 'navigate'],
  function BranchPermissionBanner({ user, userAuth, navigate }) {
    const { code, name, headimg, permissions = [] } = userAuth
    if (!user?.merchantPermissions || !permissions.some(({ status }) => status > 0)) return null
    const options = { data: { code, name, headimg }, permissions }
    return (
      <Banner
        width={335}
        height={44}
        ground={groundColors}
        ink={colors.onMain}
        icon={ShieldCheck}
        title="该企业的分管权限"
        onPress={() => navigate({ key: 'PermissionMerchantManager', options })}
      />
    )
  },
)
