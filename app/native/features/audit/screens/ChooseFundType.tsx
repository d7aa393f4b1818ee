import {type ReactNode, useState} from 'react';
import {StyleSheet, View} from 'react-native';
import {GoHome} from '#/components/GoHome';
import {ActiveExternalWealth} from '#/components/icons/ActiveExternalWealth';
import {KovantraAvatar} from '#/components/icons/KovantraAvatar';
import {atomicStyles as a} from '#/components/primary/vantile/atomicStyles';
import {baseColors} from '#/components/primary/vantile/baseColors';
import {KvFooterButton} from '#/components/primary/vantile/buttons/KvFooterButton';
import {KvRadioGroup} from '#/components/primary/vantile/choices/KvRadioGroup';
import {AppLayout} from '#/components/primary/vantile/layout/AppLayout';
import {
  KvSize14Weight440,
  KvSize16Weight520,
  TypographyColors,
} from '#/components/primary/vantile/typography';
import {humanizeAmount} from '#/domain/amounts';
import {useOnFocus} from '#/state/hooks';
import type {ScreenProps} from '#/state/routes';
import {useAppDispatch, useAppSelector} from '#/state/store';
import {BROKER_TYPES, type Broker} from '../constants';
import {auditEvents} from '../events';
import {useStartActions} from '../report/hooks';
import {getExternalRebalanceInfo, getInternalRebalanceInfo} from '../selectors';
import {resetStatusForInvestment} from '../slice';

const SIDES = [
  {key: BROKER_TYPES.INTERNAL, name: 'Kovantra', icon: <KovantraAvatar width={44} height={44} />},
  {
    key: BROKER_TYPES.EXTERNAL,
    name: 'External MF Account',
    icon: <ActiveExternalWealth width={44} height={44} />,
  },
];

/** Lets the investor choose whether to act on funds held here or elsewhere first. */
export function ChooseFundType({route: {params}}: ScreenProps<'audit_fund_type_selection'>) {
  const investorId = params?.selectedInvestorId ?? '';
  const dispatch = useAppDispatch();
  const startActions = useStartActions();
  const internal = useAppSelector(state => getInternalRebalanceInfo(state)[investorId]?.totalAmountForReview);
  const external = useAppSelector(state => getExternalRebalanceInfo(state)[investorId]?.totalAmountForReview);
  const [picked, setPicked] = useState<Broker>();
  useOnFocus(() => {
    auditEvents.investorSelection.onLoad('Choose Account PV', {transact_intent: 'portfolio health'});
    dispatch(resetStatusForInvestment());
  });

  const options = SIDES.flatMap(({key, name, icon}) => {
    const amount = {internal, external}[key];
    return amount ? {key, label: <Account name={name} icon={icon} amount={amount} />} : [];
  });
  const selected = options.find(({key}) => key === picked) ?? options[0];
  if (!selected) return <GoHome />;

  const next = {
    label: 'Continue',
    testID: 'button button--continue-account',
    onPress: () => startActions(investorId, selected.key),
  };
  return (
    <AppLayout
      title="Choose an account"
      contentContainerStyle={a.pt16}
      footerSection={<KvFooterButton buttonActions={[next]} />}
    >
      <KvRadioGroup options={options} selectedOption={selected} onClickHandler={({key}) => setPicked(key)} />
    </AppLayout>
  );
}

function Account({name, icon, amount}: {name: string; icon: ReactNode; amount: number}) {
  const {value, unit} = humanizeAmount(amount);
  return (
    <View style={[a.flexRowVerticalCenter, a.gap12]}>
      <View style={styles.icon}>{icon}</View>
      <View style={[a.flexOne, a.gap4]}>
        <KvSize16Weight520 isParagraph>{name}</KvSize16Weight520>
        <KvSize14Weight440
          isParagraph
          color={TypographyColors.weak}
        >{`Action required for ₹\u00a0${value}\u00a0${unit}`}</KvSize14Weight440>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  icon: {
    width: 44,
    height: 44,
    borderRadius: 22,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: baseColors.gray_50,
  },
});
