/** Loads a file once for all who ask. One that failed is loaded again when it is next asked for. */
export function loadOnce<T>(files: Map<string, Promise<T>>, name: string, load: () => Promise<T>) {
  const known = files.get(name)
  if (known) return known
  const loading = load()
  files.set(name, loading)
  begun.set(loading, Date.now())
  loading.catch(() => files.delete(name))
  return loading
}

const begun = new WeakMap<Promise<unknown>, number>()
/** Milliseconds after which a request counts as made by somebody else: who joined it sooner has waited for nearly all its time. */
const EARLIER = 3000

/** The same for what comes over the network: if an earlier request fails, who has joined it gets one of his own. */
export function fetchOnce<T>(files: Map<string, Promise<T>>, name: string, load: () => Promise<T>) {
  const known = files.get(name)
  const loading = loadOnce(files, name, load)
  const isEarlier = loading === known && Date.now() - begun.get(loading)! > EARLIER
  return isEarlier ? loading.catch(() => loadOnce(files, name, load)) : loading
}
