import {useNavigation} from '@react-navigation/native';
import {ChevronRight} from '#/components/icons/ChevronRight';
import {InvestorColors} from '#/components/primary/vantile/chartColors';
import {Dot} from '#/components/primary/vantile/Dot';
import {amountToString} from '#/domain/amounts';
import {getAllMembersSelector} from '#/domain/members';
import {capitalizeWords, getPercentage} from '#/domain/utilities';
import {aggregateWealth} from '#/features/portfolio/wealth/aggregateWealth';
import {useAppSelector, useRead} from '#/state/store';
import {SummaryClickCard} from './SummaryClickCard';

type Props = {
  /** If a plan is given, only members with holdings in it are listed. */
  filterBasedOn?: {offering?: string; offeringTemplate?: string};
  title?: string;
  description?: string;
};

/** The value of each member's holdings. */
export function InvestorLevelView({filterBasedOn = {}, title, description}: Props) {
  const navigation = useNavigation();
  const {offering, offeringTemplate} = filterBasedOn;
  const members = useAppSelector(getAllMembersSelector);
  const values = useRead(() =>
    members.map(({id}) => aggregateWealth({member_id: id, offering}).current_value),
  );
  const investors = members
    .map((member, place) => ({...member, value: values[place] ?? 0}))
    .filter(({value}) => !offering || value)
    .sort((one, other) => other.value - one.value);
  const total = investors.reduce((sum, {value}) => sum + value, 0);
  return (
    <SummaryClickCard
      title={title}
      description={description}
      allocationBarData={investors.map(({value}, place) => ({
        color: InvestorColors[place],
        name: offering,
        percentage: getPercentage(value, total, 2),
      }))}
      listSummary={investors.map(({id, display_name, value}, place) => ({
        key: id,
        item: {
          startIcon: <Dot color={InvestorColors[place]} />,
          text: capitalizeWords(display_name),
          memberId: id,
          value: amountToString(value, {withSpace: true, withSymbol: true}),
          endIcon: <ChevronRight />,
        },
        onClick: () =>
          navigation.navigate('wealth_investor_screen', {member_id: id, offering, offeringTemplate}),
      }))}
    />
  );
}
