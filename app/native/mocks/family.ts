import {hexId, uuid} from './records';

const person = (
  number: number,
  firstName: string,
  lastName: string,
  gender: 'male' | 'female',
  dateOfBirth: string,
  pan: string | null,
  accountNumber: number,
) => ({
  id: uuid(number),
  firstName,
  name: `${firstName} ${lastName}`,
  lastName,
  gender,
  dateOfBirth,
  pan,
  /** The product account, under its id and its number. */
  accountId: uuid(0x100 + number),
  accountNumber,
});

/** The family that profile, plans and holdings tell of. */
export const family = {
  holder: person(1, 'Arjun', 'Deshmukh', 'male', '1986-07-14', 'AAAPD0001A', 20417),
  mother: person(2, 'Savitri', 'Deshmukh', 'female', '1958-02-03', 'AAAPD0002B', 41836),
  /** Has as long a name as screens must bear. */
  uncle: person(
    3,
    'Venkatasubramanian Lakshminarayanan Rangaswamy Murti',
    'Iyer',
    'male',
    '1961-11-20',
    'AAAPI0003C',
    104518,
  ),
  /** The holder registered a second time. */
  holderAgain: person(4, 'Arjun', 'Deshmukh', 'male', '1986-07-14', 'AAAPD0001A', 118240),
  spouse: person(5, 'Kavya', 'Deshmukh', 'female', '1988-09-27', 'AAAPD0005E', 131907),
  father: person(6, 'Mohan', 'Deshmukh', 'male', '1955-05-09', 'AAAPD0006F', 146533),
  cousin: person(7, 'Rohit', 'Kale', 'male', '1994-01-30', 'AAAPK0007G', 152871),
  brother: person(8, 'Nikhil', 'Deshmukh', 'male', '1991-12-11', 'AAAPD0008H', 160294),
  son: person(9, 'Vihaan', 'Deshmukh', 'male', '2019-04-22', null, 173305),
};

export type Person = ReturnType<typeof person>;

export const contact = {email: 'arjun@example.com', mobile: '9000000101'};
export const lead = hexId(0x200);

/** The goal plans that the family has begun, by their codes. */
export const goalPlans = {
  retirement: 'fin_fre_dunmere_b7ee',
  child: 'chi_cro_sproutel_4c1e',
  motherRetirement: 'fin_fre_dunmere_93d2',
  home: 'lif_goa_skylen_5f08',
};
