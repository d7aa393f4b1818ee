import {commonTrackEvent, filterNullUndefinedKeys} from '#/services/analytics/events';

const plain = (name: string) => () => commonTrackEvent(name);
const withProperties =
  <Properties extends Record<string, unknown>>(name: string) =>
  (properties: Properties) =>
    commonTrackEvent(name, filterNullUndefinedKeys(properties));

/** In whole rupees. */
type Amount = {folio_transfer_amount: number};

export const arnTransferEvents = {
  onLoad: {
    stepsSummary: plain('ARN Transfer PV'),
    learnMore: plain('ARN Transfer Intro PV'),
    confirmFundsToMove: withProperties<Amount>('ARN Transfer Fund Selection PV'),
    uploadDocs: plain('ARN Transfer Upload PV'),
  },
  onClick: {
    confirmFundsClick: withProperties<Amount>('ARN Transfer Funds Confirmed'),
    uploadTransferFormClick: plain('ARN Documents Uploaded'),
    uploadPanClick: plain('ARN PAN Uploaded'),
    submitArnDocs: plain('ARN Transfer Submitted'),
    faqClick: withProperties<{faq_name: string}>('FAQ Click'),
  },
};
