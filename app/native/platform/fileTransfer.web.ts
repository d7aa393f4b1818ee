/** The answer to a transfer. A refused one resolves too: look at the status. */
type TransferAnswer = {respInfo: {status: number}};

/** Sends a file's bytes to an address, with its type as the only header. */
export async function putFile(url: string, file: string, type: string): Promise<TransferAnswer> {
  const bytes = await (await fetch(file)).arrayBuffer();
  const {status} = await fetch(url, {method: 'PUT', headers: {'Content-Type': type}, body: bytes});
  return {respInfo: {status}};
}
