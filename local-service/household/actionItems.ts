import {dayOf} from './days';
import {fundOf} from './funds';
import {lackMandate} from './mandates';
import {owesAgreement} from './membership';
import {type Household, type Member, riskProfileOf} from './model';
import {isHealthy} from './schemes';
import {isPaid} from './subscription';

const item = (title: string, description: string, deeplink: string, completed: boolean, picture = '') => ({
  title,
  description,
  completed,
  weblink: '',
  deeplink: deeplink && `kovantra://go/${deeplink}`,
  image_link: picture && `/cdn/to-dos/${picture}.svg`,
  criticality: 'low',
});

const INVEST = 'select_product_account?offeringTemplate=ala_carte&offeringCode=ala_carte&flow=invest';

/** `criticality: null` makes this a card of its own on home, instead of a line in the list of things to do. */
const outdated = {
  ...item(
    'Outdated SIPs Found',
    'New fund recommendations are out now.',
    'transactions_screen?refreshTransaction=true&doNotInitializeAllTransaction=true',
    false,
  ),
  completed: null,
  criticality: null,
};

const planCard = (title: string, text: string) => ({
  ...item(title, text, 'pricing_page?direct_intent=direct', false),
  completed: null,
  criticality: null,
});

/** Shown to customers who have asked for a call about the direct plan. */
const directPlan = planCard('Set up Direct plan', 'Go on where you stopped.');
const lapsedPlan = planCard('Renew Direct plan', 'Your subscription has ended.');

function planCards(household: Household, now: string) {
  if (household.subscription.fee_mode === 'advisory' && !isPaid(household, now)) return [lapsedPlan];
  const unfinished = household.members.flatMap(unfinishedMove);
  if (unfinished.length) return unfinished;
  return household.wantsDirect && household.subscription.fee_mode !== 'advisory' ? [directPlan] : [];
}

/**
 * A card for a member who has moved to direct funds but hasn't signed yet; the profile doesn't tell that a
 * signature is missing.
 */
function unfinishedMove(member: Member) {
  if (member.status !== 'active' || member.fee_mode !== 'advisory') return [];
  if (!member.owesSignature && !owesAgreement(member)) return [];
  const step = member.owesSignature ? 'signature_capture?' : 'pricing_page?direct_intent=direct&';
  const text = `${member.first_name}’s e-sign is missing.`;
  const link = `${step}member_id=${member.id}`;
  return [{...item('Finish Direct setup', text, link, false), completed: null, criticality: null}];
}

const mandateCard = ({id, account, first_name}: Member) => ({
  ...item(
    'Set up a mandate',
    `No bank pays for ${first_name}’s SIP yet.`,
    `mandate_registration?investorId=${id}&productAccountId=${account.id}&from=action-card`,
    false,
  ),
  completed: null,
  criticality: null,
});

/** The action items that home shows as cards. */
export function actionItems(household: Household, now: string) {
  const {instructions, financialData} = household;
  const own = instructions.filter(({outside}) => !outside);
  const hasRisk = Boolean(riskProfileOf(household));
  const isOutdated = own.some(
    ({does, monthly, end, shares}) =>
      does === 'Investment' && monthly && !end && shares.some(({fund}) => !isHealthy(fundOf(fund))),
  );
  return [
    ...planCards(household, now),
    ...lackMandate(household, dayOf(new Date(now))).map(mandateCard),
    ...(isOutdated ? [outdated] : []),
    item(
      'Start investing',
      own.length
        ? 'Congrats on starting with your investing journey with Kovantra!'
        : 'Make your first investment',
      INVEST,
      own.length > 0,
      'invest',
    ),
    item(
      'Get your financial plan',
      financialData ? 'Your financial plan is ready' : 'Know what to save for your goals',
      'financial_planner_tab',
      Boolean(financialData),
      'plan',
    ),
    item(
      'Start an SIP',
      own.some(({monthly}) => monthly) ? 'SIP started' : 'Invest a little every month',
      INVEST,
      own.some(({monthly}) => monthly),
      'sip',
    ),
    item(
      'Know your risk profile',
      hasRisk ? 'Risk profile completed' : 'For a personalised investing strategy',
      'survey',
      hasRisk,
      'risk',
    ),
  ];
}
