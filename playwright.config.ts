import { defineConfig } from '@playwright/test'

const port = Number(process.env.E2E_PORT || 5199)

export default defineConfig({
  testDir: 'tests',
  testMatch: '*.spec.ts',
  timeout: 30_000,
  // The HR server keeps its state in memory, and the tests share it.
  workers: 4,
  fullyParallel: false,
  reporter: [['list']],
  use: {
    baseURL: `http://localhost:${port}`,
    viewport: { width: 390, height: 844 },
    hasTouch: true,
    isMobile: true,
    locale: 'zh-CN',
    launchOptions: { executablePath: process.env.CHROMIUM || '/usr/bin/chromium' },
    screenshot: 'only-on-failure',
  },
  webServer: [
    {
      command: 'npx tsx server/start.ts',
      env: { PORT: String(port) },
      url: `http://localhost:${port}`,
      reuseExistingServer: false,
    },
    // Shows the single pieces of `tests/host`, which the built app lacks.
    {
      command: 'npx tsx server/start.ts --dev',
      env: { PORT: String(port + 1) },
      url: `http://localhost:${port + 1}`,
      reuseExistingServer: false,
    },
  ],
})
