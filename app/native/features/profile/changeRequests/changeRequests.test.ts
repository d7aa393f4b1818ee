import {AppConfig} from '#/services/config';
import {reasonOf} from '#/services/requestThunk';
import {dispatch, getState} from '#/state/store';
import {localService} from '#/testing/localService';
import {documentDownloadActions} from '../documentDownloadSlice';
import {getActiveAddress, getFolioListByMemberId} from './account';
import {createNft, expireNft, getNftList, refreshNftStatus, submitNft, verifyNftOtp} from './api';
import type {NftCreateRequest, NftFolio, NomineeChangeRecord} from './records';
import {getNftDetails, getNftProgressId, isSameRequest} from './states';

const service = localService();

describe('what is registered now', () => {
  const address = {status: 'approved', address_type: 'resident', state_name: 'Goa', pincode: '403001'};
  test.each([
    [{premises: '1, Hill Road'}, '1, Hill Road, Goa - 403001'],
    [{premises: 'x'.repeat(66)}, `${'x'.repeat(66)}, Goa - 403001`],
    [{premises: 'x'.repeat(67)}, `${'x'.repeat(67)}, Goa - 40...`],
    [{status: 'pending'}, ''],
  ])('the address %j', (more, line) => expect(getActiveAddress([{...address, ...more}])).toBe(line));

  test('a change names each of the member’s own folios once', () => {
    const own = {member_id: 'asha', product_group: 'MUTUAL_FUNDS', managed_by: 'KOVANTRA', issuer_id: 'K'};
    const others = [
      {member_id: 'ravi'},
      {managed_by: 'NON_KOVANTRA'},
      {product_group: 'STOCKS'},
      {issuer_id: null},
    ];
    const holdings = [
      ...others.map((other, place) => ({...own, ...other, instrument_account_number: `other ${place}`})),
      {...own, instrument_account_number: '1'},
      {...own, instrument_account_number: '1', issuer_id: 'L'},
    ];
    expect(getFolioListByMemberId('asha', holdings)).toEqual([{amc_code: 'K', folio_number: '1'}]);
  });
});

// The service may leave out what is empty, and order the fields in its own way.
test.each([
  [{name: 'Dev', city: null}, [{folio_number: 7, amc_code: 'A'}], true],
  [{name: 'Tara'}, [{amc_code: 'A', folio_number: '7'}], false],
  [{name: 'Dev'}, null, false],
])('a kept request of %j for %j is the one that was sent: %s', (item, folios, isSame) => {
  const sent = [{name: 'Dev', city: '', in_soa: false}, [{amc_code: 'A', folio_number: '7'}]];
  expect(isSameRequest([item, folios], sent)).toBe(isSame);
});

