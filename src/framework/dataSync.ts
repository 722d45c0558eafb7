/** Keeps a copy of the framework's stored values, not of the player's progress, at the backend, for portals that forget them. */
import { cst } from './cst.ts'
import { fw } from './fw.ts'
import type { DataSync } from './gameControllers.ts'

const account = () => ({ app_name: cst.AppConst.BMS_APP_NAME, token: fw.bb.bms_token.value })

export class dataSyncCtrler implements DataSync {
  static readonly Instance = new dataSyncCtrler()
  /** The server's copy was deleted on purpose: it is not written again in this run. */
  isDeleted = false

  dataSyncLocal2Server() {
    if (this.isDeleted || !fw.bb.bms_token.value) return
    fw.net.httpPost('common/archive/save', { ...account(), archive: fw.lsd.toText() })
  }

  /** The server's values replace the stored ones. */
  dataSyncServer2Local(then?: () => void) {
    if (!fw.bb.bms_token.value) return
    fw.net.httpPost('common/archive/info', account(), answer => {
      const archive = answer?.data?.archive
      if (typeof archive === 'string') fw.lsd.takeText(archive)
      then?.()
    })
  }
}
