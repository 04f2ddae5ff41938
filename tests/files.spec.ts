/*
 * Tests the attachment fields in their different forms, the opening of files and the comment
 * thread, each piece mounted by `openPiece` on a page of its own. `sent` parses the JSON that page
 * prints, so what a form would submit can be compared with the file names on screen. The two may
 * differ on purpose: the form has to keep its ids even when names are late, refused or unknown.
 * Uploads are made from buffers in memory, and look-ups and downloads are held back or refused by
 * routes, mostly set before the action they affect.
 */
import { expect, type Locator, type Page, type Request, test } from '@playwright/test'
import { onTop, openPiece } from './app'

const piece = (page: Page, name: string) => page.locator(`[data-piece=${name}]`)
const names = (place: Locator) => place.locator('.texts > .ellipsis')

/** What the form on the page would send. */
const sent = async (page: Page) => JSON.parse(await page.locator('pre').innerText())

/**
 * The file chooser is awaited before the click that opens it. The function returns once the file
 * is handed over, not when it is uploaded, so callers wait for the name to appear before they read
 * the form.
 */
async function upload(page: Page, place: Locator, name: string, content: string, mimeType = 'application/octet-stream') {
  const chooser = page.waitForEvent('filechooser')
  await place.getByRole('button', { name: '点击上传附件' }).click()
  await (await chooser).setFiles({ name, mimeType, buffer: Buffer.from(content) })
}

/**
 * The button is sought inside `place`, but the confirmation on the whole page, since the dialog
 * does not belong to the attachment field.
 */
async function remove(page: Page, place: Locator, name: string) {
  await place.getByRole('button', { name: `删除 ${name}` }).click()
  await page.getByRole('dialog').getByRole('button', { name: '确定' }).click()
}

