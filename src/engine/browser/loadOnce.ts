/** Loads a file once for all who ask. One that failed is loaded again when it is next asked for. */
export function loadOnce<T>(files: Map<string, Promise<T>>, name: string, load: () => Promise<T>) {
  const known = files.get(name)
  if (known) return known
  const loading = load()
  files.set(name, loading)
  loading.catch(() => files.delete(name))
  return loading
}
