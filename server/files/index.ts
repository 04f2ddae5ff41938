import { defineFeature, ok, refuse } from '../kit/feature'
import './pictures'
import { fileByUuid } from './store'

export const files = defineFeature({
  texts: {
    'file_not-found': ['文件不存在', 'This file does not exist.'],
  },

  openRoutes: {
    // Pictures are shown by their address alone, so no token comes with it.
    'GET /filemanage/filemanage/preview': ({ query, context }) => {
      const file = fileByUuid(query.uuid)
      if (!file)
        return context.json(refuse('file_not-found'), 404)
      return context.body(file.bytes, 200, { 'Content-Type': file.type, 'Cache-Control': 'private, max-age=3600' })
    },

    // The newest version is the one that this server hands out itself.
    'GET /filemanage/filemanage/checkUpdate': () => ok({ update: false }),
  },
})
