/** Stands in for the analytics until they are there. */
export const statsCtl = { sendMsg: (_name: string, _data?: unknown) => {} }
