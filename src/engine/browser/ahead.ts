export async function fetchFile(address: string, order?: RequestInit): Promise<Blob> {
  const answer = await fetch(address, order)
  if (!answer.ok) throw new Error(`${answer.status} ${address}`)
  return answer.blob()
}
