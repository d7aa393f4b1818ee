import {USER_PROPERTIES, USER_PROPERTIES_KEY} from '#/domain/accountConstants';
import {updateUserData} from '#/features/portfolio/user/userActions';
import {dispatch} from '#/state/store';
import {type AuditProperties, getPortfolioAuditUserProperties} from './selectors';

/** Written on the side: a failure is not shown. What is known goes along, in case the service replaces the record. */
export function saveAuditProperties(changed: AuditProperties) {
  const data = {[USER_PROPERTIES_KEY.portfolioAudit]: {...getPortfolioAuditUserProperties(), ...changed}};
  dispatch(updateUserData({type: USER_PROPERTIES, data}));
}
