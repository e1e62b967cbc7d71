/**
 * Builds the help texts on selling as one record, keyed by document name. Each play type is
 * described once and reused: all three joined in PLAY_TYPES for the two general pages, and singly
 * in pages generated from EXAMPLES. A key there is the ending of a page name, so `play-rebate` and
 * `play-rebate-virtual` differ only in the goods of their example.
 */
const EXAMPLES = { '': '一箱水果', '-virtual': '一节网课' }

const ORIGINAL = '商品按您填写的零售价出售，不支付任何佣金，并在公域展示给所有买家。'
const REBATE = '您为商品设定一笔佣金。任何人把商品分享出去，别人通过分享购买后，分享人得到这笔佣金。'
/**
 * Two commissions come off one sale, hence 100 − 10 − 5 = 85 in the example.
 */
const INREWARD = '商品由您的合伙人通过名片和直播销售。每卖出一件，共享合伙人和事业合伙人各得到您设定的佣金。'

const PLAY_TYPES = `玩法决定每卖出一件商品，谁可以得到佣金。发布后玩法不能更改。
# 原价商品
${ORIGINAL}
# 全民赚佣
${REBATE}
# 名片商城
${INREWARD}
# 收益
收益是零售价减去佣金和分享优惠后的金额，必须大于0。`

/** The pages that explain play types, for physical and for virtual goods, and the rules of publishing. */
export const publishingDocuments: Record<string, string> = {
  how_to_play: `产品玩法说明\n${PLAY_TYPES}`,
  'play-types': `玩法说明\n${PLAY_TYPES}`,
  ...Object.fromEntries(
    Object.entries(EXAMPLES).flatMap(([ending, goods]) => [
      [
        `play-original${ending}`,
        `原价商品\n${ORIGINAL}\n# 示例\n${goods}零售价100元，买家支付100元，您的收益是100元。`,
      ],
      [
        `play-rebate${ending}`,
        `全民赚佣\n${REBATE}\n# 示例\n${goods}零售价100元，佣金10元。分享人得到10元，您的收益是90元。`,
      ],
      [
        `play-inreward${ending}`,
        `名片商城\n${INREWARD}\n# 示例\n${goods}零售价100元，共享合伙人佣金10元，事业合伙人佣金5元，您的收益是85元。`,
      ],
    ]),
  ),
  'publishing-rules': `商品发布规范
# 一、标题和描述
请如实说明商品的名称、规格和用途，不要夸大功效，不要使用表情符。标题最多50个字。
# 二、图片和视频
轮播图最多6张，详情长图最多18张，宽和高都不能小于300像素。视频需要长于5秒、短于1分钟。请只使用您有权使用的图片。
# 三、价格和库存
所有价格不能超过99万元。参考价应当是真实的售价。库存应当与实际可以交付的数量一致。
# 四、交付和退款
物流商品请选择运费模板，不选择即全国包邮。到店商品请填写自动核销期限。定金商品的违约金不能超过零售价。
# 五、违规处理
禁止发布法律法规不允许销售的商品。违反本规范的商品会被下架，修改后需要审核才能重新上架。`,
}
