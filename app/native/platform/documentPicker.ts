import {getDocumentAsync} from 'expo-document-picker';
import {readAsStringAsync} from 'expo-file-system/legacy';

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

/** Lets the person choose one file; null when they cancel. Rejects when it can't be read. */
export async function pickDocument(
  types: string[] = ['*/*'],
  {withContent = false} = {},
): Promise<PickedDocument | null> {
  const {assets} = await getDocumentAsync({type: types, copyToCacheDirectory: true});
  const asset = assets?.[0];
  if (!asset) return null;
  return {
    uri: asset.uri,
    fileCopyUri: asset.uri,
    name: asset.name,
    type: asset.mimeType ?? '',
    size: asset.size ?? 0,
    content: withContent ? await readAsStringAsync(asset.uri, {encoding: 'base64'}) : '',
  };
}
