/*
 * Builds a small tree from rows in mixed order and compares it as nested titles.
 */
import { expect, it } from 'vitest'
import { type FlatNode, linkNodes, type Node, waysTo } from './tree'

const row = (path: string, parent: string, title: string): FlatNode => ({ key: path.split('/').pop()!, parent, path, title })

// The company itself is kept from the user.
const rows = [
  row('c/rd/app', 'rd', 'Mobile'),
  row('c/rd', 'c', 'Engineering'),
  row('c/sa', 'c', 'Sales'),
  row('c/rd/srv', 'rd', 'Platform'),
  row('x', 'x', 'Own parent'),
]

const outline = (nodes: Node[]): unknown[] => nodes.flatMap(({ title, children }) => children ? [title, outline(children)] : [title])

// "Engineering" and "Sales" name a parent that is not listed, and "x" names itself, so all three
// stand on top. Sorting by depth puts "x" first and keeps the given order among equals.
it('links a flat list, whatever its order', () => {
  expect(outline(linkNodes(rows))).toEqual(['Own parent', 'Engineering', ['Mobile', 'Platform'], 'Sales'])
})

it('finds the way to a node', () => {
  expect(waysTo(linkNodes(rows), ({ title }) => title.startsWith('P')).map(({ title }) => title)).toEqual(['Engineering', 'Platform'])
})
