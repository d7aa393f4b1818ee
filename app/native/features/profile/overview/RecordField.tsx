import type {ComponentProps} from 'react';
import {InputInfo} from '#/components/primary/vantile/inputs/InputInfo';
import {KvInputBox} from '#/components/primary/vantile/inputs/KvInputBox';
import type {NftRecord, NftType} from '../changeRequests/records';
import {getObjection, isNftInProgress} from '../changeRequests/states';

type Detail = {type: NftType; requests: readonly NftRecord[]};

type Props = Detail &
  ComponentProps<typeof KvInputBox> & {hasFolios: boolean; onAction: (type: NftType) => void};

function actionOf({type, requests}: Detail, hasFolios: boolean) {
  const isContact = type === 'phone' || type === 'email';
  if (isNftInProgress(type, requests)) return isContact ? 'Refresh' : undefined;
  if (!hasFolios) return undefined;
  return isContact ? 'Edit' : 'Change';
}

/** One registered detail, with what can be done about it. */
export const RecordField = ({type, requests, hasFolios, onAction, ...input}: Props) => (
  <KvInputBox
    {...input}
    isDisabled
    suffixIcon={actionOf({type, requests}, hasFolios)}
    suffixClick={() => onAction(type)}
    suggestMsg={<RequestNote type={type} requests={requests} />}
  />
);

/** How the last request for a detail stands. */
export function RequestNote({type, requests}: Detail) {
  if (isNftInProgress(type, requests)) return <InputInfo hideIcon message="Change in progress" />;
  const objection = getObjection(type, requests);
  return objection ? <InputInfo message={objection} /> : null;
}
