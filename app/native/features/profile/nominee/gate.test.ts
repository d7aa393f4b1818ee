import {getIfNomineeWithNewFieldsDiscrepancy} from '#/features/offerings/gates';
import {getState} from '#/state/store';
import {localService} from '#/testing/localService';
import {foliosOfAccount} from '../changeRequests/account';
import {createNft, submitNft, verifyNftOtp} from '../changeRequests/api';
import type {NftItem} from '../changeRequests/records';
import {lacksNominees} from './gate';

const service = localService();

const nominee = {
  full_name: 'Zara Shaikh',
  relationship: 'sister',
  dob: '1990-01-05',
  gender: 'female',
  percentage: 100,
  address: '1, Hill Road',
  pincode: '411001',
  city: 'Pune',
  state: 'Maharashtra',
  country: 'India',
  email: 'zara@example.com',
  phone_number: '9000000098',
  identifier: '0123',
  identifier_type: 'aadhar',
  nominee_in_soa: false,
};

// Of Imran's two accounts only the second has no nominee.
const [FIRST, SECOND] = ['account-member-imran', 'account-member-imran-2'];

test.each([
  [SECOND, 'not answered', false],
  [SECOND, 'approved', false],
  [SECOND, 'rejected', true],
  [FIRST, 'not answered', true],
])('a confirmed request for %s is %s: the second account lacks nominees: %s', async (changed, end, lacks) => {
  await service.enter('lead-doubled');
  const member = getState().user.userDetailsResponse?.members?.[0];
  if (!member) throw new Error('Nobody is there');
  expect(await lacksNominees(member.id, FIRST)).toBe(false);
  expect(await lacksNominees(member.id, SECOND)).toBe(true);

  const folios = foliosOfAccount(member, changed, getState().uds.investmentList);
  const city = end === 'rejected' ? 'Reject' : nominee.city;
  const item: NftItem = {kind: 'nominee', nominees: [{...nominee, city}]};
  const created = await createNft({
    context: '',
    data: {nft_type: 'nominee', member_id: member.id, folios, item},
  });
  const nft_id = created.data.data.id;
  await submitNft({nft_id, data: {}});
  expect(await lacksNominees(member.id, SECOND)).toBe(true);
  await verifyNftOtp({nft_id, data: {api_version: '1.0', context: '', data: {otp: '123456'}}});
  if (end === 'not answered')
    await service.setAnswer({path: `/main/user-accounts/v1/nfts/${nft_id}/refresh_status`, body: {}});
  expect(await lacksNominees(member.id, SECOND)).toBe(lacks);
});

test('a child’s orders wait for no nominee', async () => {
  await service.enter('lead-1');
  expect(getIfNomineeWithNewFieldsDiscrepancy('account-member-ishaan')).toBe(true);
  expect(await lacksNominees('member-ishaan', 'account-member-ishaan')).toBe(false);
});