test.describe('attachments', () => {
  test('are looked up, added and removed, and the form always holds what is shown', async ({ page }) => {
    await openPiece(page, 'files')
    const plain = piece(page, 'plain')
    await expect(names(plain)).toHaveText(['差旅行程单 Itinerary.pdf', '现场照片 Photo.png'])

    // A name that looks like markup has to appear letter for letter. The 1536 bytes divided by
    // 1024 give the 1.50KB checked below.
    await upload(page, plain, '<i>注</i>.txt', 'x'.repeat(1536))
    await expect(names(plain)).toHaveText(['差旅行程单 Itinerary.pdf', '现场照片 Photo.png', '<i>注</i>.txt'])
    await expect(plain.locator('small').last()).toHaveText('1.50KB')
    const uuids = (await sent(page)).annex.split(',')
    // The third id is given by the server and cannot be known beforehand. What counts is that the
    // ids keep the order of the names on screen.
    expect(uuids).toEqual(['sample-itinerary', 'sample-photo', expect.any(String)])

    await remove(page, plain, '差旅行程单 Itinerary.pdf')
    await expect(names(plain)).toHaveCount(2)
    // `join` without an argument uses commas, the same format the form holds. Removing the first
    // file must leave the other two ids untouched and in order.
    expect((await sent(page)).annex).toBe(uuids.slice(1).join())

    // The button replaces the form's value from outside the component, which then has to show the
    // files of the new value.
    await page.getByText('reset').click()
    await expect(names(plain)).toHaveText(['现场照片 Photo.png'])

    await page.getByLabel('disabled').check()
    await expect(plain.getByRole('button', { name: '点击上传附件' })).toBeDisabled()
    await page.getByLabel('edit').uncheck()
    await expect(plain.getByRole('button')).toHaveCount(1)
  })

  test('a refused upload says why and adds nothing', async ({ page }) => {
    await openPiece(page, 'files')
    await upload(page, piece(page, 'plain'), 'empty.txt', '')
    await expect(page.getByText('文件内容为空，无法上传')).toBeVisible()
    // One megabyte over the limit of 20. Neither this file nor the empty one may leave a trace in
    // the form, which the last line checks.
    await upload(page, piece(page, 'plain'), 'film.mp4', 'x'.repeat(21 * 1024 * 1024))
    await expect(page.getByText('文件不能超过 20MB')).toBeVisible()
    expect((await sent(page)).annex).toBe('sample-itinerary,sample-photo')
  })

  test('stay in the form when their names cannot be looked up', async ({ page }) => {
    // HTTP status 200 with an error code in the body. With no names to show, the ids take their
    // place in the list, and adding a file must not drop them from the form.
    await page.route('**/getfilenames?*', route => route.fulfill({ json: { code: 500, message: 'server_error' } }))
    await openPiece(page, 'files')
    const plain = piece(page, 'plain')
    await expect(names(plain)).toHaveText(['sample-itinerary', 'sample-photo'])
    await upload(page, plain, 'plan.txt', 'plan')
    await expect(names(plain)).toHaveText(['sample-itinerary', 'sample-photo', 'plan.txt'])
    const { annex, remarked } = await sent(page)
    expect(annex).toMatch(/^sample-itinerary,sample-photo,.+/)
    expect(remarked[1]).toEqual({ attachment: 'sample-photo', remark: '门口 Entrance' })
  })

  test('a new file is in the form before anybody has looked up its name', async ({ page }) => {
    await openPiece(page, 'files')
    const plain = piece(page, 'plain')
    await expect(names(plain)).toHaveCount(2)
    // A handler that neither answers nor continues leaves the request open for good. It is set
    // after the first names have arrived, so it affects just the look-up that may follow the
    // upload.
    await page.route('**/getfilenames?*', () => {})
    await upload(page, plain, 'plan.txt', 'plan')
    await expect(names(plain).last()).toHaveText('plan.txt')
    expect((await sent(page)).annex).toMatch(/^sample-itinerary,sample-photo,.+/)
  })

  test('a late look-up does not bring back the files of an earlier form', async ({ page }) => {
    // Filled in by the route below with the `resolve` that lets the first look-up continue, so the
    // test decides when the old answer arrives.
    let answerLate = () => {}
    await page.route('**/getfilenames?uuid=sample-itinerary,sample-photo', async (route) => {
      await new Promise<void>(resolve => answerLate = resolve)
      await route.continue()
    })
    await openPiece(page, 'files')
    // The form is changed while the look-up for two files is still held. When its answer comes at
    // last, it speaks of a value the form no longer has and must be ignored.
    await page.getByText('reset').click()
    const late = page.waitForResponse('**/getfilenames?uuid=sample-itinerary,sample-photo')
    answerLate()
    await late
    await expect(names(piece(page, 'plain'))).toHaveText(['现场照片 Photo.png'])
    expect((await sent(page)).annex).toBe('sample-photo')
  })

  test('keep a remark each', async ({ page }) => {
    await openPiece(page, 'files')
    const place = piece(page, 'remarks')
    // The service has lost the first record's file; the record is the form's all the same.
    await expect(names(place)).toHaveText(['现场照片 Photo.png'])
    await upload(page, place, 'bill.pdf', 'x'.repeat(1024))
    await expect(names(place)).toHaveCount(2)
    await place.getByRole('textbox').last().fill('酒店')
    // Three records although two names are shown: the one whose file is unknown keeps its place at
    // the front. A remark must therefore be tied to its record and not to the position on screen,
    // or the text for the last file would land on the second.
    const [gone, photo, bill] = (await sent(page)).remarked
    expect(gone).toEqual({ attachment: 'gone', remark: '' })
    expect(photo).toMatchObject({ attachment: 'sample-photo', uuid: 'sample-photo', imgType: true, remark: '门口 Entrance' })
    // The id is made by the server, so `uuid` and `attachment` are compared with each other. This
    // proves that they are equal without knowing the value. Here 1024 bytes are written as 1KB,
    // without decimals.
    expect(bill).toEqual({ uuid: bill.attachment, attachment: bill.uuid, oldName: 'bill.pdf', fileSize: '1KB', imgType: false, remark: '酒店' })
  })

  test('keep a type each', async ({ page }) => {
    await openPiece(page, 'files')
    const place = piece(page, 'types')
    await upload(page, place, 'degree.pdf', 'degree')
    // A new file starts with the type at index 0, while the file that was there before keeps its
    // own at index 1.
    await expect(place.getByRole('button', { name: '附件类型' })).toHaveText([/体检报告/, /学历证书/])
    expect((await sent(page)).typed).toMatchObject([
      { uuid: 'sample-itinerary', index: 1, fieldName: 'medical', fieldKey: '体检报告' },
      { name: 'degree.pdf', index: 0, fieldName: 'diploma', fieldKey: '学历证书' },
    ])

    await place.getByRole('button', { name: '附件类型' }).last().click()
    await page.getByRole('button', { name: '其他证明' }).click()
    await page.getByRole('button', { name: '确定' }).click()
    // `sent` reads the page once and does not wait, so it is polled until the chosen type has
    // reached the form.
    await expect.poll(async () => (await sent(page)).typed[1]).toMatchObject({ index: 2, fieldName: 'other', fieldKey: '其他证明' })
  })

  test('of a record\'s row are replaced, opened where they are kept, and removed', async ({ page }) => {
    await openPiece(page, 'files')
    const row = piece(page, 'row')
    const download = page.waitForRequest('**/download?*')
    await row.getByRole('button', { name: 'contract.pdf' }).first().click()
    const request: Request = await download
    // The whole query is compared, including the empty `procType`, because a file belonging to a
    // record is found by its folder and kind as well as its id.
    expect(new URL(request.url()).search).toBe('?uuid=sample-itinerary&fileSrcDist=sysFilev6Path_contract&procType=&infoType=sub')
    // The token travels in a header, which a plain link could not send, so the file has to be
    // fetched by script.
    expect(request.headers().authorization).toMatch(/^Bearer ./)

    await upload(page, row, 'new.pdf', 'new')
    await expect(names(row)).toHaveText(['new.pdf'])
    await expect(piece(page, 'line')).toContainText('new.pdf')
    // `row` and `line` show the same record. Removing the file in one must empty the other and
    // clear both fields of the record.
    await remove(page, piece(page, 'line'), 'new.pdf')
    await expect(names(row)).toHaveCount(0)
    expect(await sent(page)).toMatchObject({ name: '', uuid: '' })
  })

  test('go with the reason for a change', async ({ page }) => {
    await openPiece(page, 'files')
    const form = piece(page, 'reason')
    await form.getByRole('textbox').fill('搬家')
    await upload(page, form, 'a.txt', 'a')
    await upload(page, form, 'b.txt', 'b')
    await remove(page, form, 'a.txt')
    await expect(names(form)).toHaveText(['b.txt'])
    await form.getByRole('button', { name: '保存' }).click()
    // Two files were added and one removed, so the text may hold a single id. The pattern forbids
    // commas, which would betray a leftover separator or the removed file.
    await expect.poll(async () => (await sent(page)).reason).toEqual({ remark: '搬家', attachment: expect.stringMatching(/^[^,]+$/) })
  })
})

