import { defineConfig } from '@playwright/test'

const port = Number(process.env.E2E_PORT || 5199)

export default defineConfig({
  testDir: 'tests',
  // Limits end what hangs; they do not judge speed, and a busy machine is slow.
  timeout: 120_000,
  expect: { timeout: 15_000 },
  // The HR server keeps its state in memory, and the tests share it.
  workers: 4,
  fullyParallel: false,
  projects: [
    { name: 'app', testIgnore: 'speed.spec.ts' },
    // Times mean something only on a quiet machine: `npm run speed`.
    { name: 'speed', testMatch: 'speed.spec.ts' },
  ],
  reporter: [['list']],
  use: {
    baseURL: `http://localhost:${port}`,
    viewport: { width: 390, height: 844 },
    hasTouch: true,
    isMobile: true,
    locale: 'zh-CN',
    // A sheet that still slides on a busy machine takes a tap elsewhere than it was meant.
    contextOptions: { reducedMotion: 'reduce' },
    launchOptions: { executablePath: process.env.CHROMIUM || '/usr/bin/chromium' },
    screenshot: 'only-on-failure',
  },
  webServer: [
    {
      command: 'npx tsx server/start.ts',
      env: { PORT: String(port) },
      url: `http://localhost:${port}`,
      reuseExistingServer: false,
      timeout: 300_000,
    },
    // Shows the single pieces of `tests/host`, which the built app lacks.
    {
      command: 'npx vite build --mode pieces --logLevel warn && npx tsx server/start.ts',
      env: { PORT: String(port + 1), APP_FOLDER: 'node_modules/.pieces' },
      url: `http://localhost:${port + 1}/tests/host/index.html`,
      reuseExistingServer: false,
      timeout: 300_000,
    },
  ],
})
