import {BASE_URL} from '#/services/client';
import {ApiEndpoints} from '#/services/endpoints';
import {createHttpClient} from '#/services/http';

export type FeatureKeysUpdate = {
  payloadData: {
    data: {attributes: {flags: {type: 'boolean'; value: boolean; key: string}[]}; kind: 'feature'};
    api_version: string;
  };
};

export const updateFeatureKeys = ({payloadData}: FeatureKeysUpdate) => {
  const {path, service, version} = ApiEndpoints.featureKeys;
  return createHttpClient(BASE_URL.KOVANTRA_API_URL, path, {service, version}).httpPatch(
    path,
    {},
    payloadData,
  );
};
