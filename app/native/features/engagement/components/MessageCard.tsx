import {Image} from 'react-native';
import {ChevronRight} from '#/components/icons/ChevronRight';
import {NotificationsDefaultIcon} from '#/components/icons/NotificationsDefaultIcon';
import {KvCard} from '#/components/primary/vantile/cards/KvCard';
import {ENTITY_TYPE, RESIDENCY_TYPE} from '#/features/registration/constants';
import {getResidency} from '#/features/registration/readers';
import {VectorPicture} from '#/platform/vectorPicture';
import type {InboxMessage} from '../inbox/notificationsApi';
import {getRelativeTime} from '../inbox/relativeTime';

const ICON_SIZE = 20;

export function MessageCard({message, onPress}: {message: InboxMessage; onPress: () => void}) {
  const {id, title, description, read, created_at, message_payload} = message;
  const {account_name, bank_account_number, citizenship_type, resident_type} = message_payload.labels ?? {};
  const residency = getResidency(ENTITY_TYPE.INDIVIDUAL, citizenship_type, resident_type);
  return (
    <KvCard
      data={{
        id,
        testID: 'card-notification',
        title,
        description,
        startIcon: <MessageIcon link={message_payload.icon_link} />,
        endIcon: <ChevronRight width={10} height={10} />,
        time: getRelativeTime(created_at),
        cardReadStatusFlag: read,
        accountName: account_name,
        residentType: residency === RESIDENCY_TYPE.NON_RESIDENT_INDIAN ? 'NRI' : '',
        bankDetails: bank_account_number ? `Bank ${bank_account_number}` : '',
        onClick: onPress,
      }}
    />
  );
}

/** Pictures come from safe addresses only. */
function MessageIcon({link}: {link: string}) {
  const size = {width: ICON_SIZE, height: ICON_SIZE};
  const [, kind] = /^https:.+\.(png|svg)$/i.exec(link) ?? [];
  if (kind?.toLowerCase() === 'png') return <Image source={{uri: link}} style={size} />;
  if (kind) return <VectorPicture uri={link} size={ICON_SIZE} />;
  return <NotificationsDefaultIcon {...size} />;
}
