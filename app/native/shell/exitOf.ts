import type {ScreenProps} from '#/state/routes';

/** Where the way out of a web page leads, if whoever opened it wants more than a step back: as to ask whether it is signed. */
export function exitOf({navigation, route}: ScreenProps<'direct_payment_page' | 'landing_page'>) {
  const {onCloseGoRiaAgreement, onCloseGoRiaAgreementStatus, onCloseGoHome, member_id} = route.params ?? {};
  if (onCloseGoRiaAgreement)
    return () => navigation.reset({index: 0, routes: [{name: 'advisory_agreement'}]});
  if (onCloseGoRiaAgreementStatus && member_id)
    return () => navigation.navigate('advisory_agreement_status', {member_id});
  return onCloseGoHome ? () => navigation.navigate('home') : undefined;
}
