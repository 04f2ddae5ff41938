import type { Component } from 'vue'
import { files } from '@/app/pageFiles'
import { routes } from '@/app/routes'

// The app with a few more pages: each shows one shared piece to the tests, as `#/pages/host/<name>`.
const hosts = import.meta.glob<{ default: Component }>('./*.vue')
for (const [path, load] of Object.entries(hosts)) {
  const name = path.slice(2, -4)
  routes[`/pages/host/${name}`] = { title: name }
  files[`../pages/host/${name}.vue`] = load
}

await import('@/app/main')
