import {useNavigation} from '@react-navigation/native';
import {useState} from 'react';
import {View} from 'react-native';
import {atomicStyles} from '#/components/primary/vantile/atomicStyles';
import {List} from '#/components/primary/vantile/cards/List';
import {AssetAllocationColors} from '#/components/primary/vantile/chartColors';
import {KvBottomSheet} from '#/components/primary/vantile/sheets/KvBottomSheet';
import {
  KvSize15Weight440,
  KvSize20Weight600,
  TypographyColors,
} from '#/components/primary/vantile/typography';
import {NUMBER_1} from '#/domain/numbers';
import {changeUndescoreToWord, getPercentage} from '#/domain/utilities';
import {SummaryViewCard} from '#/features/portfolio/components/SummaryViewCard';
import {useWealthRows} from '#/features/portfolio/hooks';
import {type WealthState, WealthStates} from '#/features/wealth/wealthStates';
import {useAppSelector} from '#/state/store';

type Props = {wealthState: WealthState; currentValue: number};

const DESCRIPTIONS = {
  [WealthStates.zeroState]:
    'Get insights on the distribution of your wealth across different asset allocations or categories.',
  [WealthStates.onlyExternalFunds]: '',
  [WealthStates.totalWealth]: 'See how your wealth is distributed among different asset allocations.',
};

/** The family's wealth by asset class, in percent. */
export function AssetAllocationSection({wealthState, currentValue}: Props) {
  const navigation = useNavigation();
  const [isInfoOpen, setIsInfoOpen] = useState(false);
  const labels = useAppSelector(state => state.uds.generalLabels.kv_asset_class);
  const rows = useWealthRows({asset_class: true});
  if (!rows.length) return null;

  const shares = rows
    .map(({asset_class, current_value}, place) => ({
      title: labels?.[asset_class ?? ''] ?? changeUndescoreToWord(asset_class ?? ''),
      amount: String(getPercentage(Number(current_value), currentValue, NUMBER_1)),
      color: AssetAllocationColors[place],
    }))
    .sort((one, other) => Number(other.amount) - Number(one.amount));
  const isZeroState = wealthState === WealthStates.zeroState;
  return (
    <>
      <SummaryViewCard
        sectionHeading="Asset Allocation"
        description={DESCRIPTIONS[wealthState]}
        combinedListing={shares}
        showPercentage
        shouldRoundOff={false}
        hideDot={isZeroState}
        showBlurValues={isZeroState}
        isSingleItem
        hideArrow={false}
        handleChevronClick={() => navigation.navigate('asset_allocation_page')}
        ctaTxt="Know More"
        ctaTestId="button-know-more"
        ctaClick={() => setIsInfoOpen(true)}
      />
      <KvBottomSheet
        open={isInfoOpen}
        onDismiss={() => setIsInfoOpen(false)}
        testID="bottomsheet-asset-allocation-info"
        label="Why is asset allocation important?"
      >
        <View style={[atomicStyles.pa16, atomicStyles.gap16]}>
          <KvSize20Weight600 isParagraph>Why is asset allocation important?</KvSize20Weight600>
          <KvSize15Weight440 isParagraph color={TypographyColors.weak}>
            {
              'Asset allocation gives you a good view of where your money is invested.Each asset class has its own growth, risk & liquidity profile.\n'
            }
          </KvSize15Weight440>
          <List items={PROFILES} />
        </View>
      </KvBottomSheet>
    </>
  );
}

const PROFILES = [
  {title: 'Growth is the expected increase of your investment value over the planned investment period'},
  {title: 'Risk is potential price fluctuation in the short term and risk of capital loss in the long run.'},
  {title: 'Liquidity is the ability to convert your investment into cash.'},
];
