import {eventLogger} from '#/features/engagement/analytics/eventLogger';

const send = eventLogger();

export const profileEvents = {
  common: {onLoad: send, onClick: send},
  nft: {onAddressChangeClick: send, onBankChangeClick: send, onNomineeUpdateClick: send},
  onLoadPersonalInfo: send,
};
