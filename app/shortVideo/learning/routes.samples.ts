import { BUYER, PICTURE, VIDEO } from '../../../e2e/routes/demoRecords'
import type { Samples } from '../../../e2e/routes/samples'
import type { learningRoutes } from './routes'

export default {
  user: BUYER,
  mode: 'SHOPPING',
  routes: {
    LearningMoreMaterials: { params: { data: [{ id: 1, name: '开店入门', icon: PICTURE }] } },
    MineLearningWordPlayerPage: { params: { source: { uri: VIDEO }, titleStr: '选品实操演示' } },
  },
} satisfies Samples<typeof learningRoutes>
