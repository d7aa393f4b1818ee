import {offerControls} from '../page';
import {recorded} from '../recorder';
import type {Attribution, CampaignLink} from './vendors';

let follow = (_result: CampaignLink) => {};
const missing = () => Promise.reject(new Error('No attribution in the browser'));

export const attribution = recorded<Attribution>('attribution', {
  start: ({onDeepLink}) => {
    follow = onDeepLink;
  },
  inviteLink: missing,
  deviceId: missing,
});

offerControls({campaign: (data: CampaignLink['data']) => follow({data})});
