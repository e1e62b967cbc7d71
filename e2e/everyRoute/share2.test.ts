import { test } from 'node:test'
import { testsOfShare } from '../routes/browserTable'

for (const { title, skip, run } of testsOfShare(2)) test(title, { skip }, run)
