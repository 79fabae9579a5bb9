/**
 * Files with a version in their names stay in the browser's cache for a year, also one that came as its first half or as
 * an error page. So whatever was of no use is asked for past the cache the next time.
 */
const useless = new Set<string>();

/** The copy that came from this address can't be read, or none came. */
export const distrust = (address: string) => void useless.add(address);

/** Like `fetch` with the address that `distrust` is told, and `read` of the reply. Its failures need not be told. */
export async function fetchFresh<T>(
  address: string,
  request: Request | string,
  options: RequestInit,
  read: (reply: Response) => Promise<T>,
): Promise<T> {
  const isFirst = !useless.has(address);
  try {
    const reply = await fetch(request, isFirst ? options : { ...options, cache: 'reload' });
    if (!reply.ok) throw new Error(`status ${reply.status} for ${address}`);
    const content = await read(reply);
    useless.delete(address);
    return content;
  } catch (error) {
    distrust(address);
    throw error;
  }
}

/** Before a script element asks for the same address again. Scripts of other hosts can't be read, only fetched. */
export async function refresh(address: string): Promise<void> {
  if (!useless.delete(address)) return;
  await fetch(address, { cache: 'reload', mode: 'no-cors' })
    .then((reply) => reply.arrayBuffer())
    .catch(() => {});
}
