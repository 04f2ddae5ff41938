/*
 * Checks the two halves of the operations module: how server rules and task flags turn the default
 * buttons on and off, and which fields each request body carries. The button cases run through
 * `applyRules` and compare the names of what is left showing; the body cases build objects from
 * one shared task and form.
 */
import { describe, expect, it } from 'vitest'
import { applyRules, bodyOf, type Buttons, defaultButtons, type OperationRule, rebutBody } from './operations'
import type { WorkflowTask } from './task'

const buttons = defaultButtons(name => name)
/**
 * The names come in the order of `LABELS`, since replacing an existing key keeps its place; that
 * is why "Cancel" stands before "start" below.
 */
const shown = (result: Buttons) => Object.entries(result).filter(([, { show }]) => show).map(([name]) => name)
const rule = (operation: string, show = true): OperationRule => ({ operation, show })

describe('the buttons of a task', () => {
  it.each<[string, OperationRule[], WorkflowTask, string[]]>([
    ['nothing is known yet', [], {}, ['start', 'TemporaryStorage']],
    ['the rule switches on and off', [rule('agree'), rule('start', false), rule('TemporaryStorage', false)], {}, ['agree']],
    ['the later of two rules counts', [rule('agree'), rule('agree', false)], {}, ['start', 'TemporaryStorage']],
    ['unknown names change nothing', [rule('constructor'), rule('fly')], {}, ['start', 'TemporaryStorage']],
    ['a flag of 0 hides, in each of its forms', [rule('agree'), rule('reject'), rule('Cancel'), rule('Rebut')], { isApprove: 0, isReject: '0', isRecall: '', isRebut: false }, ['start', 'TemporaryStorage']],
    ['an absent flag hides nothing', [rule('Cancel')], { isApprove: 0 }, ['Cancel', 'start', 'TemporaryStorage']],
    ['a deleted application offers nothing', [rule('agree'), rule('start'), rule('TemporaryStorage')], { appStatus: 'delete' }, []],
    ['"delete" in the other field means nothing', [rule('agree')], { appstatus: 'delete' }, ['agree', 'start', 'TemporaryStorage']],
  ])('%s', (_, rules, task, expected) => {
    // All cases share `buttons`, which works because `applyRules` returns a new record and leaves
    // its input alone.
    expect(shown(applyRules(buttons, rules, task, true))).toEqual(expected)
  })

  it('leaves the draft out where a page wants none', () => {
    // The rule asks for the draft, but the last argument outweighs it.
    expect(shown(applyRules(buttons, [rule('TemporaryStorage')], {}, false))).toEqual(['start'])
  })
})

describe('what the bar sends', () => {
  const task: WorkflowTask = { appId: 'a', taskId: 't', processInstanceId: 'p', wfTaskApproveMode: 'm', wfTaskApplyMode: 'n', workflowSelfApplyRuleDto: { formKey: 'CAR' } }
  const form = { wfTaskComment: 'fine', bizTypeKey: 'CAR', bizData: { CAR: {} } }

  it('has the fields of each operation', () => {
    expect(bodyOf('agree', task, form)).toEqual({ processInstance: 'p', appId: 'a', wfTaskComment: 'fine', taskId: 't', wfTaskApproveMode: 'm', bizTypeKey: 'CAR', bizData: { CAR: {} } })
    expect(bodyOf('reject', task, form)).not.toHaveProperty('bizData')
    expect(bodyOf('resubmit', task, form)).toEqual({ ...form, wfTaskApplyMode: 'n' })
    // Here the id goes out as `processInstanceId`, while `agree` sends it as `processInstance`.
    expect(bodyOf('urging', task, form)).toEqual({ processInstanceId: 'p' })
  })

  it('sends an application back with the reason only where the approver was asked for one', () => {
    // Without `isCusRebut` the reason is ignored and the comment of the form goes out.
    expect(rebutBody(task, form, '', '')).toMatchObject({ taskDefKey: '', wfTaskComment: 'fine', templateId: 'CAR' })
    expect(rebutBody({ ...task, isCusRebut: '1' }, form, 'node', 'why')).toMatchObject({ taskDefKey: 'node', wfTaskComment: 'why' })
  })
})
