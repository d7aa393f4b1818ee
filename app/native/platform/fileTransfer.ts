import {FileSystemSessionType, uploadAsync} from 'expo-file-system/legacy';

/** The answer to a transfer. A refused one resolves too: look at the status. */
type TransferAnswer = {respInfo: {status: number}};

/** Sends a file's bytes to an address, with its type as the only header. */
export async function putFile(url: string, file: string, type: string): Promise<TransferAnswer> {
  const {status} = await uploadAsync(url, file.startsWith('/') ? `file://${file}` : file, {
    httpMethod: 'PUT',
    // In iOS's background session an upload without a connection never ends.
    sessionType: FileSystemSessionType.FOREGROUND,
    headers: {'Content-Type': type},
  });
  return {respInfo: {status}};
}
