import { fileURLToPath } from 'node:url'
import { VantResolver } from '@vant/auto-import-resolver'
import vue from '@vitejs/plugin-vue'
import components from 'unplugin-vue-components/vite'
import { defineConfig } from 'vitest/config'
import app from './package.json' with { type: 'json' }

/**
 * The first screen is one file. What 30 pages or more share comes in three others, since a phone asks for few at a time:
 * the sign-in needs the widgets, simple pages the common parts too, and requests all of them.
 */
const SHARED_FILES = [
  { name: 'first', tags: ['$initial' as const], priority: 2 },
  { name: 'widgets', test: /node_modules/, minShareCount: 30, priority: 1 },
  { name: 'common', test: /src[\\/](common|components[\\/]([A-Z]|lists))/, minShareCount: 30, priority: 1 },
  { name: 'requests', minShareCount: 30 },
]

/**
 * `--mode pieces` builds the app with the pages of `tests/host`, which show single pieces to the tests.
 * `--mode trial` builds it for `npm start`, with a simulated phone. Both keep out of `dist`, which may reach real users.
 */
export default defineConfig(({ mode, command }) => ({
  plugins: [
    vue({ template: { compilerOptions: { isCustomElement: tag => tag.startsWith('cropper-') } } }),
    // Each page loads only the phone widgets that it shows: <van-…> needs no import.
    components({ dirs: [], resolvers: [VantResolver()], dts: mode === 'production' && 'src/vant.d.ts' }),
  ],
  resolve: { alias: { '@': fileURLToPath(new URL('./src', import.meta.url)) } },
  define: {
    __APP_VERSION__: JSON.stringify(app.version),
    __SIMULATED_PHONE__: process.env.SIMULATED_PHONE !== 'off' && (command === 'serve' || ['trial', 'pieces'].includes(mode)),
    // All components, the widgets' too, are written with `setup`.
    __VUE_OPTIONS_API__: false,
  },
  // Widgets are found page by page; bundling each newcomer would reload the open page.
  optimizeDeps: { exclude: ['vant'] },
  build: {
    target: 'es2022',
    reportCompressedSize: false,
    // The page of the pieces loads the app late, so that no part of it belongs to a first screen.
    rolldownOptions: mode === 'pieces' ? { input: 'tests/host/index.html' } : { output: { codeSplitting: { groups: SHARED_FILES } } },
    ...mode === 'trial' && { outDir: 'node_modules/.trial' },
    ...mode === 'pieces' && { outDir: 'node_modules/.pieces' },
  },
  test: {
    server: { deps: { inline: ['vant'] } },
    environment: 'happy-dom',
    testTimeout: 60_000,
    hookTimeout: 60_000,
    include: ['src/**/*.test.ts', 'server/**/*.test.ts'],
  },
}))