describe('with the service', () => {
  let member_id = '';
  let folios: NftFolio[] = [];
  beforeEach(async () => {
    await service.enter('lead-1');
    member_id = getState().user.memberDetails?.id ?? '';
    folios = getFolioListByMemberId(member_id, getState().uds.investmentList);
  });

  const nominee: NomineeChangeRecord = {
    full_name: 'Dev Mehta',
    relationship: 'brother',
    dob: '1990-01-05',
    gender: 'male',
    percentage: 100,
    address: '1, Hill Road',
    pincode: '411001',
    city: 'Pune',
    state: 'Maharashtra',
    country: 'India',
    email: 'dev@example.com',
    phone_number: '9000000098',
    identifier: '0123',
    identifier_type: 'aadhar',
    nominee_in_soa: false,
  };
  const file = (nominees = [nominee], more: Partial<NftCreateRequest['data']> = {}) =>
    createNft({
      context: 'Create NFT',
      data: {nft_type: 'nominee', member_id, folios, item: {kind: 'nominee', nominees}, ...more},
    }).then(({data}) => data.data.id);
  const verify = (nft_id: string) =>
    verifyNftOtp({nft_id, data: {api_version: '1.0', context: '', data: {otp: '123456'}}});
  const list = async () => (await getNftList({member_id})).data.data.items;

  test('an unconfirmed request blocks only its own type, until it has expired for good', async () => {
    const item = {kind: 'contact', contact_type: 'email', communication_id: 'new@example.com'} as const;
    await submitNft({nft_id: await file([], {nft_type: 'email', item})});
    const nft_id = await file();
    await submitNft({nft_id});
    expect(getNftDetails('nominee', await list())?.id).toBe(nft_id);
    expect(await file().catch(reasonOf)).toBe('Request in progress');

    await expireNft({nft_id});
    await expect(verify(nft_id)).rejects.toMatchObject({status: 400});
    await expect(file()).resolves.toEqual(expect.any(String));
  });

  test.each([
    ['Dev Mehta', 'approved'],
    ['Dev Partial', 'partially_approved'],
    ['Dev Reject', 'rejected'],
  ])('a confirmed request for %s ends %s', async (full_name, state) => {
    const nft_id = await file([{...nominee, full_name}]);
    await submitNft({nft_id});
    await verify(nft_id);
    expect(getNftProgressId('nominee', await list())).toBe(nft_id);
    expect(getNftDetails('nominee', await list())).toBeNull();
    expect((await refreshNftStatus({nft_id})).data.data.nft_state).toBe(state);
  });

  const path = '/main/user-accounts/v1/nfts';
  const states = async () => (await list()).map(({nft_state}) => nft_state);

  test('a request that is left over is gone on with, or expires if another one is wanted', async () => {
    await service.setAnswer({method: 'POST', path, drop: true});
    await expect(file()).rejects.toBeDefined();
    const nft_id = await file();
    expect(await file()).toBe(nft_id);
    await service.setAnswer({method: 'POST', path: `${path}/${nft_id}/submit`, drop: true});
    await expect(submitNft({nft_id})).rejects.toBeDefined();
    await file();
    await file([{...nominee, full_name: 'Tara Mehta'}]);
    expect(await states()).toEqual(['prepared', 'expired', 'expired']);
  });

  test('a code that was taken, though its answer was lost, is not refused the second time', async () => {
    const nft_id = await file();
    await submitNft({nft_id});
    await service.setAnswer({method: 'POST', path: `${path}/${nft_id}/verify_otp`, drop: true});
    await expect(verify(nft_id)).rejects.toBeDefined();
    expect((await verify(nft_id)).data.data.otp?.required).toBe(false);
  });

  test('the old contact’s code, whose answer was lost, doesn’t count as the new contact’s', async () => {
    const item = {kind: 'contact', contact_type: 'email', communication_id: 'new@example.com'} as const;
    const nft_id = await file([], {nft_type: 'email', item});
    await submitNft({nft_id});
    await service.control('clock', {now: new Date(Date.now() + 60_000)});
    await service.setAnswer({method: 'POST', path: `${path}/${nft_id}/verify_otp`, drop: true});
    await expect(verify(nft_id)).rejects.toBeDefined();
    expect((await verify(nft_id)).data.data).toMatchObject({nft_state: 'submitted', otp: {required: true}});
    expect((await verify(nft_id)).data.data.nft_state).toBe('pending');
  });

  test.each([
    ['waits for another', {}],
    ['waits for none', {otp: {required: false}}],
  ])('a lost answer confirms no expired request that %s', async (_case, more) => {
    const item = {kind: 'contact', contact_type: 'email', communication_id: 'new@example.com'} as const;
    const nft_id = await file([], {nft_type: 'email', item});
    await submitNft({nft_id});
    await service.control('clock', {now: new Date(Date.now() + 60_000)});
    await service.setAnswer({method: 'POST', path: `${path}/${nft_id}/verify_otp`, drop: true});
    await expect(verify(nft_id)).rejects.toBeDefined();
    const {data} = await expireNft({nft_id});
    const body = {data: {...data.data, ...more}};
    await service.setAnswer({method: 'POST', path: `${path}/${nft_id}/refresh_status`, body});
    await expect(verify(nft_id)).rejects.toMatchObject({status: 400});
  });

  test.each([
    ['shares of 140%', [nominee, {...nominee, percentage: 40}], {}],
    ['a nominee without an address', [{...nominee, address: ''}], {}],
    ['no folios from somebody who has some', [nominee], {folios: []}],
  ])('%s are refused', (_case, nominees, more) =>
    expect(file(nominees, more)).rejects.toMatchObject({status: 422}),
  );

  const {changeRequestAPI, confirmRMAction, createChangeRequestByRM} = documentDownloadActions;

  test('a manager’s order is passed on only if it could be placed, and is not placed', async () => {
    const held = getState().uds.investmentList.find(
      row => row.instrument_account_number === folios[0]?.folio_number,
    );
    const ask = async (value: number) => {
      const line = {
        folio_number: held?.instrument_account_number,
        fund_scheme_code: held?.instrument_id,
        fund_scheme_id: held?.instrument_id,
        withdraw_by: 'AMOUNT',
        value,
      };
      const data = {
        investor_id: member_id,
        offering: held?.offering,
        recurring: '0',
        frequency: 'ONE_TIME',
        duration: 12,
        start_date: null,
        withOTP: false,
        funds_split_withdraw: [line],
      };
      return (
        await dispatch(
          createChangeRequestByRM({data, investorId: member_id, method: 'POST', type: 'withdraw'}),
        )
      ).payload;
    };
    expect(await ask(5000)).toMatchObject({status: 201});
    expect(await ask(900_000_000)).toMatchObject({status: 422});
    expect(await service.calls('/transactions/withdraw')).toEqual([]);
  });

  test('a stored request is sent to our own order addresses alone', async () => {
    const replay = (path: string, request_method = 'POST') =>
      dispatch(
        confirmRMAction({
          request_url: AppConfig.KOVANTRA_API_URL + path,
          request_method,
          request_params: '{"offering":"debt"}',
        }),
      );
    expect((await replay('/user-accounts/v1/nfts')).meta.requestStatus).toBe('rejected');
    expect(await service.calls('/nfts')).toEqual([]);
    expect((await replay('/advisory/v5/instructions', 'GET')).payload).toBeNull();
    await replay('/advisory/v5/instructions');
    expect(await service.calls('/instructions')).toMatchObject([{body: {offering: 'debt'}}]);
  });

  test('the fourth wrong password of an approval meets the limit', async () => {
    const messages = [];
    for (let attempt = 0; attempt < 4; attempt++) {
      await dispatch(
        changeRequestAPI({requestAction: 'approve', requestId: '1', token: 't', otp_params: {otp: 111_111}}),
      );
      messages.push(getState().documentDownload.error);
    }
    expect(messages.slice(2)).toEqual([
      'Invalid OTP, please enter correct OTP',
      'Number of requests exceeded. please try again later',
    ]);
  });
});
