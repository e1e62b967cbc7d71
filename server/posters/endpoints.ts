import { posterCalls } from '../../app/core/calls/posters'
import { answers } from '../core/answers'
import { refuse } from '../core/refusal'
import { findEnterprise } from '../enterprises/enterprises'
import { orderPoster } from './store'
import { findTemplate, templateGroups, WIDTH } from './templates'

export const posterEndpoints = answers(posterCalls, {
  poster_template_list: ({ templateType = '' }, { origin }) => templateGroups(templateType, origin),

  poster_template_data(order, { world, visitor, origin, pages }) {
    const template = findTemplate(order.templateCode) ?? refuse('海报模板不存在', 'template.unknown')
    findEnterprise(world, order.merchantCode)
    return {
      url: origin + orderPoster(world, order, pages, visitor),
      background: { w: WIDTH, h: template.height },
    }
  },
})
