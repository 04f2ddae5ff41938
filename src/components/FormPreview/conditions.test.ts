import { reactive, watchEffect } from 'vue'
import { expect, it } from 'vitest'
import { readCondition } from './conditions'

const surroundings = {
  values: { price: '9000', count: 0, note: '', isOn: true, nothing: null, who: { name: 'Lin' }, 单价: 3 },
  workFlow: { taskDefKey: 'leader' },
}

it.each([
  ['${price} > 5000', true],
  ['${price} > "80000"', true], // two texts
  ['${workflow.taskDefKey} == \'leader\'', true],
  ['${who.name} === "Lin" && !(${count} || ${note})', true],
  ['${count} == ${note}', true],
  ['${count} === ${note}', false],
  ['${nothing} == ${missing}', true],
  ['${nothing} == 0', false],
  ['${missing} >= 0', false],
  ['${isOn} == 1', true],
  ['${单价} * 2 + 1 == 7 && 1 + 2 + "3" == "33"', true],
  ['7 - 2 - 1 == 4 && -2 * -3 == 6', true],
  ['1 < 2 == true', true],
  ['"a}b" == "ab"', true], // closing braces are dropped everywhere
  ['true || ${missing.name}', true],
  ['${count.length} == null', true],
  // No decision.
  ['${missing.name} == 1', undefined],
  ['${missing.name} == 1 || true', undefined],
  ['${note}', undefined],
  ['${price} && "yes"', undefined],
  ['${constructor} == null', true],
  ['${who.toString}', undefined],
  ['alert(1)', undefined],
  ['${price} > ', undefined],
  ['(${price} > 1', undefined],
  ['${isOn} ? true : false', undefined],
  ['', undefined],
  ['('.repeat(100_000), undefined],
])('%s is %s', (text, result) => {
  expect(readCondition(text)(surroundings)).toBe(result)
})

it('notices a field that is set for the first time', () => {
  const values: Record<string, unknown> = reactive({})
  const isHidden = readCondition('${price} > 5000')
  let result: unknown
  watchEffect(() => result = isHidden({ values, workFlow: {} }), { flush: 'sync' })
  expect(result).toBe(false)
  values.price = 6000
  expect(result).toBe(true)
})
