/*
 * Lets the investor finish an order whose switch was already accepted. On mount it takes the
 * choice screens out of the stack, then offers Continue, which calls `finish`. An ordinary failure
 * shows its message and leaves Continue for another try, while a `StrandedSwitch` swaps the text
 * and the buttons for customer support and a way out. The amounts and cards come from the plan
 * stored with the accepted switch, so they show what was really ordered.
 */
import {CommonActions} from '@react-navigation/native';
import {useState} from 'react';
import {View} from 'react-native';
import {withLoader} from '#/components/overlay/useLoader';
import {atomicStyles} from '#/components/primary/vantile/atomicStyles';
import {KvFooterButton} from '#/components/primary/vantile/buttons/KvFooterButton';
import {AppLayout} from '#/components/primary/vantile/layout/AppLayout';
import {Remark} from '#/components/primary/vantile/layout/Remark';
import {KvSize15Weight440, TypographyColors} from '#/components/primary/vantile/typography';
import {useAnnouncement} from '#/components/primary/vantile/useAnnouncement';
import {fullAmount} from '#/domain/amounts';
import {useBackPress} from '#/platform/backPress';
import {openExternalLink} from '#/services/analytics/urls';
import {CUSTOMER_CARE_PHONE_NUMBER} from '#/services/config';
import {useOnMount, useStackNavigation} from '#/state/hooks';
import {useOnePress} from '#/state/useGuard';
import {exitOf} from '../account';
import {giveUpSwitch, messageOf, StrandedSwitch} from '../orders/placement';
import type {AcceptedSwitch} from '../records';
import {RecommendedSwitchCard} from './RecommendedSwitchCard';

/**
 * `finish` must send only what comes after the switch, since it may be called several times. Its
 * rejection decides what is shown next: `StrandedSwitch` means that trying again is no use.
 */
type Props = {accepted: AcceptedSwitch; finish: () => Promise<unknown>};

/**
 * Route names as the navigator knows them. A new screen for choosing funds has to be added here,
 * or Back could still lead to it.
 */
const CHOICES = [
  'audit_recommended_exit',
  'audit_reinvest_recommendation',
  'audit_confirm_bank_details',
  'audit_summary',
];

/** The switch has been placed, but not the sale and purchase that follow it. Only these are sent again. */
export function UnfinishedSwitch({accepted, finish}: Props) {
  const {plan} = accepted;
  const navigation = useStackNavigation();
  // Remove the screens for choosing funds: a choice made there could no longer change the order.
  useOnMount(() => {
    const stack = navigation.getState();
    const routes = stack.routes.filter(({name}) => !CHOICES.includes(name));
    // With home, audit_summary and this screen on the stack, two routes remain and the index
    // becomes 1, which is this screen again. Spreading `stack` and reusing the route objects keeps
    // their keys, so the remaining screens aren't built anew. If nothing was filtered out, no
    // reset is needed.
    if (routes.length < stack.routes.length)
      navigation.dispatch(CommonActions.reset({...stack, routes, index: routes.length - 1}));
  });
  const [error, setError] = useState('');
  // Nothing sets this back, so once stranded the screen doesn't offer Continue again.
  const [isStranded, setIsStranded] = useState(false);
  const [goOn, isLoading] = useOnePress(async () => {
    // Clearing it first also makes a second failure with the same message a change, not the same
    // state again.
    setError('');
    await withLoader(finish()).catch(failure =>
      failure instanceof StrandedSwitch ? setIsStranded(true) : setError(messageOf(failure)),
    );
  });
  // Leaving in the middle of the request would hide whether the sale and purchase went through.
  useBackPress(() => isLoading);
  const amount = fullAmount(exitOf(plan));
  // `ofAmount` brings its own leading space: ' of X' gives 'Your switch of X is placed', and the
  // empty default gives 'Your switch is placed' without a double space.
  const describe = (ofAmount = '') =>
    isStranded
      ? `The withdrawal and reinvestment that follow your switch${ofAmount} can’t be placed here. The money stays in these liquid funds. Please reach out to customer support to have it reinvested.`
      : `Your switch${ofAmount} is placed, but we couldn’t confirm the withdrawal and reinvestment that follow it. Continue to place them. Nothing will be switched again. Until then the money stays in these liquid funds.`;
  // Others may hear it, so it names no amount.
  useAnnouncement(describe());
  // A failure changes nothing else on the screen, so it is announced separately from the
  // description.
  useAnnouncement(error);
  return (
    <AppLayout
      title="One step is left"
      footerSection={
        <KvFooterButton
          alignment="column"
          buttonActions={
            isStranded
              ? [
                  {
                    label: 'Contact Us',
                    onPress: () => openExternalLink(`tel:${CUSTOMER_CARE_PHONE_NUMBER}`),
                  },
                  // Nothing is left to act on then, so this leads home.
                  {
                    label: 'View Portfolio Health',
                    variant: 'tertiary',
                    onPress: () => giveUpSwitch(accepted),
                  },
                ]
              : [{label: 'Continue', testID: 'button-finish-switch', isLoading, onPress: () => goOn()}]
          }
        />
      }
    >
      <View
        role={isStranded ? 'alert' : undefined}
        style={[atomicStyles.px8, atomicStyles.pb20, atomicStyles.gap12]}
      >
        <Remark>{describe(` of ${amount}`)}</Remark>
        {!!error && (
          <View role="alert">
            <KvSize15Weight440 isParagraph color={TypographyColors.loss}>
              {error}
            </KvSize15Weight440>
          </View>
        )}
      </View>
      <View style={[atomicStyles.bgWhite, atomicStyles.cardContainer, atomicStyles.gap12]}>
        {plan.exitFunds.map(fund => (
          <RecommendedSwitchCard
            key={`${fund.folioNumber}-${fund.fundCode}`}
            exitFund={fund}
            switchInFund={plan.switchInFunds[fund.amcCode]}
          />
        ))}
      </View>
    </AppLayout>
  );
}
