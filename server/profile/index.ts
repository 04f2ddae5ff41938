/*
 * Registers the calls with which signed-in people read their profile and change their photo, role,
 * language and two passwords. A photo takes two calls: the upload stores the picture and answers
 * with a uuid, which the second call puts on the employee. Switching role or language starts a new
 * session that carries the other of the two over. Refusals answer with text keys.
 */
import { fileByUuid, storeFile } from '../files/store'
import { defineFeature, ok, refuse } from '../kit/feature'
import { passwordOf, setPassword, startSession } from '../session/accounts'
import { rolesOf } from '../session/roles'
import { faultsOf, payPasswordOf, setPayPassword } from './passwords'
import { personInfo } from './person'
import { texts } from './texts'

const PICTURE = /^image\/(?:jpeg|png|gif|webp)$/
const DATA_URL = /^data:(image\/\w+);base64,(.+)$/

defineFeature({
  texts,

  routes: {
    'GET /biz/hrOrgPer/mbGetPersonInfo': ({ user, lang }) => ok(personInfo(user, lang)),

    'POST /filemanage/filemanage/imgBase64Upload': ({ body }) => {
      // Anything that is no base64 data URL leaves type empty, which the picture check then
      // refuses. An image/bmp URL parses, but is refused there too.
      const [, type = '', content = ''] = DATA_URL.exec(String(body.cipherText)) ?? []
      if (!PICTURE.test(type))
        return refuse('personal-info_not-a-picture')
      return ok({ uuid: storeFile(String(body.fileName), type, new Uint8Array(Buffer.from(content, 'base64'))).uuid })
    },

    'POST /biz/staffPhoto/madStaffPhoto': ({ user, body }) => {
      if (body.employeeNo !== user.employeeNo)
        return refuse('personal-info_not-your-photo')
      // The uuid comes from the request, so it may name no file, or one that is not a picture.
      const file = fileByUuid(body.staffPhotoUuid)
      if (!file || !PICTURE.test(file.type))
        return refuse('personal-info_not-a-picture')
      user.photo = file.uuid
      return ok()
    },

    'POST /biz/switch/mbSwitchRole': ({ user, lang, body }) =>
      rolesOf(user).some(role => role.roleId === body.roleId)
        ? ok(startSession(user, body.roleId, lang))
        : refuse('personal-info_unknown-choice'),

    'POST /biz/switch/mbSwitchLang': ({ user, roleId, body }) =>
      body.langId === 'zh' || body.langId === 'en'
        ? ok(startSession(user, roleId, body.langId))
        : refuse('personal-info_unknown-choice'),

    'POST /biz/switch/mbChangePassword': ({ user, body }) => {
      if (body.oldPassword !== passwordOf(user))
        return refuse('personal-info_wrong-password')
      const faults = faultsOf(body.newPassword)
      if (faults.length)
        return refuse(faults.join(';'))
      setPassword(user, body.newPassword)
      return ok()
    },

    'POST /biz/bizuser/mbModifyPayPassword': ({ user, body }) => {
      if (body.initialPayPass !== payPasswordOf(user))
        return refuse('personal-info_wrong-password')
      // Unlike the login password, any broken rule gives the same single message here.
      if (faultsOf(body.newPayPass).length)
        return refuse('personal-info_password_warn')
      setPayPassword(user, body.newPayPass)
      return ok()
    },
  },
})