test('a picture opens full screen, and a step back closes only the picture', async ({ page }) => {
  await openPiece(page, 'comments')
  // Moving from one page to another first gives the history a real step to go back to. If the
  // picture did not take that step for itself, the app would land on the comments page and the
  // last check would fail.
  await page.evaluate(() => location.hash = '/pages/host/files')
  await piece(page, 'plain').getByRole('button', { name: '现场照片' }).first().click()
  const picture = page.locator('.van-image-preview img')
  await expect(picture).toBeVisible()
  // `decode` resolves when the picture is ready to be drawn, and the width of 480 shows that real
  // image data arrived and not just an `img` element.
  expect(await picture.evaluate((image: HTMLImageElement) => image.decode().then(() => image.naturalWidth))).toBe(480)
  await page.goBack()
  await expect(picture).toBeHidden()
  await expect(onTop(page)).toHaveAttribute('data-page', '/pages/host/files')
})

test('a document opens beside the app, and what could run there is only saved', async ({ page }) => {
  await openPiece(page, 'files')
  const plain = piece(page, 'plain')
  const opened = page.waitForEvent('popup')
  await plain.getByRole('button', { name: '差旅行程单' }).first().click()
  expect((await opened).url()).toMatch(/^blob:/)
  await expect(page.getByText('已下载“差旅行程单 Itinerary.pdf”')).toBeVisible()

  // A `blob:` address belongs to the origin of the page that made it, so a script in an HTML file
  // opened that way would run as part of the app. This type is therefore expected as a download
  // and not as a popup.
  await upload(page, plain, 'page.html', '<script>alert(1)</script>', 'text/html')
  const saved = page.waitForEvent('download')
  await plain.getByRole('button', { name: 'page.html' }).first().click()
  expect((await saved).suggestedFilename()).toBe('page.html')

  // The same document was opened a moment ago and is asked for again, so the failure shows. A
  // count of one means the message is not doubled.
  await page.route('**/download?*', route => route.fulfill({ status: 404 }))
  await plain.getByRole('button', { name: '差旅行程单' }).first().click()
  await expect(page.getByText('打开失败')).toHaveCount(1)
})

