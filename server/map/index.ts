import { defineFeature } from '../kit/feature'
import { placesAround, tipsFor } from './places'
import { drawTile } from './tile'

/** Stands in for the map service, which has no sessions and answers in a shape of its own. */
defineFeature({
  texts: {
    'apply-pubrls_choose-location': ['选择地点', 'Choose a place'],
    'apply-pubrls_least-one-location': ['请至少选择一个地点', 'Please choose a place'],
  },
  openRoutes: {
    'GET /biz/map/tips': ({ query }) => Response.json({ tips: tipsFor(query.keywords ?? '') }),
    'GET /biz/map/around': ({ query }) => Response.json({ places: placesAround(query.location ?? '') }),
    'GET /biz/map/tile/:zoom/:column/:row': ({ context }) => {
      const [zoom, column, row] = ['zoom', 'column', 'row'].map(name => Number(context.req.param(name)))
      return new Response(drawTile(zoom, column, row), { headers: { 'Content-Type': 'image/svg+xml' } })
    },
  },
})
