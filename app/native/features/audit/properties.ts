import {USER_PROPERTIES, USER_PROPERTIES_KEY} from '#/domain/accountConstants';
import {updateUserData} from '#/features/portfolio/user/userActions';
import {dispatch} from '#/state/store';
import {type AuditProperties, getPortfolioAuditUserProperties} from './selectors';

/** Saves in the background, and shows no failure. Sends the known values too, in case the service replaces the whole record. */
export function saveAuditProperties(changed: AuditProperties) {
  const data = {[USER_PROPERTIES_KEY.portfolioAudit]: {...getPortfolioAuditUserProperties(), ...changed}};
  dispatch(updateUserData({type: USER_PROPERTIES, data}));
}
