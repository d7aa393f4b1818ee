import {device} from './recorder';

export type PickedDocument = {
  uri: string;
  /** The copy that the app may keep reading. */
  fileCopyUri: string;
  name: string;
  type: string;
  size: number;
  /** The bytes as Base64, when asked for. */
  content: string;
};

const choose = (types: string[]) =>
  new Promise<File | null>(resolve => {
    const input = document.createElement('input');
    input.type = 'file';
    input.accept = types.includes('*/*') ? '' : types.join();
    input.onchange = () => resolve(input.files?.[0] ?? null);
    input.oncancel = () => resolve(null);
    input.click();
  });

const base64 = (file: File) =>
  new Promise<string>((resolve, reject) => {
    const reader = new FileReader();
    reader.onload = () => resolve(String(reader.result).split(',')[1] ?? '');
    reader.onerror = () => reject(reader.error);
    reader.readAsDataURL(file);
  });

/** Lets the person choose one file; null when they cancel. Rejects when it can't be read. */
export async function pickDocument(
  types: string[] = ['*/*'],
  {withContent = false} = {},
): Promise<PickedDocument | null> {
  const file = device.files.length ? device.files.shift() : await choose(types);
  if (!file) return null;
  const uri = URL.createObjectURL(file);
  return {
    uri,
    fileCopyUri: uri,
    name: file.name,
    // Some systems have a name of their own for the same thing.
    type: file.type === 'application/x-zip-compressed' ? 'application/zip' : file.type,
    size: file.size,
    content: withContent ? await base64(file) : '',
  };
}
