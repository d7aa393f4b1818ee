import {useNavigation} from '@react-navigation/native';
import dayjs from 'dayjs';
import {useState} from 'react';
import {View} from 'react-native';
import {atomicStyles as a} from '#/components/primary/vantile/atomicStyles';
import {KvButton} from '#/components/primary/vantile/buttons/KvButton';
import {Card} from '#/components/primary/vantile/cards/Card';
import {KvActionSheet} from '#/components/primary/vantile/sheets/KvActionSheet';
import {
  KvSize14Weight440,
  KvSize16Weight520,
  TypographyColors,
} from '#/components/primary/vantile/typography';
import {getAllMemberContactDetails, getAllMembersSelector} from '#/domain/members';
import {capitalizeWords} from '#/domain/utilities';
import {callMemberDetails} from '#/features/portfolio/user/userActions';
import {userActions} from '#/features/portfolio/user/userSlice';
import {filterInvestmentHoldingData} from '#/features/portfolio/wealth/aggregateWealth';
import {INSTRUMENT_PRODUCT_GROUP, MANAGED_BY} from '#/features/portfolio/wealth/aggregationKeys';
import {quietly} from '#/services/quietly';
import {useOnMount} from '#/state/hooks';
import {getState, useAppDispatch, useAppSelector} from '#/state/store';

import {getNearestDate} from '../figures';
import {InvestorLine} from './InvestorLine';

/** The members, each with the date of the latest statement of their outside funds. */
function useStatementDays() {
  const members = useAppSelector(getAllMembersSelector);
  const holdings = useAppSelector(({uds}) => uds.investmentList);
  return members.map(member => {
    // Includes those assigned to any plan.
    const outside = filterInvestmentHoldingData(
      {
        product_group: INSTRUMENT_PRODUCT_GROUP.MUTUAL_FUNDS,

        managed_by: MANAGED_BY.NON_KOVANTRA,
        member_id: member.id,
      },
      holdings,
    );
    return {member, day: getNearestDate(outside.flatMap(({record_date}) => record_date || []))};
  });
}

/** Invites the family to import funds that are held elsewhere, so that they are reviewed too. */
export function AddExternalInvestmentCard() {
  const dispatch = useAppDispatch();
  const navigation = useNavigation();
  const rows = useStatementDays();
  const [isOpen, setIsOpen] = useState(false);
  const close = () => setIsOpen(false);
  useOnMount(() => {
    const reachable = getAllMemberContactDetails(getState());
    quietly(() => {
      for (const {member} of rows) if (!reachable[member.id]) dispatch(callMemberDetails(member.id));
    });
  });

  function importFor({member}: (typeof rows)[number]) {
    close();
    dispatch(userActions.setActiveMember(member));
    navigation.navigate('add_mf', {type: 'mutual-fund'});
  }

  return (
    <View style={[a.cardContainer, a.bgWhite, a.gap8, a.pb4]}>
      <KvSize16Weight520 isParagraph>
        {rows.some(({day}) => day)
          ? 'Update your External Investments in just 1 click'
          : 'Add your Investments outside of Kovantra'}
      </KvSize16Weight520>
      <KvSize14Weight440 isParagraph color={TypographyColors.weak}>
        Effortlessly import your mutual fund investments by verifying with an OTP. Gain valuable insights on
        your overall Portfolio Health and get recommendations for exits and reinvestments.
      </KvSize14Weight440>
      <KvButton variant="tertiary" onPress={() => setIsOpen(true)}>
        Import Mutual Funds
      </KvButton>
      <KvActionSheet
        open={isOpen}
        onClose={close}
        headerText="Choose an investor"
        footer={{text: 'Cancel', buttonVariant: 'tertiaryLight', onPress: close}}
      >
        <View style={a.gap12}>
          {rows.map(row => (
            <Card key={row.member.id} isActionable onPress={() => importFor(row)}>
              <InvestorLine
                name={capitalizeWords(row.member.display_name)}
                image={row.member.profile_image}
                memberId={row.member.id}
                nameTestID="text-choose-investor-name"
              >
                {row.day ? `Updated on ${dayjs(row.day).format('DD MMMM, YYYY')}` : 'Import mutual funds'}
              </InvestorLine>
            </Card>
          ))}
        </View>
      </KvActionSheet>
    </View>
  );
}
