import { resolve } from 'node:path'
import { startPlatform } from './core/platform'
import { demoPeople } from './people/people'

const port = Number(process.env.PORT ?? 8600)
const client = process.env.METRO ? Number(process.env.METRO) : resolve(process.env.CLIENT ?? 'dist/web')
const release = process.env.NODE_ENV === 'production'
const openToNetwork = process.env.OPEN_TO_NETWORK === '1'

/** The ids of a buyer, an owner, his partner and a promoter. The README has the other accounts. */
const FIRST_ACCOUNTS = ['1001', '1002', '1005', '6001']

const WARNING = `
WARNING: the platform is open to the network. Everybody who reaches this machine can sign in to the demo
accounts, and through the stand-in for WeChat to every account that is bound to it. Enter no real data.`

const PORT_TROUBLES: Record<string, string> = {
  EADDRINUSE: 'is taken. Choose another',
  EACCES: 'is not for everybody. Choose another',
  ERR_SOCKET_BAD_PORT: 'does not exist. Choose another',
}

startPlatform({ port, pushPort: 9091, client, control: !release, openToNetwork }).then(
  ({ address }) => {
    console.log(`\n汀岚云集  ${address}${release ? '' : `    短信收件箱  ${address}/inbox`}`)
    console.log('\n演示账号（密码 123456）')
    for (const { phone, nickname, about } of demoPeople.filter(({ id }) => FIRST_ACCOUNTS.includes(id)))
      console.log(`  ${phone}  ${nickname}  ${about}`)
    console.log('  更多账号见 README.md')
    if (openToNetwork) console.warn(WARNING)
  },
  error => {
    const trouble = PORT_TROUBLES[error.code]
    console.error(trouble ? `Port ${process.env.PORT ?? port} ${trouble}: PORT=8700 npm start` : error)
    process.exit(1)
  },
)
