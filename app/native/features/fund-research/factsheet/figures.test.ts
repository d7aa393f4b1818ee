import {getCategoryDetails, opinionOn, phoneNumbersIn, sharesOf} from './figures';

test('a fund gets the latest opinion on its kind without HTML, and a dividend option a different one', () => {
  const kind = {asset_class_code: 'EQUITY', sub_asset_class_code: 'VALUE'};
  const opinion = [
    {...kind, kovantra_opinion_with_growth: 'Outdated'},
    {
      ...kind,
      kovantra_opinion_with_growth: ' Read <a href="x">why</a>\n  here. ',
      kovantra_opinion_without_growth: 'Taxed',
    },
  ];
  const categories = [{fund_recommendation_rating: 5, badge: 'Kovantra Recommended', opinion}];
  const category = getCategoryDetails(categories, '5');
  expect(opinionOn(kind, category)).toBe('Read why here.');
  expect(opinionOn({...kind, is_dividend: true}, category)).toBe('Taxed');
  expect(opinionOn({...kind, sub_asset_class_code: 'GOLD'}, category)).toBe('');
  expect(getCategoryDetails(categories, 2)).toEqual({badge: 'Not Reviewed'});
  expect(getCategoryDetails([], 2)).toBeUndefined();
});

test('the legend lists the fund’s asset classes, largest first', () => {
  const shares = sharesOf({
    commodities: 0,
    debt: 28.803543,
    equity: 51.027329,
    others: null,
    realestate: 1.48,
  });
  expect(shares.map(({title, value}) => `${title} ${value}`)).toEqual([
    'Equity 51.03',
    'Debt 28.8',
    'Realestate 1.48',
  ]);
});

test('a remark is shown with its phone number, but not dialled', () => {
  expect(phoneNumbersIn('1800 3010 (24x7) / +91 22-6631 / ')).toEqual([
    {written: '1800 3010 (24x7)', dial: '18003010'},
    {written: '+91 22-6631', dial: '+91226631'},
  ]);
});
