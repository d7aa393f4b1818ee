import {View} from 'react-native';
import {ChevronRight} from '#/components/icons/ChevronRight';
import {atomicStyles} from '#/components/primary/vantile/atomicStyles';
import {BaseStackCard} from '#/components/primary/vantile/cards/BaseStackCard';
import {AppLayout} from '#/components/primary/vantile/layout/AppLayout';
import {completeRegistration} from '#/features/external-assets/importing/texts';
import {useOnMount, useStackNavigation} from '#/state/hooks';
import {type RootState, useAppSelector} from '#/state/store';
import {insuranceEvents} from '../events';
import {INSURANCE_TYPES, InsuranceTypeList, PFInsuranceAddedSuggestion} from '../insurance/constants';

/** Why the member can't add the provident fund's insurance. */
function checkDisabledStatus({user: {activeMember}, insurance}: RootState) {
  if (!activeMember?.date_of_birth || !activeMember.masked_pan) return completeRegistration;
  return insurance.isEpfInsuranceAdded ? PFInsuranceAddedSuggestion : undefined;
}

export function ChooseInsurance() {
  const navigation = useStackNavigation();
  const hindrance = useAppSelector(checkDisabledStatus);

  useOnMount(() => {
    insuranceEvents.onLoad.insuranceLoad('Track Instrument Type PV', {instrument_type: 'Insurance'});
  });

  return (
    <AppLayout screenHeading={InsuranceTypeList.header} title={InsuranceTypeList.subHeader}>
      <View style={[atomicStyles.mt24, atomicStyles.gap12]}>
        {InsuranceTypeList.items.map(({type, title, subTitle}) => {
          const subLabel = type === INSURANCE_TYPES.EPF ? hindrance : undefined;
          return (
            <BaseStackCard
              key={type}
              testID={`card-${type}`}
              item={{
                text: title,
                description: subTitle,
                endIcon: <ChevronRight />,
                subLabel,
                isCardDisabled: !!subLabel,
              }}
              onClick={() => navigation.navigate(type)}
            />
          );
        })}
      </View>
    </AppLayout>
  );
}
