/*
 * Holds the wording of the referral pages as pairs, Chinese first and English second, under the
 * keys by which server and app refer to them.
 */
import type { Text } from '../language'

/**
 * Some keys are also answers of the server: a refused referral returns keys such as
 * "internalRecommendation_no-position" as its message, several of them joined by ";". Rename such
 * a key here and where it is sent together, since a Record with string keys lets the compiler
 * accept a misspelt one. Under "Stages", the last part of a key such as "no_start" is the same
 * word that a referral carries in recommendStatus.
 */
export const texts: Record<string, Text> = {
  'internalRecommendation_recommendationPosition': ['内部推荐', 'Referrals'],
  'internalRecommendation_search_placeholder': ['搜索职位或部门', 'Search positions or departments'],
  'internalRecommendation_recommend': ['推荐', 'Refer'],
  'department_': ['部门', 'Department'],
  'post-job_full-time': ['全职', 'Full-time'],
  'post-job_part-time': ['兼职', 'Part-time'],
  'post-job_internship': ['实习', 'Internship'],
  'post-job_campus': ['校招', 'Campus hire'],

  // Form
  'internalRecommendation_positionDesc': ['职位描述', 'About the position'],
  'internalRecommendation_beRecommendEmp': ['被推荐人姓名', 'Whom do you recommend?'],
  'internalRecommendation_beRecommendPhone': ['被推荐人电话', 'Phone number'],
  'internalRecommendation_recommendResume': ['简历', 'Résumé'],
  'internalRecommendation_internal-recommend': ['提交推荐', 'Send'],
  'internalRecommendation_beRecommendEmp-null': ['请填写被推荐人姓名', 'Please enter a name.'],
  'internalRecommendation_beRecommendPhone-null': ['请填写被推荐人电话', 'Please enter a phone number.'],
  'internalRecommendation_recommendResume-null': ['请上传简历', 'Please add the résumé.'],
  'internalRecommendation_no-position': ['职位信息未能加载或职位已关闭，推荐尚未提交', 'The position did not load or is closed. Nothing has been sent.'],
  'internalRecommendation_known-already': ['这位候选人已被推荐到该职位', 'Somebody has recommended this person for the position already.'],

  // Stages
  'internalRecommendation_recommend-record': ['我的推荐', 'My referrals'],
  'internalRecommendation_no_start': ['待处理', 'Not started'],
  'internalRecommendation_interview': ['面试中', 'Interviewing'],
  'internalRecommendation_offer': ['已发录用', 'Offer made'],
  'internalRecommendation_join': ['已入职', 'Joined'],
  'internalRecommendation_regular': ['已转正', 'Confirmed'],
  'internalRecommendation_withdrawn': ['已放弃', 'Withdrawn'],
}
