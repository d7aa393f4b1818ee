import {ALLOWED_ACTION_ITEM_PATHS} from '#/features/portfolio/api';
import {isSIPViaPG, type TransactionRecord} from '#/features/portfolio/transactionRecords';
import type {ActionItem} from '#/features/portfolio/user/userRecords';
import {getOfferingName} from '#/features/portfolio/wealth/plans';
import {extractParamsAndPath} from '#/state/linkTexts';

type PayNowCard = {deeplink: string; title: string; description: string; transactionId: string};

/** The given cards, followed by one for each SIP that can be paid now. */
export function appendTransactionDataForCarousel<Card>(
  cards: readonly Card[] | object | null | undefined,
  transactions: readonly TransactionRecord[] | null | undefined,
  offerings: Parameters<typeof getOfferingName>[0],
): (Card | PayNowCard)[] {
  const payable = (transactions ?? []).filter(isSIPViaPG).map(({id, offering}) => {
    const plan = getOfferingName(offerings, offering);
    return {
      deeplink: '',
      title: 'Fix investment',
      description: `Pay now for your investment${plan && ` in ${plan}`}`,
      transactionId: id,
    };
  });
  return [...(Array.isArray(cards) ? (cards as Card[]) : []), ...payable];
}

/** The important action items as cards that lead to web pages. */
export const formatActionItems = (items: readonly ActionItem[]) =>
  items
    .filter(({criticality}) => criticality && criticality !== 'low')
    .map(({title, description, weblink}, index) => {
      const {path, params} = extractParamsAndPath(weblink ?? '');
      const query = Object.entries(params).map(
        ([name, value]) => `${name}=${encodeURIComponent(value ?? '')}`,
      );
      const link = [`/${path}`, ...(query.length ? [query.join('&')] : [])].join('?');
      return {
        id: `action-item-${index}`,
        title,
        description,
        link: ALLOWED_ACTION_ITEM_PATHS.includes(path) ? link : '/download-app',
        linkText: 'Continue',
      };
    });
