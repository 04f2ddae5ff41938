/*
 * Pins the geometry of cropping in numbers: a picture is fitted into a square frame of 375, gets
 * its first box, and that box is then moved and resized within fixed bounds.
 */
import { describe, expect, it } from 'vitest'
import { firstBox, fitPicture, moveBox, resizeBox } from './cropBox'

describe('the crop box', () => {
  // The wide picture has a ratio of 2, so it is 187.5 high and starts at 93.75, rounded up to 94.
  // For the upright one the margin is (375 - 100) / 2 = 137.5, rounded up to 138, which leaves 375
  // - 276 = 99.
  it.each([
    ['wide', { width: 2000, height: 1000 }, { x: 0, y: 94, width: 375, height: 187.5 }, { x: 1, y: 1, width: 373, height: 185.5 }],
    ['square', { width: 40, height: 40 }, { x: 0, y: 0, width: 375, height: 375 }, { x: 1, y: 1, width: 373, height: 373 }],
    ['upright', { width: 600, height: 1000 }, { x: 75, y: 0, width: 225, height: 375 }, { x: 0, y: 138, width: 225, height: 99 }],
  ])('starts on a %s picture', (_, picture, shown, box) => {
    expect(fitPicture(picture, 375)).toEqual(shown)
    expect(firstBox(shown)).toEqual(box)
  })

  const picture = { width: 300, height: 200 }
  const box = { x: 100, y: 50, width: 100, height: 100 }

  it('keeps its size and stays inside when moved', () => {
    expect(moveBox(box, -30, 20, picture)).toEqual({ x: 70, y: 70, width: 100, height: 100 })
    // x would be 600 and stops at 300 - 100 = 200; y would be -450 and stops at 0.
    expect(moveBox(box, 500, -500, picture)).toEqual({ x: 200, y: 0, width: 100, height: 100 })
  })

  // An edge dragged past its opposite gives a size of 0, not a negative one. "n" ignores the 90
  // sideways.
  it.each([
    ['w', -500, 0, { x: 0, y: 50, width: 200, height: 100 }],
    ['w', 500, 0, { x: 200, y: 50, width: 0, height: 100 }],
    ['e', -500, 0, { x: 100, y: 50, width: 0, height: 100 }],
    ['n', 90, 30, { x: 100, y: 80, width: 100, height: 70 }],
    ['s', 0, 500, { x: 100, y: 50, width: 100, height: 150 }],
    ['se', 20, -500, { x: 100, y: 50, width: 120, height: 0 }],
  ])('stops its edge %s at the picture and at the opposite edge', (edges, dx, dy, expected) => {
    expect(resizeBox(box, edges, dx, dy, picture)).toEqual(expected)
  })
})
