/*
 * Registers the section for strengths and weaknesses, in which a row has a day and three choices.
 * The choices follow one naming pattern, so two small helpers build the field definitions and the
 * lists for the app from the same entries.
 */
import { defineSection, type Entry, listOf } from '../section'

/**
 * The older sample row still uses 'former', so that entry has to stay although it is marked as
 * past.
 */
const types: Entry[] = [
  { key: 'skill', name: ['专业能力', 'Skills'] },
  { key: 'manner', name: ['工作方式', 'Way of working'] },
  { key: 'former', name: ['奖学金', 'Scholarships'], isPast: true },
]
const strengths: Entry[] = [
  { key: 'careful', name: ['细致', 'Careful'] },
  { key: 'quick', name: ['学习快', 'Learns quickly'] },
  { key: 'talks', name: ['善于沟通', 'Speaks well'] },
]
const weaknesses: Entry[] = [
  { key: 'late', name: ['常工作到很晚', 'Often works too late'] },
  { key: 'english', name: ['英语口语', 'Spoken English'] },
]

/**
 * For 'weakness' this gives the direct name strength_weakness_key, the text name weakness_name and
 * the direct text name weakness.
 */
const choice = (name: string, entries: Entry[]) =>
  ({ name, direct: `strength_${name}_key`, body: name, choice: { entries, text: `${name}_name`, directText: name } })

/**
 * The key column matches the direct name that choice builds, but the text column keeps the prefix:
 * strength_weakness_name here, weakness_name there. The type of the language is borrowed from the
 * fourth parameter of listOf.
 */
const list = (name: string, entries: Entry[], lang: Parameters<typeof listOf>[3]) =>
  listOf(entries, `strength_${name}_key`, `strength_${name}_name`, lang)

defineSection({
  groupKey: 'expertise-shortcomings',
  name: ['特长与不足', 'Strengths and weaknesses'],
  paths: { direct: 'expertiseAndDisadvantages', change: 'expertDefect' },
  rowId: 'strength_id',
  fields: [
    { name: 'record_date', body: 'recordDate', isDay: true },
    choice('description', types),
    choice('strength', strengths),
    choice('weakness', weaknesses),
  ],
  choices: lang => ({
    strengthDescription: list('description', types, lang),
    strengthStrength: list('strength', strengths, lang),
    strengthWeakness: list('weakness', weaknesses, lang),
  }),
  samples: () => [
    { record_date: '2025-12-15', description: 'skill', strength: 'quick', weakness: 'english' },
    { record_date: '2024-12-16', description: 'former', strength: 'careful', weakness: '' },
  ],
  texts: {
    'personal-info_longweakNochange': ['特长与不足没有变化', 'Nothing has changed in your strengths and weaknesses.'],
    'personal-info_date': ['记录日期', 'Date'],
    'personal-info_advantage': ['特长', 'Strength'],
    'personal-info_disadvantage': ['不足', 'Weakness'],
    'personal-info_type_empty': ['请选择类型', 'Please choose a type.'],
  },
})
