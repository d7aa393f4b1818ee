import {useState} from 'react';
import {View} from 'react-native';
import {BlueTick} from '#/components/icons/BlueTick';
import {ErrorSolid} from '#/components/icons/ErrorSolid';
import {ErrorTransaction} from '#/components/icons/ErrorTransaction';
import {PlanDefault} from '#/components/icons/PlanDefault';
import {PlanGoals} from '#/components/icons/PlanGoals';
import {atomicStyles} from '#/components/primary/vantile/atomicStyles';
import {baseColors} from '#/components/primary/vantile/baseColors';
import {KvButton} from '#/components/primary/vantile/buttons/KvButton';
import {KvFooterButton} from '#/components/primary/vantile/buttons/KvFooterButton';
import {KvPressable} from '#/components/primary/vantile/buttons/KvPressable';
import {FieldHeading} from '#/components/primary/vantile/inputs/FieldHeading';
import {Divider} from '#/components/primary/vantile/layout/Divider';
import {KvBottomSheet} from '#/components/primary/vantile/sheets/KvBottomSheet';
import {SheetTitle} from '#/components/primary/vantile/sheets/SheetTitle';
import {
  KvSize14Weight440,
  KvSize15Weight520,
  KvSize16Weight460,
  TypographyColors,
} from '#/components/primary/vantile/typography';
import type {FundEntry} from '#/domain/instructionForm';
import {INVEST_FLOWS, RECOMMENDED_PREFILL} from '#/domain/investConstants';
import {pluralizeWord} from '#/domain/utilities';
import {NewFundTag} from '#/features/funds/components/NewFundTag';
import {OfferingDescription} from '#/features/offerings/descriptions';
import {isGoal} from '#/features/offerings/plans';
import {isPPG} from '#/features/offerings/principalProtection';
import {useStackNavigation} from '#/state/hooks';
import {useAppSelector} from '#/state/store';
import {unhealthyFundIds} from '../routeParams';
import {useShortInvestVariant} from '../useShortInvestVariant';
import {handleCustomise, updateWithRecommendation} from '../wizard/moves';
import {useWizardParams, useWizardPlan} from '../wizard/selectors';
import {isModification} from '../wizard/whatNext';
import {InvestedFund, openFactsheet} from './InvestedFund';
import {LabelWithIcon} from './LabelWithIcon';

const OTHER_PLANS = {
  flow: INVEST_FLOWS.INVEST,
  title: 'Invest',
  skip_payment: false,
  skip_recommendation: false,
  recommended: RECOMMENDED_PREFILL,
};

/** The plan on the last step, and behind it the sheet with its funds. */
export function PlanCard({funds}: {funds: FundEntry[]}) {
  const navigation = useStackNavigation();
  const plan = useWizardPlan();
  const params = useWizardParams();
  const isShort = !!useShortInvestVariant();
  const isAmountBoosted = useAppSelector(state => state.investMf.isAmountBoosted);
  const [isOpen, setOpen] = useState(false);
  const close = () => setOpen(false);

  const unhealthy = unhealthyFundIds(params);
  const unhealthyCount = funds.filter(({id}) => unhealthy.includes(id)).length;
  const isUpdate = isModification(params) && params.updateRecommendation;
  const Icon =
    plan && isGoal(plan) ? PlanGoals : (OfferingDescription[plan?.template_code ?? '']?.icon ?? PlanDefault);

  function noteOn(fund: FundEntry) {
    if (isUpdate) return fund.sipHealthNewFund ? <NewFundTag /> : undefined;
    return unhealthy.includes(fund.id) ? <NotRecommended /> : undefined;
  }

  const buttons = (
    <KvFooterButton
      alignment="column"
      customStyle={[atomicStyles.px12, atomicStyles.pt12]}
      buttonActions={[
        {label: 'Update fund recommendation', hide: !unhealthy.length, onPress: updateWithRecommendation},
        {label: 'Customise', variant: unhealthy.length ? 'tertiary' : 'primary', onPress: handleCustomise},
      ]}
    />
  );

  return (
    <View>
      <FieldHeading>Investing for</FieldHeading>
      <View style={[atomicStyles.bgWhite, atomicStyles.cardRadius]}>
        <KvPressable
          role="button"
          testID={`label-${plan?.template?.code ?? ''}`}
          onPress={() => setOpen(true)}
          style={[atomicStyles.flexRowVerticalCenter, atomicStyles.gap8, atomicStyles.pa16]}
        >
          <Icon width={16} height={16} />
          <View style={atomicStyles.flexOne}>
            <KvSize16Weight460 isParagraph>{plan?.title}</KvSize16Weight460>
          </View>
          <KvSize15Weight520 color={TypographyColors.primary}>
            View {funds.length} {pluralizeWord('Fund', funds.length)}
          </KvSize15Weight520>
        </KvPressable>
        {isShort && (
          <>
            <Divider />
            <KvButton variant="tertiary" onPress={() => navigation.navigate('offering_list', OTHER_PLANS)}>
              See other plans
            </KvButton>
          </>
        )}
      </View>
      {isAmountBoosted && <LabelWithIcon label="Fund allocation updated" icon={<BlueTick />} />}
      {!isAmountBoosted && unhealthyCount > 0 && (
        <LabelWithIcon
          label={`You have ${unhealthyCount} not recommended funds`}
          icon={<ErrorSolid width={16} height={16} fill={baseColors.red_600} />}
        />
      )}
      <KvBottomSheet
        open={isOpen}
        onDismiss={close}
        testID="bottomsheet-fund-details"
        footer={isPPG(plan?.code) ? undefined : {component: buttons}}
      >
        <View style={atomicStyles.px12}>
          <SheetTitle isCentred title={`Investing for ${plan?.template?.name ?? ''}`}>
            {funds.length} mutual funds
          </SheetTitle>
          <View style={atomicStyles.gap8}>
            {funds.map(fund => (
              <InvestedFund
                key={fund.code}
                testID="fund-base-card"
                isLightBackground
                fund={fund}
                bottomInfo={noteOn(fund)}
                onCardPress={() => {
                  close();
                  openFactsheet(fund);
                }}
              />
            ))}
          </View>
        </View>
      </KvBottomSheet>
    </View>
  );
}

const NotRecommended = () => (
  <View style={[atomicStyles.flexRowVerticalCenter, atomicStyles.gap6]}>
    <ErrorTransaction width={14} height={14} />
    <KvSize14Weight440 color={TypographyColors.weak}>Not recommended fund</KvSize14Weight440>
  </View>
);
