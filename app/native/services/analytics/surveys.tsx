import {Survey, surveys} from '#/platform/vendors/surveys';
import {IS_PRODUCTION} from '../config';
import {isImpersonated} from '../impersonation';

const NoSurvey: typeof Survey = () => null;

/** The survey service's client and component; null and an empty one where nobody is to be asked. */
export const blitzllamaApp = () =>
  IS_PRODUCTION && !isImpersonated()
    ? {blitz: surveys, Blitzllama: Survey}
    : {blitz: null, Blitzllama: NoSurvey};
