/*
 * Answers the calls of the course pages: the tree of categories, the list of courses in one of
 * them, and the mark that a user has read a course. An id from the tree goes into the list as
 * appId, and a trainCourseUuid from the list goes into the mark. The attachment of a video is the
 * uuid that the player route takes. The marks are held in memory, so they end with the process.
 */
import { type Employee, nameOf } from '../company/people'
import { fileByUuid } from '../files/store'
import { defineFeature, flag, ok, pageOf, refuse } from '../kit/feature'
import { inLang, type Lang } from '../language'
import { below, type Category, type Course, courses } from './courses'
import { coverOf, FILES } from './files'
import { playback } from './video'

/** Who has read what, as "user course". */
const read = new Set<string>()

/**
 * Neither id contains a space, so two different pairs cannot give the same mark; an example is "u1
 * course-3".
 */
const markOf = (user: Employee, course: Course) => `${user.userId} ${course.id}`

const inCategory = (id: string) => courses.filter(({ categoryId }) => categoryId === id)

/**
 * Descends only where isSentWhole is set: "start" arrives with start-company, start-company-people
 * and start-tools inside. Elsewhere the children field is left out altogether, and the next level
 * takes another call with the category's id.
 */
const toNode = (category: Category, lang: Lang): object => ({
  id: category.id,
  pid: category.parentId,
  ...category.isUnlabelled ? { typeValue: inLang(category.name, lang) } : { label: inLang(category.name, lang) },
  courseNum: inCategory(category.id).length,
  appId: category.id,
  ...category.isSentWhole && { children: below(category.id).map(child => toNode(child, lang)) },
})

/**
 * The field uuid holds the contributor's photo, not the course, which goes by trainCourseUuid. The
 * cover's number is read from the end of the id, 6 for course-6.
 */
const toRow = (course: Course, user: Employee, lang: Lang) => ({
  trainCourseUuid: course.id,
  trainCourseName: inLang(course.name, lang),
  acknowledged: flag(read.has(markOf(user, course))),
  coverImg: coverOf(course.kind, Number(course.id.split('-')[1])),
  uuid: course.contributor.photo,
  contributorName: nameOf(course.contributor, lang),
  effectiveDate: course.from,
  version: course.version,
  attachment: FILES[course.kind],
  attachmentType: course.kind,
})

defineFeature({
  texts: {
    'trainingCourseware_training-Courseware': ['培训课件', 'Courses'],
    'trainingCourseware_catalogue': ['目录', 'Categories'],
    'trainingCourseware_Unread': ['未读', 'Unread'],
    'trainingCourseware_read': ['已读', 'Read'],
    'trainingCourseware_version': ['版', ' '],
    'trainingCourseware_confirmWatched': ['我已看完视频', 'I have watched it'],
    'trainingCourseware_check-required': ['请先勾选"我已看完视频"', 'Please tick that you have watched it.'],
    'trainingCourseware_confirmDownLoad': ['下载并打开这份课件？', 'Download and open this file?'],
    'trainingCourseware_not-found': ['没有找到这份课件', 'There is no such course.'],
    'confirm_success': ['已确认', 'Confirmed'],
  },

  routes: {
    'GET /biz/bizTrainCourse/getMyListTree': ({ query, lang }) => ok(below(query.id ?? '').map(category => toNode(category, lang))),

    'GET /biz/bizTrainCourse/employeeAffirm': ({ query, user, lang }) => {
      const sought = (query.appSearch ?? '').trim().toLowerCase()
      // Values in a query are strings, so "0" counts as given and asks for the unread; without the
      // parameter both sorts come. Filtering happens before paging, so that a page is filled with
      // matches.
      const rows = inCategory(query.appId)
        .map(course => toRow(course, user, lang))
        .filter(({ acknowledged }) => !query.acknowledged || acknowledged === Number(query.acknowledged))
        .filter(({ trainCourseName, contributorName }) => `${trainCourseName} ${contributorName}`.toLowerCase().includes(sought))
      return pageOf(rows, query.page, query.pageSize)
    },

    'POST /biz/bizTrainCourse/affirm': ({ user, body }) => {
      const course = courses.find(({ id }) => id === body.trainCourseUuid)
      if (!course)
        return refuse('trainingCourseware_not-found')
      // Confirming twice changes nothing, since a set holds each mark once.
      read.add(markOf(user, course))
      return ok()
    },
  },

  openRoutes: {
    // A player sends no token with its address, and gets nothing but videos.
    'GET /filemanage/filemanage/playMp4': ({ query, context }) => {
      const file = fileByUuid(query.uuid)
      // An unknown uuid leaves file undefined and ends in the same 404 as a file of another type.
      return file?.type.startsWith('video/') ? playback(file, context.req.header('Range')) : context.body(null, 404)
    },
  },
})
