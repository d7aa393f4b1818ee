import {inAppWebLink} from '#/features/offerings/pricingFaqs';
import {CAMPAIGN_HOST} from '#/services/config';

export const INSURANCE_CHECK_LINK = inAppWebLink(`${CAMPAIGN_HOST}/protect/`);
