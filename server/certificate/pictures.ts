/*
 * Keeps the latest picture of each certificate in memory, under its application. Each request for
 * one composes the SVG text anew and compares it with the last, so only a real change is rendered.
 */
import { randomUUID } from 'node:crypto'
import { fileURLToPath } from 'node:url'
import { renderAsync } from '@resvg/resvg-js'
import type { Application } from '../workflow/process'
import { letterOf } from './letter'
import { drawPaper } from './paper'
import type { CertificateForm } from './process'

interface Picture {
  uuid: string
  paper: string
  /**
   * A promise, so that calls arriving during the rendering share it instead of starting another.
   */
  png: Promise<Uint8Array<ArrayBuffer>>
}

/** By application. */
const pictures = new Map<string, Picture>()

/**
 * System fonts are switched off below, so the picture looks the same on every machine and needs
 * this font for its Chinese text.
 */
const FONT = fileURLToPath(new URL('../fonts/NotoSansHans-Regular.otf', import.meta.resolve('@embedpdf/fonts-sc')))

async function render(paper: string): Promise<Uint8Array<ArrayBuffer>> {
  const picture = await renderAsync(paper, { font: { loadSystemFonts: false, fontFiles: [FONT] } })
  return new Uint8Array(picture.asPng())
}

/** The certificate as a picture, drawn when it is first asked for and again when it says something else. */
export function pictureOf(application: Application<CertificateForm>): Picture {
  const paper = drawPaper(letterOf(application))
  const last = pictures.get(application.appId)
  if (last?.paper === paper)
    return last
  const picture = { uuid: randomUUID(), paper, png: render(paper) }
  // Replaces the former picture, whose id is no longer found from now on.
  pictures.set(application.appId, picture)
  return picture
}

export const pictureByUuid = (uuid: string) => [...pictures.values()].find(picture => picture.uuid === uuid)