test('an uploaded page runs no script under our address', async ({ page }) => {
  await openPiece(page, 'files')
  // The script would give the root element the id `ran`, which makes its running visible from
  // outside.
  const drawing = '<svg xmlns="http://www.w3.org/2000/svg"><script>document.documentElement.id = "ran"</script></svg>'
  await upload(page, piece(page, 'plain'), 'drawing.svg', drawing, 'image/svg+xml')
  // The third name has to be there first, because the id is read from position 2 of the list right
  // after.
  await expect(names(piece(page, 'plain'))).toHaveCount(3)
  const uuid = (await sent(page)).annex.split(',')[2]
  // Opened straight from the server on the app's own origin, without the app around it, so it is
  // the server's answer that has to keep the script from running.
  await page.goto(new URL(`/filemanage/filemanage/preview?uuid=${uuid}`, page.url()).href)
  // Waits until the drawing is there. Without it, the absence of `#ran` could merely mean that
  // nothing has loaded yet.
  await expect(page.locator('svg')).toBeAttached()
  await expect(page.locator('#ran')).toHaveCount(0)
})

test.describe('the comment thread', () => {
  const say = async (page: Page, text: string) => {
    await page.getByRole('textbox').fill(text)
    await page.getByRole('button', { name: '发送' }).click()
  }

  test('shows own messages on the right and reaches the others', async ({ page }) => {
    await openPiece(page, 'comments?appId=sample')
    await page.getByLabel('show').check()
    await expect(page.locator('.own')).toHaveCount(1)
    await expect(page.locator('li').first()).toContainText(/陈志远\s+\d{4}-\d\d-\d\d \d\d:\d\d\s*这几天/)
    await say(page, '<b>马上</b>补上')
    // The tags must be shown as typed. Had they been taken as markup, they would not be part of
    // the element's text.
    await expect(page.locator('.own').last()).toContainText('<b>马上</b>补上')
    await expect(page.getByRole('textbox')).toHaveValue('')

    // The same thread is opened as another user, for whom the message is not an own one. The `s`
    // flag lets the dot cross line breaks between the author and the text.
    await openPiece(page, 'comments?appId=sample', 'manager')
    await page.getByLabel('show').check()
    await expect(page.locator('li:not(.own)').last()).toContainText(/林晓雨.*<b>马上<\/b>补上/s)
  })

  test('keeps a refused message and says why', async ({ page }) => {
    await page.route('**/exchange/mbAdd', route => route.fulfill({ json: { code: 10000, message: 'exchange_unknown-thread' } }))
    await openPiece(page, 'comments?appId=sample')
    await page.getByLabel('show').check()
    await say(page, '在吗')
    await expect(page.getByRole('dialog')).toContainText('该沟通记录不存在')
    // The box is emptied after success alone, so a refused message can be sent again without
    // retyping.
    await expect(page.getByRole('textbox')).toHaveValue('在吗')
  })

  test('gets an id from its first writer when the server has none', async ({ page }) => {
    // An empty thread without an id of its own. The id in the next request can then only come from
    // the page: `u1` followed by exactly 13 digits.
    await page.route('**/exchange/mbFindList?*', route => route.fulfill({ json: { code: 200, data: { listValue: [], exchangeUuid: '' } } }))
    await openPiece(page, 'comments?appId=new')
    await page.getByLabel('show').check()
    const request = page.waitForRequest('**/exchange/mbAdd')
    await say(page, '你好')
    expect((await request).postDataJSON().exchangeUuid).toMatch(/^u1\d{13}$/)
  })
})
