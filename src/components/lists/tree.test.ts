/*
 * Checks the flattening of a small tree whose child lists are filled, empty, null or absent, first
 * fully open and then with one node closed.
 */
import { expect, it } from 'vitest'
import { allNodes, walkTree } from './tree'

interface Unit { id: string, children?: Unit[] | null }

const company: Unit[] = [
  { id: 'A', children: [{ id: 'B', children: [{ id: 'C', children: null }] }, { id: 'D', children: [] }] },
  { id: 'E' },
]

it('lists each node before those below it', () => {
  expect(allNodes(company).map(unit => unit.id)).toEqual(['A', 'B', 'C', 'D', 'E'])
})

it('leaves out what a closed node hides, open or not', () => {
  const isOpen = (unit: Unit) => unit.id !== 'B'
  expect(walkTree(company, isOpen).map(({ node, depth }) => node.id + depth)).toEqual(['A0', 'B1', 'D1', 'E0'])
  // B and D count as open here, yet the walk never gets below the closed A.
  expect(walkTree(company, unit => unit.id !== 'A').map(({ node }) => node.id)).toEqual(['A', 'E'])
})
