/** Stands in for the framework until these modules are there. */
export const common = { sceneMgr: undefined as { showTipsUI(text: string): void } | undefined }
export const statsCtl = { sendMsg: (_name: string, _data?: unknown) => {} }
export const bmsCtl = { GetInstance: () => ({ getConditionByTagOutAudit: (_tag: string): boolean => false }) }
