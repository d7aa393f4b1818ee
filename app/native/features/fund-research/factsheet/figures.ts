import dayjs from 'dayjs';
import {NOT_REVIEWED} from '#/domain/investConstants';
import {transformTextInSentenceCase} from '#/domain/utilities';
import type {CategoryOpinion, FundRecord, Opinion} from '#/features/funds/records';

/** Months for each tab of the chart. "MAX" means five years. */
const getMonthForRange = (index: number) => [3, 6, 12, 36, 60][index] ?? 0;

export const periodOfRange = (index: number) => ({
  from_date: dayjs().subtract(getMonthForRange(index), 'month').format('YYYY-MM-DD'),
  to_date: dayjs().format('YYYY-MM-DD'),
});

export function getCategoryDetails(
  categories: readonly CategoryOpinion[] | undefined,
  rating: number | string | null | undefined,
): CategoryOpinion | undefined {
  if (!categories?.length) return undefined;
  return categories.find(one => `${one.fund_recommendation_rating}` === `${rating}`) ?? {badge: NOT_REVIEWED};
}

const getOpinion = (
  opinions: readonly Opinion[],
  {asset_class, sub_asset_class}: {asset_class?: string; sub_asset_class?: string},
) =>
  opinions.findLast(
    one => one.asset_class_code === asset_class && one.sub_asset_class_code === sub_asset_class,
  );

/** Removes HTML tags, because the service's texts are written for a web page. */
const sanitizeText = (text: string) => text.replace(/<.*?>/g, '').trim().replace(/\s+/g, ' ');

/** The service's opinion on this kind of fund. It differs for dividend options. */
export function opinionOn(fund: FundRecord, category: CategoryOpinion | undefined) {
  const opinion = getOpinion(category?.opinion ?? [], {
    asset_class: fund.asset_class_code,
    sub_asset_class: fund.sub_asset_class_code,
  });
  const text = fund.is_dividend
    ? opinion?.kovantra_opinion_without_growth
    : opinion?.kovantra_opinion_with_growth;
  return sanitizeText(text ?? '');
}

/** The asset classes of the fund, largest share first. */
export const sharesOf = (composition: FundRecord['composition']) =>
  Object.entries(composition ?? {})
    .map(([key, share]) => ({
      title: transformTextInSentenceCase(key),
      value: Number(Number(share).toFixed(2)),
    }))
    .filter(({value}) => value)
    .sort((one, other) => other.value - one.value);

/** A fund house's phone numbers come in a single text, some with a remark. */
export const phoneNumbersIn = (text: string | null | undefined) =>
  (text ?? '')
    .split(' / ')
    .filter(written => written.trim())
    .map(written => ({written, dial: written.replace(/\(.*?\)/g, '').replace(/[^\d+]/g, '')}));
