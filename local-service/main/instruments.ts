import {type Context, Hono} from 'hono';
import {funds, houses, introduced} from '../household/funds';
import {today} from '../household/household';
import {insurers, policiesOf} from '../household/insurance';
import {labels} from '../household/labels';
import {banks, schemes} from '../household/outside';
import {categoryOpinions, fundRecord, houseRecord, navs, opinions, search} from '../household/research';
import type {Visit} from '../visitor';

const NOT_FOUND = {errors: [{message: 'Not found'}]};

/** Finds a fund by its uuid, code or slug. */
const find = (name = '') =>
  [...funds, ...introduced].find(({uuid, code, slug}) => [uuid, code, slug].includes(name));

const factsheet = (c: Context<Visit>, name?: string) => {
  const fund = find(name);
  return fund ? c.json({data: fundRecord(fund, today(c))}) : c.json(NOT_FOUND, 404);
};

export const instruments = new Hono<Visit>()
  .get('/v1/general/labels', c => c.json({data: {data: {items: labels}}}))

  // Funds
  .post('/v2/mutual-funds/search', async c => {
    const {data = {}} = await c.req.json();
    return c.json({data: search(data, today(c))});
  })
  .get('/v2/mutual-funds/fund/:id', c => factsheet(c, c.req.param('id')))
  .get('/v2/mutual-funds/fund', c => factsheet(c, c.req.query('fund_slug')))
  .get('/v1/mutual-funds/factsheet', c => factsheet(c, c.req.query('fund_code')))
  .get('/mutual-funds/search/fundslug', c => factsheet(c, c.req.query('fund_slug')))
  .post('/v2/mutual-funds/historical-nav', async c => {
    const {data = {}} = await c.req.json();
    const fund = find(String(data.value));
    if (!fund) return c.json(NOT_FOUND, 404);
    return c.json({data: navs(fund, data.from_date ?? '', data.to_date ?? '', today(c)), method: 'nav.post'});
  })
  .get('/mutual-fund', c => {
    const {fund_id, from_date = '', to_date = ''} = c.req.query();
    const fund = find(fund_id);
    return fund ? c.json({data: navs(fund, from_date, to_date, today(c))}) : c.json(NOT_FOUND, 404);
  })
  .get('/v1/mutual-funds/advisory/opinions', c => c.json(opinions))
  .get('/v1/mutual-funds/advisory/category_opinions', c => {
    const rating = c.req.query('fund_recommendation_rating');
    return c.json({
      data: categoryOpinions.filter(one => !rating || one.fund_recommendation_rating === Number(rating)),
    });
  })
  .get('/v2/mutual-funds/amcs', c => c.json({data: {items: houses.map(houseRecord)}}))
  .get('/v2/mutual-funds/amcs/:slug', c => {
    const house = houses.find(({slug}) => slug === c.req.param('slug'));
    return house ? c.json({data: houseRecord(house)}) : c.json(NOT_FOUND, 404);
  })

  // What else can be added to a portfolio
  .get('/fixed-deposits/bank/search', c => c.json(banks))
  .get('/schemes/government', c => c.json(schemes))
  .get('/insurances/providers', c => c.json(insurers))
  .post('/insurances', async c => {
    const results = policiesOf(await c.req.json());
    return c.json({from: 0, size: 1000, total: results.length, results});
  });
