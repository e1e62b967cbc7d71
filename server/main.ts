import { resolve } from 'node:path'
import { demoPeople } from './people'
import { startPlatform } from './platform'

const port = Number(process.env.PORT ?? 8600)
const client = process.env.METRO ? Number(process.env.METRO) : resolve('dist/web')
const release = process.env.NODE_ENV === 'production'

startPlatform({ port, pushPort: 9091, client, control: !release }).then(
  ({ address }) => {
    console.log(`\n汀岚云集  ${address}${release ? '' : `    短信收件箱  ${address}/inbox`}`)
    console.log('\n演示账号（密码 123456）')
    for (const { phone, nickname, about } of demoPeople)
      console.log(`  ${phone || '微信登录   '}  ${nickname}  ${about}`)
  },
  error => {
    const taken = error.code === 'EADDRINUSE'
    console.error(taken ? `Port ${port} is taken. Choose another: PORT=8700 npm start` : error)
    process.exit(1)
  },
)
