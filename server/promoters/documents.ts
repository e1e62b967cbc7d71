import { APP_NAME } from '../../app/core/appConstants'
import { LEVELS, MIN_YEAR_COUNT } from './annualFees'

const [own, first, second] = LEVELS.map(({ percent }) => `${percent}%`)

const RATES = `# 年费收益
企业填写您的推广号入驻、续费或升级，您得到年费的${own}。
您邀请的推广员（一级）带来的年费，您得到${first}；他们邀请的推广员（二级）带来的年费，您得到${second}。
收益按实际支付的年费计算，不含增值服务，不足一分的部分舍去。`

const AGENTS = `一年内邀请${MIN_YEAR_COUNT}家企业入驻，即可申请成为个人代理。审核通过后为临时代理，此后一年内再邀请${MIN_YEAR_COUNT}家即为正式代理。`

const REWARDS = `# 奖励金
限时奖励金过期前，再邀请一家企业付费入驻即可获得；过期后不再发放。`

/** The pages that explain the promoter programme. */
export const promoterDocuments: Record<string, string> = {
  promoter: `推广说明
推广员把${APP_NAME}介绍给身边的企业，并从它们的年费中得到收益。
# 怎样邀请
在推广管理中把海报或小程序卡片发给企业，或请对方在入驻时把您的推广号填入“邀请码”。
${RATES}
${REWARDS}`,
  'promoter-income': `汀岚玩法
邀请企业，带好团队，每一笔年费都有您的一份。
${RATES}
# 举个例子
一家企业支付年费1000元：推广员得到${LEVELS[0].percent * 10}元，他的上级得到${LEVELS[1].percent * 10}元，再上一级得到${LEVELS[2].percent * 10}元。
${REWARDS}
# 查看收益
您自己的收益在推广管理的“收益提现”中查看。`,
  'promoter-guide': `成为个人代理
带一支自己的团队，把生意做得更大。
# 申请条件
${AGENTS}申请时请上传本人身份证的正反面照片。
# 升级以后
您在团队中显示为个人代理。年费收益的比例不变，与推广员相同。
${RATES}`,
  'agent-agreement': `个人代理协议
提交代理申请，即表示您同意本协议。
# 身份
${AGENTS}
${RATES}
# 义务
请如实介绍平台的服务和价格，不得代收费用，不得作出平台没有的承诺。违反约定的，平台可以取消您的身份；已获得的收益仍可提现。`,
  'promoter-amounts': `金额问题
# 可提现
已通过审核的推广收益。每次提现会取出全部可提现金额，最低5元。
# 未审核
企业已付款、正在审核的收益。
# 限时奖励金
还没有获得的奖励金。过期前再邀请一家企业付费入驻，它就会成为收益。
# 已提现
已到账和正在转账的收益。每笔提现收取1%加2元的手续费，另代扣3%的税费。
${RATES}`,
}
