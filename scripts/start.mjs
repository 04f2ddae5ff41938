import { installPackages, run } from './setup.mjs'

const isDev = process.argv.includes('--dev')

installPackages()
if (!isDev)
  run('npx', ['vite', 'build', '--logLevel', 'warn'])
run('npx', ['tsx', 'server/start.ts', ...(isDev ? ['--dev'] : [])])
