/*
 * Builds the lint rules for the app and the HR server, turning the folder layout into limits on
 * imports. Two lists of folders, highest first, are expanded into one config block per folder,
 * which refuses imports from the folders above it. These blocks skip test files and stand last in
 * the exported list, because a later block wins where two set the same rule.
 */
import vue from 'eslint-plugin-vue'
import { defineConfig } from 'eslint/config'
import ts from 'typescript-eslint'

// Imports point downwards only, and one page folder never reaches into another.
const floors = ['app', 'pages', 'request', 'record', 'components', 'common', 'session', 'platform']

/**
 * `slice(1)` leaves out `app`, which has nothing above it, and shifts the index by one: `pages`
 * has index 0 and is refused `app`, `request` has index 1 and is refused `app` and `pages`.
 */
const downwards = floors.slice(1).map((floor, index) => ({
  files: [`src/${floor}/**/*.{ts,vue}`],
  ignores: ['**/*.test.ts'],
  rules: {
    'no-restricted-imports': ['error', {
      patterns: [
        { group: floors.slice(0, index + 1).map(above => `@/${above}/**`), message: `src/${floor} may only import from the floors below it.` },
        ...(floor === 'pages' ? [{ group: ['@/pages/**'], message: 'Import your own folder relatively; what two features need moves down a floor.' }] : []),
        { group: ['**/server/**'], message: 'The app shares no code with the HR server.' },
      ],
    }],
  },
}))

// The server's floors, below the features. These stand on each other's parts, but never on what another one serves.
const serverFloors = ['workflow', 'files', 'kit', 'company']

/**
 * Repeats the common patterns in each call, since a later block replaces the options of a rule and
 * does not add to them. The regex refuses `../card` and `../card/index`, but lets
 * `../card/process` and `../language` pass.
 */
const serverRule = (...patterns) => ({
  '@typescript-eslint/no-restricted-imports': ['error', {
    patterns: [
      { group: ['**/src/**'], allowTypeImports: true, message: 'The HR server shares nothing but types with the app.' },
      { regex: '^\\.\\./(?!language$)[^/]+(/index)?$', message: 'Import a part of the other feature, not its index.' },
      ...patterns,
    ],
  }],
})

/**
 * For `files` the lower floors are `kit` and `company`, so `../kit/time` passes and
 * `../workflow/engine` is refused.
 */
const server = [
  { files: ['server/*/*.ts'], ignores: ['**/*.test.ts'], rules: serverRule() },
  ...serverFloors.map((floor, index) => ({
    files: [`server/${floor}/**/*.ts`],
    ignores: ['**/*.test.ts'],
    rules: serverRule({
      regex: `^\\.\\./(?!(?:${serverFloors.slice(index + 1).join('|')})/|language$)`,
      message: `server/${floor} may only import from the floors below it.`,
    }),
  })),
]

export default defineConfig(
  { ignores: ['dist', 'node_modules', 'playwright-report', 'test-results'] },
  ts.configs.recommended,
  vue.configs['flat/recommended'],
  {
    languageOptions: { parserOptions: { parser: ts.parser } },
    rules: {
      'no-undef': 'off',
      'vue/multi-word-component-names': 'off',
      'vue/max-attributes-per-line': 'off',
      'vue/singleline-html-element-content-newline': 'off',
      'vue/html-self-closing': ['error', { html: { void: 'always', normal: 'always' } }],
      'vue/attributes-order': 'off',
      'vue/require-default-prop': 'off',
      'vue/no-v-html': 'error',
      'vue/block-order': ['error', { order: ['script', 'template', 'style'] }],
      '@typescript-eslint/no-explicit-any': 'warn',
    },
  },
  ...downwards,
  ...server,
)
