import { existsSync, readdirSync } from 'node:fs'
import { join } from 'node:path'
import { features } from './kit/feature'

// Every folder with an index is a feature, which defines itself.
const folders = readdirSync(import.meta.dirname).filter(name => existsSync(join(import.meta.dirname, name, 'index.ts')))
for (const folder of folders.sort())
  await import(/* @vite-ignore */ `./${folder}/index.ts`)

// Only now does everybody hear of what the samples do.
for (const { seed } of features)
  seed?.()

export { features }
