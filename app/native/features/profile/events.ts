import {eventLogger} from '#/services/analytics/eventLogger';

const send = eventLogger();

export const profileEvents = {
  common: {onLoad: send, onClick: send},
  nft: {onAddressChangeClick: send, onBankChangeClick: send, onNomineeUpdateClick: send},
  onLoadPersonalInfo: send,
};

export const nftEvents = {
  onLoad: {
    phoneNft: () => send('Investor Phone Change PV', {otp_channel: 'mobile', otp_context: 'NFT'}),
    emailNft: () => send('Investor Email Change PV', {otp_channel: 'email', otp_context: 'NFT'}),
    addressNft: () => send('Update Address PV'),
    bankNft: () => send('Update Bank PV'),
  },
};
