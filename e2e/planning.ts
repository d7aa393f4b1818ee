import {callsTo, type Page, setAnswer} from './walk';

type SavedPlan = {
  form_data: Record<string, unknown>;
  api_payload: {
    current_portfolio: {type: string; amount: number}[];
    goals: {title: string; goal: {amount: number}}[];
    monthly_inflows: {amount: number}[];
  };
  last_updated: string;
};

/** All financial plans that the app has sent to be saved, oldest first. */
export async function savedPlans(page: Page) {
  const calls = await callsTo<{user?: {financial_data?: SavedPlan}}>(
    page,
    /advisory\/v3\/users\/lead-\d+$/,
    'PUT',
  );
  return calls.flatMap(({body}) => body.user?.financial_data ?? []);
}

export const refuseNextSave = (page: Page, lead: string) =>
  setAnswer(page, {
    method: 'PUT',
    path: `/main/advisory/v3/users/${lead}`,
    status: 422,
    body: {errors: [{message: 'No'}]},
    times: 1,
  });

export const press = (page: Page, name: string) => page.getByRole('button', {name, exact: true}).click();
export const choose = (page: Page, name: string) => page.getByRole('radio', {name, exact: true}).click();
