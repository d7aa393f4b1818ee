import dayjs from 'dayjs';
import type {Member} from '#/features/portfolio/user/userRecords';
import {panChoices} from './panChoices';

const eighteen = (inDays: number) => dayjs().add(inDays, 'day').subtract(18, 'year').format('YYYY-MM-DD');

test.each([
  [{}, true],
  [{date_of_birth: eighteen(-1)}, true],
  [{date_of_birth: eighteen(7)}, false],
  [{masked_pan: 'XXXXXX123A', kyc_status: 'under_process'}, false],
  [{masked_pan: 'XXXXXX123A', kyc_status: 'rejected'}, true],
  [{product_accounts: [{id: 'a', member_id: 'm', product_type: 'NPS'}]}, false],
])('a member with %j can be given an unknown PAN: %s', (fields, isOffered) => {
  const member = {id: 'm', product_accounts: [{id: 'a', member_id: 'm', product_type: 'MF'}], ...fields};
  expect(panChoices([member as Member])).toHaveLength(isOffered ? 1 : 0);
});
