/*
 * Forwards survey calls to Blitzllama once `start` has received a key, and draws its survey
 * component under the same condition.
 */
import type {SurveyClient, SurveyProps} from './vendors';

const sdk = () => require('react-native-blitzllama') as typeof import('react-native-blitzllama');

let isOn = false;

export const surveys: SurveyClient = {
  async start(key) {
    // Set before `init` settles, so calls made in the meantime already reach the package.
    isOn = key !== '';
    if (isOn) await sdk().blitz.init(key);
  },
  async createUser(id) {
    if (isOn) await sdk().blitz.createUser(id);
  },
  async setAttribute(name, value, type) {
    if (isOn) await sdk().blitz.setUserAttribute(name, value, type);
  },
  logout() {
    if (isOn) sdk().blitz.logout();
  },
};

/** Shows the survey that belongs to `trigger` while `showSurvey` is set. */
export function Survey(props: SurveyProps) {
  if (!isOn) return null;
  const {default: Shown} = sdk();
  return <Shown {...props} />;
}
