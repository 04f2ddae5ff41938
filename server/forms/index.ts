/*
 * Joins the designed forms into one feature with their texts, sample data and routes. Each design
 * is first defined as a process; the handlers then find it by the key that a call names. Most
 * routes come in groups from the neighbouring modules, spread into one table.
 */
import { defineFeature, ok } from '../kit/feature'
import { inLang } from '../language'
import { applicationsByResult, yearsOf } from '../workflow/lists'
import { processByKey } from '../workflow/process'
import { schemaOf, textsOf } from './design'
import { equipment } from './equipment'
import { gridList } from './grids'
import { popUpCalls } from './popUps'
import { defineDesign } from './process'
import { seedForms } from './seed'
import { tableCalls } from './tables'
import { teamEvent } from './teamEvent'
import { texts } from './texts'
import { formRule, operationCalls, valueCalls, withDesign } from './values'
import { visitor } from './visitor'

const designs = [equipment, teamEvent, visitor]
// Must run before the seed or a route does, as both look up processes by key and would find none.
designs.forEach(defineDesign)

// Texts merge from left to right, so with equal keys a design's text wins over the shared one.
defineFeature({
  texts: Object.assign({}, texts, ...designs.map(textsOf)),

  seed: seedForms,

  routes: {
    'GET /workflow/frmDesignWorkflowMb/getMbJson': withDesign((design, { lang }) => ok({
      formKey: design.key,
      formName: inLang(design.name, lang),
      formRemarks: inLang(design.remarks, lang),
      formFlag: 'D',
      mbFormJson: JSON.stringify(schemaOf(design, lang)),
    })),
    'GET /workflow/frmDesignWorkflowMb/getApplyYear': ({ user, query }) =>
      ok(yearsOf(applicationsByResult({ user, query }, processByKey(query.processDefinitionKey)))),
    'GET /workflow/frmDesignWorkflowRule/getFormRule': formRule,
    'POST /workflow/frmDesignEcho/queryGridList': gridList,
    ...valueCalls,
    ...tableCalls,
    ...popUpCalls,
    ...operationCalls,
  },
})
