import type {Household} from './model';

const item = (title: string, description: string, deeplink: string, completed: boolean) => ({
  title,
  description,
  completed,
  weblink: '',
  deeplink: deeplink && `kovantra://go/${deeplink}`,
  image_link: '',
  criticality: 'low',
});

const INVEST = 'select_product_account?offeringTemplate=ala_carte&offeringCode=ala_carte&flow=invest';

/** What is still to do, as cards of the home screens. */
export function actionItems({instructions, financialData, userData}: Household) {
  const own = instructions.filter(({outside}) => !outside);
  const hasRisk = userData.some(({type, data}) => type === 'user_properties' && data.asset_allocation);
  return [
    item(
      'Start investing',
      own.length
        ? 'Congrats on starting with your investing journey with Kovantra!'
        : 'Make your first investment',
      INVEST,
      own.length > 0,
    ),
    item(
      'Get your financial plan',
      financialData ? 'Your financial plan is ready' : 'Know what to save for your goals',
      'financial_planner_tab',
      Boolean(financialData),
    ),
    item(
      'Start an SIP',
      own.some(({monthly}) => monthly) ? 'SIP started' : 'Invest a little every month',
      INVEST,
      own.some(({monthly}) => monthly),
    ),
    item(
      'Know your risk profile',
      hasRisk ? 'Risk profile completed' : 'For a personalised investing strategy',
      'survey',
      hasRisk,
    ),
  ];
}
