import {View} from 'react-native';
import {atomicStyles as a} from '#/components/primary/vantile/atomicStyles';
import {AllocationBar} from '#/components/primary/vantile/charts/AllocationBar';
import {KvRadioCardGroup} from '#/components/primary/vantile/choices/KvRadioCardGroup';
import {capitalizeWords} from '#/components/primary/vantile/helpers';
import {
  KvSize15Weight440,
  KvSize16Weight520,
  TypographyColors,
} from '#/components/primary/vantile/typography';
import {
  AGGRESSIVE,
  type AllocationStrategy,
  BALANCED,
  CASH_MANAGEMENT_ALLOCATION,
  GROWTH,
  GROWTH_STRATEGY,
  LIQUIDITY_FIRST_ALLOCATION,
  MINIMUM,
  SAFE,
  TAX_ADVANTAGE_ALLOCATION,
} from '#/domain/allocation';
import {FUND_TYPES} from '#/domain/offeringConstants';
import type {ByTemplate} from '#/features/planner/content/intros';
import {GreyList} from '../strategies/GreyList';
import {StrategyIcon} from '../strategies/StrategyIcon';
import type {BarRow} from './planIntro';
import type {StrategyOption} from './useIntroStrategies';

const TITLES: ByTemplate<string> = {
  [FUND_TYPES.DEBT]: 'Minimum Risk Allocation',
  [FUND_TYPES.LIQUID]: LIQUIDITY_FIRST_ALLOCATION,
  [FUND_TYPES.CASH_MANAGEMENT]: CASH_MANAGEMENT_ALLOCATION,
  [FUND_TYPES.ELSS]: TAX_ADVANTAGE_ALLOCATION,
};

const WITH_OWN_ICON = [GROWTH, BALANCED, SAFE, MINIMUM];

const optionOf = ({code, name, return_rate}: AllocationStrategy) => ({
  key: code,
  label: name ?? '',
  subLabel: `${((Number(return_rate) || 0) * 100).toFixed(2)}% CAGR`,
  icon: <StrategyIcon code={WITH_OWN_ICON.includes(code) ? code : AGGRESSIVE} width={32} height={32} />,
});

type Props = {
  strategies: readonly AllocationStrategy[];
  offeringTemplateCode: string;
  barData: readonly BarRow[];
  selectOption: StrategyOption;
  setSelectOption: (option: StrategyOption) => void;
};

/** How a plan spreads its money, and the strategies to choose from where it has several. */
export function TailoredGrowth({
  strategies,
  offeringTemplateCode,
  barData,
  selectOption,
  setSelectOption,
}: Props) {
  const savesTax = offeringTemplateCode === FUND_TYPES.ELSS;
  return (
    <View style={a.gap16}>
      <View style={a.gap8}>
        <KvSize16Weight520>{TITLES[offeringTemplateCode] ?? GROWTH_STRATEGY}</KvSize16Weight520>
        {savesTax && (
          <KvSize15Weight440 isParagraph color={TypographyColors.weak}>
            Recommended allocation to help you save tax under Sec 80C.
          </KvSize15Weight440>
        )}
        {strategies.length > 1 && (
          <KvRadioCardGroup
            options={strategies.map(optionOf)}
            selectedOption={selectOption}
            onClickHandler={setSelectOption}
          />
        )}
      </View>
      {!savesTax && <AllocationBar data={barData} blockHeight={12} />}
      <GreyList
        rows={barData.map(({name = '', color, percentage}) => ({
          name: capitalizeWords(name.replaceAll('_', ' ')),
          dot: savesTax ? undefined : color,
          value: `${Math.round(percentage)}%`,
          valueColor: TypographyColors.weak,
        }))}
      />
    </View>
  );
}
