import {useNavigation} from '@react-navigation/native';
import {ChevronRight} from '#/components/icons/ChevronRight';
import {ProductColors} from '#/components/primary/vantile/chartColors';
import {Dot} from '#/components/primary/vantile/Dot';
import {SAmount} from '#/components/primary/vantile/SAmount';
import {amountToString} from '#/domain/amounts';
import {changeUndescoreToWord, roundOffToTwo} from '#/domain/utilities';
import {useWealthRows} from '#/features/portfolio/hooks';
import {
  aggregateInsurance,
  aggregateLiability,
  type SourceConstraint,
} from '#/features/portfolio/wealth/aggregateWealth';
import {INSTRUMENT_PRODUCT_GROUP} from '#/features/portfolio/wealth/aggregationKeys';
import {useAppSelector, useRead} from '#/state/store';
import {SummaryClickCard} from './SummaryClickCard';

type Props = {
  filterBasedOn: {product_group: true; member_id?: string; offering?: string};
  title?: string;
  description?: string;
  isShowTotal?: boolean;
  /** Used when the screen is captured as a picture: the rows have no arrow then. */
  isCapture?: boolean;
};

const {MUTUAL_FUNDS} = INSTRUMENT_PRODUCT_GROUP;
const nothing: never[] = [];

/** The value of each kind of investment, followed by insurance and loans. */
export function ProductLevelView({
  filterBasedOn,
  title,
  description,
  isShowTotal = false,
  isCapture = false,
}: Props) {
  const navigation = useNavigation();
  const {member_id, offering} = filterBasedOn;
  const labels = useAppSelector(state => state.uds.generalLabels.product_group);
  const products = useWealthRows(filterBasedOn)
    .map(({product_group, current_value}) => ({group: product_group ?? '', value: Number(current_value)}))
    .sort((one, other) => other.value - one.value)
    .sort((one, other) => Number(other.group === MUTUAL_FUNDS) - Number(one.group === MUTUAL_FUNDS));
  const total = products.reduce((sum, {value}) => sum + value, 0);

  // Policies and loans belong to no plan, so a plan's view doesn't show them.
  const sources: SourceConstraint | undefined = offering ? undefined : {product_group: true, member_id};
  const covers = useRead(() => listOf(sources && aggregateInsurance(sources)));
  const loans = useRead(() => listOf(sources && aggregateLiability(sources)));
  const others = [
    ...covers.map(({product_group, source, cover_amount}) => ({product_group, source, amount: cover_amount})),
    ...loans.map(({product_group, source, outstanding_amount}) => ({
      product_group,
      source,
      amount: outstanding_amount,
    })),
  ];

  const look = (group: string, place: number) => ({
    startIcon: <Dot color={ProductColors[place]} />,
    text: labels?.[group] ?? changeUndescoreToWord(group),
    endIcon: isCapture ? undefined : <ChevronRight />,
  });
  return (
    <SummaryClickCard
      title={isShowTotal ? title || 'Total Wealth' : title}
      displayAmount={isShowTotal ? total : undefined}
      description={description}
      allocationBarData={products.map(({value}, place) => ({
        color: ProductColors[place],
        name: offering,
        percentage: total ? roundOffToTwo(value / total) * 100 : 0,
      }))}
      listSummary={[
        ...products.map(({group, value}, place) => ({
          key: group,
          item: {...look(group, place), value: <SAmount isHumanizedAmount>{value}</SAmount>},
          onClick: () =>
            navigation.navigate('wealth_product_screen', {
              product_group: group,
              ...(offering && {offering}),
              ...(member_id && {member_id}),
            }),
        })),
        ...others.map(({product_group, source, amount}, place) => ({
          key: `${product_group} ${source}`,
          item: {
            ...look(product_group ?? '', products.length + place),
            value: amountToString(amount, {withSymbol: true}),
          },
          onClick: () =>
            navigation.navigate('wealth_product_screen', {
              product_group: product_group ?? '',
              source: source ?? undefined,
              ...(member_id && {member_id}),
            }),
        })),
      ]}
    />
  );
}

const listOf = <Answer,>(answer: Answer): Extract<Answer, unknown[]> | never[] =>
  Array.isArray(answer) ? (answer as Extract<Answer, unknown[]>) : nothing;
