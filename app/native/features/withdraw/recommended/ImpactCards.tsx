import type {ReactNode} from 'react';
import {View} from 'react-native';
import {ChevronRight} from '#/components/icons/ChevronRight';
import {RecommendedStar} from '#/components/icons/RecommendedStar';
import {atomicStyles} from '#/components/primary/vantile/atomicStyles';
import {baseColors} from '#/components/primary/vantile/baseColors';
import {BaseStackCard} from '#/components/primary/vantile/cards/BaseStackCard';
import {SAmount} from '#/components/primary/vantile/SAmount';
import {KvSize16Weight520, TypographyColors} from '#/components/primary/vantile/typography';
import {Skeleton} from '#/components/Skeleton';
import {FEE_MODE_ADVISORY} from '#/domain/accountConstants';
import {currencyFormatter} from '#/domain/amounts';
import {PlotlineWidget} from '#/services/analytics/widgets';
import {useAppSelector} from '#/state/store';
import {NUMBER_OF_YEARS_FOR_POTENTIAL_LOSS as YEARS} from '../constants';
import {potentialLossPostWithdrawal} from '../projection';
import type {Verdict} from './amountState';
import {costsOf} from './taxCheck';

type Props = {
  verdict: Verdict;
  /** The amount whose forgone growth is shown, if any is. */
  lossOf?: number;
  onLossPress: () => void;
  onTaxPress: () => void;
};

/** What a withdrawal costs, in growth and in taxes. */
export function ImpactCards({verdict, lossOf, onLossPress, onTaxPress}: Props) {
  const isAdvised = useAppSelector(
    ({user}) => user.userDetailsResponse?.subscription?.fee_mode === FEE_MODE_ADVISORY,
  );
  const {shortTermTax, exitLoad} = costsOf(
    useAppSelector(({withdrawMf}) => withdrawMf.recommendedWithdrawJson),
  );
  const isOptimised = verdict.kind !== 'notOptimised';
  return (
    <View testID={isOptimised ? 'view-tax-optimised' : 'view-tax-not-optimised'} style={area}>
      <View accessible role="heading" style={[atomicStyles.flexRowVerticalCenter, atomicStyles.gap8, title]}>
        <RecommendedStar />
        <KvSize16Weight520>How you can lower your impact?</KvSize16Weight520>
      </View>
      {!!lossOf && (
        <Card testID="potential-loss-card" description="See how you can reduce" onPress={onLossPress}>
          <Orange>
            <SAmount isHumanizedAmount>{potentialLossPostWithdrawal(lossOf, YEARS)}</SAmount>
          </Orange>{' '}
          potential loss in {YEARS} years
        </Card>
      )}
      {isOptimised ? (
        <Card
          testID="tax-optimized-card"
          description={shortTermTax || exitLoad ? 'No further taxes to optimise' : 'No STCG or exit load'}
          onPress={onTaxPress}
        >
          This is a tax optimised withdrawal
        </Card>
      ) : (
        <Card testID="tax-to-be-optimized-card" description="Reduce STCG and exit load" onPress={onTaxPress}>
          Save <Orange>₹ {currencyFormatter(verdict.extraCost)}</Orange> more in taxes
        </Card>
      )}
      {!isAdvised && <PlotlineWidget id="withdraw_widget_1" />}
    </View>
  );
}

export const ImpactSkeleton = ({cards}: {cards: number}) => (
  <View role="progressbar" aria-label="Checking the tax" style={area}>
    <View style={title}>
      <Skeleton height={20} width="70%" color={baseColors.gray_300} />
    </View>
    {Array.from({length: cards}, (_, place) => (
      <Skeleton key={place} height={75} radius={13} color={baseColors.gray_300} />
    ))}
  </View>
);

type CardProps = {testID: string; description: string; onPress: () => void; children: ReactNode};

const Card = ({testID, description, onPress, children}: CardProps) => (
  <BaseStackCard
    testID={testID}
    onClick={onPress}
    item={{
      text: <KvSize16Weight520 isParagraph>{children}</KvSize16Weight520>,
      description,
      endIcon: <ChevronRight />,
    }}
  />
);

const Orange = ({children}: {children: ReactNode}) => (
  <KvSize16Weight520 isParagraph color={TypographyColors.orange}>
    {children}
  </KvSize16Weight520>
);

const area = [atomicStyles.pt24, atomicStyles.gap8];
const title = [atomicStyles.px8, atomicStyles.mb8];
