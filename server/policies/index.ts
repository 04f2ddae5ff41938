/*
 * Serves the rules beside a request form and the list of policies, and records who has confirmed
 * one. Confirmations are kept in a set in memory, so they last as long as the process. The affirm
 * route adds a mark to it, and toRow looks up the same mark when the list is next asked for.
 */
import type { Employee } from '../company/people'
import { defineFeature, flag, ok, pageOf, refuse } from '../kit/feature'
import { inLang, type Lang } from '../language'
import { type Policy, policies as published, requestPolicies } from './policies'

/** Who has confirmed what, as "user policy". */
const confirmed = new Set<string>()

/**
 * Both writing and looking up go through here, so the two can't drift apart. User 7 and the third
 * policy give "7 policy-3".
 */
const markOf = (user: Employee, policy: Policy) => `${user.userId} ${policy.id}`

const toRow = (policy: Policy, user: Employee, lang: Lang) => ({
  hrPolicyId: policy.id,
  hrPolicyName: inLang(policy.name, lang),
  version: policy.version,
  acknowledged: flag(confirmed.has(markOf(user, policy))),
  confirmRequired: flag(policy.confirmRequired),
  attachment: inLang(policy.attachment, lang),
})

type Row = ReturnType<typeof toRow>

function sort(rows: Row[], orderName: string, orderDir: string): Row[] {
  // Other names, or none, keep the order of publication. The check also narrows orderName to two
  // text columns, which localeCompare needs.
  if (orderName !== 'hrPolicyName' && orderName !== 'version')
    return rows
  const sorted = rows.toSorted((a, b) => a[orderName].localeCompare(b[orderName], 'zh'))
  // Reversing in place is fine because toSorted made a copy. Rows that compare equal swap places
  // too.
  return orderDir === 'desc' ? sorted.reverse() : sorted
}

defineFeature({
  texts: {
    'mb-ot_policy': ['政策说明', 'Policy'],
    'policyConfirm_policy_confirmation': ['政策确认', 'Policies'],
    'policyConfirm_PolicyName': ['政策名称', 'Policy'],
    'policyConfirm_edition': ['版本', 'Version'],
    'policyConfirm_operation': ['操作', 'Open'],
    'policyConfirm_confirmed': ['已确认', 'Confirmed'],
    'policyConfirm_is_download_file': ['是否下载并查看该政策文件？需要确认的政策将同时记为已确认。', 'Download and open this policy? If it asks for your confirmation, this confirms it.'],
    'policyConfirm_failed_open': ['打开失败，请稍后再试', 'This file could not be opened. Please try again.'],
    'policyConfirm_not-found': ['政策不存在', 'This policy does not exist.'],
  },

  routes: {
    'GET /biz/prcExpAtt/findList': ({ query, lang }) => {
      const policy = requestPolicies[query.processType]
      // A kind of request without rules gets an empty list, not a refusal.
      return ok(policy ? [{ content: inLang(policy.content, lang), fileNames: policy.files.map(file => ({ uuid: inLang(file, lang) })) }] : [])
    },

    'GET /biz/hrPolicy/employeeAffirm': ({ user, lang, query }) =>
      pageOf(sort(published.map(policy => toRow(policy, user, lang)), query.orderName, query.orderDir), query.page, query.pageSize),

    'POST /biz/hrPolicy/affirm': ({ user, body }) => {
      const policy = published.find(({ id }) => id === body.hrPolicyId)
      if (!policy)
        return refuse('policyConfirm_not-found')
      // Confirming twice changes nothing, as a set keeps one copy.
      confirmed.add(markOf(user, policy))
      return ok()
    },
  },
})
