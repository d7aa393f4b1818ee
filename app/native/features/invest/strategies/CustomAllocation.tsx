import {useState} from 'react';
import {View} from 'react-native';
import {atomicStyles} from '#/components/primary/vantile/atomicStyles';
import {KvFooterButton} from '#/components/primary/vantile/buttons/KvFooterButton';
import {InputInfo} from '#/components/primary/vantile/inputs/InputInfo';
import {KvInputBox} from '#/components/primary/vantile/inputs/KvInputBox';
import {AppLayout} from '#/components/primary/vantile/layout/AppLayout';
import {KvSize15Weight440, TypographyColors} from '#/components/primary/vantile/typography';
import {useStepBack} from '#/components/useStepBack';
import {DEBT, EQUITY, PRECIOUS_METALS, SELECT_GROWTH_STRATEGY} from '#/domain/allocation';
import {CUSTOM_ALLOCATION_MULTIPLIER} from '#/domain/numbers';
import {getCustomAllocation, isCustomAllocation} from '#/features/offerings/strategies/allocation';
import {assetAllocationActions} from '#/features/offerings/strategies/assetAllocationSlice';
import {useAppDispatch, useAppSelector} from '#/state/store';
import {customStrategy, isWhole} from './strategy';

const FIELDS = [
  {label: 'Equity', code: EQUITY, testID: 'textinput-equity'},
  {label: 'Debt', code: DEBT, testID: 'textinput-debt'},
  {label: 'Precious metals', code: PRECIOUS_METALS, testID: 'textinput-precious-metals'},
];

/** The investor's own percentages. They are added to the list of strategies, from where they are saved. */
export function CustomAllocation() {
  const dispatch = useAppDispatch();
  const earlier = useAppSelector(state =>
    state.assetAllocation.assetAllocationStrategies.find(isCustomAllocation),
  );
  const [values, setValues] = useState(() => getCustomAllocation(earlier));
  const showList = () =>
    void dispatch(assetAllocationActions.changeAssetAllocationWizardStep(SELECT_GROWTH_STRATEGY));
  useStepBack({onBack: showList});

  function confirm() {
    const strategy = customStrategy(values);
    dispatch(assetAllocationActions.setCustomAssetAllocation(strategy));
    dispatch(assetAllocationActions.setSelectedAssetAllocation(strategy));
    showList();
  }

  const disabled = !isWhole(values);
  const footer = (
    <View style={atomicStyles.gap12}>
      {disabled && (
        <KvSize15Weight440 textAlign="center" color={TypographyColors.weak}>
          Total should add up to 100%
        </KvSize15Weight440>
      )}
      <KvFooterButton
        buttonActions={[
          {label: 'Confirm and Continue', testID: 'label-confirm-and-continue', disabled, onPress: confirm},
        ]}
      />
    </View>
  );

  return (
    <AppLayout
      keyboardAvoidingView
      screenHeading="Custom Asset Allocation"
      title="How much do you want to allocate to each asset class?"
      contentContainerStyle={atomicStyles.pt20}
      footerSection={footer}
    >
      {FIELDS.map(({code, ...field}) => {
        const value = values[code] ?? 0;
        const isOffStep = value % CUSTOM_ALLOCATION_MULTIPLIER !== 0;
        return (
          <KvInputBox
            key={code}
            {...field}
            placeholder="Enter Percentage"
            suffix="%"
            keyboardType="decimal-pad"
            maxLength={5}
            value={value}
            onChangeValue={typed => setValues({...values, [code]: Math.round(Number(typed))})}
            isError={isOffStep}
            suggestMsg={isOffStep && <InputInfo message="Enter multiple of 5" />}
          />
        );
      })}
    </AppLayout>
  );
}
