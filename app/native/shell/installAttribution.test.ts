/*
 * Checks that `readReferrer` turns the text of an install link into the right install properties,
 * with a case for each of its outcomes.
 */
import {readReferrer} from './installAttribution';

const google = (install_utm_medium: string) => ({install_utm_source: 'google', install_utm_medium});

// In the second case `utm_source` is there but empty, so it doesn't count and `gclid` decides.
test.each([
  [
    'utm_source=fb&utm_medium=cpc',
    {
      install_utm_source: 'fb',
      install_utm_medium: 'cpc',
      install_utm_campaign: '',
      install_utm_content: '',
      install_utm_term: '',
    },
  ],
  ['utm_source=&gclid=1', google('gclid')],
  ['gref=1&pcampaignid=2', google('pcampaignid')],
  ['fbclid=1', {install_utm_source: 'facebook'}],
  ['', {install_utm_source: 'google-play', utm_medium: 'unattributed'}],
])('an install by the link %j', (referrer, properties) => {
  expect(readReferrer(referrer)).toEqual(properties);
});
