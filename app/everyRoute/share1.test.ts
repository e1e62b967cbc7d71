import { testShare } from '../../e2e/routes/androidTable'

testShare(1)
