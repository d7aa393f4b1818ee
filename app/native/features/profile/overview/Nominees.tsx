import {View} from 'react-native';
import {atomicStyles as a} from '#/components/primary/vantile/atomicStyles';
import {KvButton} from '#/components/primary/vantile/buttons/KvButton';
import {KvPressable} from '#/components/primary/vantile/buttons/KvPressable';
import {BaseStackCard} from '#/components/primary/vantile/cards/BaseStackCard';
import {
  KvSize15Weight520,
  KvSize16Weight460,
  TypographyColors,
} from '#/components/primary/vantile/typography';
import {NOMINEE} from '#/domain/accountConstants';
import {changeUndescoreToWord} from '#/domain/utilities';
import {getApprovedNominees} from '#/features/offerings/gates';
import {MAX_NOMINEE_DECLARE} from '#/features/registration/constants';
import {useRead} from '#/state/store';
import type {NftRecord} from '../changeRequests/records';
import {isNftInProgress} from '../changeRequests/states';
import {RequestNote} from './RecordField';

type Props = {accountId: string; requests: readonly NftRecord[]; onAction: () => void};

export function Nominees({accountId, requests, onAction}: Props) {
  const nominees = useRead(() => getApprovedNominees(accountId)).slice(0, MAX_NOMINEE_DECLARE);
  const isInProgress = isNftInProgress(NOMINEE, requests);
  return (
    <View style={a.pb16}>
      <View style={[a.flexRowVerticalCenter, a.justifyContentSpaceBetween, a.pl8, a.pr12, a.mb12]}>
        <KvSize15Weight520 color={TypographyColors.base}>Nominee</KvSize15Weight520>
        {(isInProgress || nominees.length > 0) && (
          <KvPressable role="button" testID="button-nominee-nft-edit-refresh" hitSlop={12} onPress={onAction}>
            <KvSize16Weight460 color={TypographyColors.primary}>
              {isInProgress ? 'Refresh' : 'Edit'}
            </KvSize16Weight460>
          </KvPressable>
        )}
      </View>
      {nominees.length === 0 && (
        <KvButton variant="secondary" testID="button-nft-nominee" disabled={isInProgress} onPress={onAction}>
          Add Nominee
        </KvButton>
      )}
      {nominees.map(({full_name, relationship}, place) => (
        <BaseStackCard
          key={place}
          id={place}
          listLength={nominees.length}
          testID={`card-nft-nominee-${place}`}
          isDisabled
          isSummaryCard
          item={{text: String(full_name ?? ''), value: changeUndescoreToWord(String(relationship ?? ''))}}
        />
      ))}
      <RequestNote type={NOMINEE} requests={requests} />
    </View>
  );
}
