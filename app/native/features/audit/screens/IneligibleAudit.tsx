import {View} from 'react-native';
import {atomicStyles as a} from '#/components/primary/vantile/atomicStyles';
import {KvFooterButton} from '#/components/primary/vantile/buttons/KvFooterButton';
import {KvSize14Weight440, TypographyColors} from '#/components/primary/vantile/typography';
import {shortAmount} from '#/domain/amounts';
import {getAllMembersCurrentValue} from '#/features/portfolio/wealth/holdings';
import {openUrl} from '#/platform/links';
import {CUSTOMER_CARE_PHONE_NUMBER} from '#/services/config';
import {useAppSelector} from '#/state/store';
import {useIneligibleMembers} from '../report/hooks';
import {InvestorLine} from '../report/InvestorLine';
import {UnavailableNotice} from '../report/Notice';
import {ReportLayout} from '../report/ReportLayout';

/** The members for whom there is no report, and why. */
export function IneligibleAudit() {
  const members = useIneligibleMembers();
  const values = useAppSelector(getAllMembersCurrentValue);
  // On a tablet that can't make calls, do nothing.
  const call = () => openUrl(`tel:${CUSTOMER_CARE_PHONE_NUMBER}`).catch(() => {});
  return (
    <ReportLayout
      intro="Know how your existing investments are doing."
      top={<UnavailableNotice />}
      footer={
        <KvFooterButton
          buttonActions={[
            {label: 'Contact support', variant: 'tertiary', testID: 'button-contact-support', onPress: call},
          ]}
        />
      }
    >
      {members.map(({id, name, profileImage, reason}) => {
        const value = Number(values[id]?.currentValue);
        return (
          <View key={id} style={[a.cardContainer, a.bgWhite, a.gap16]}>
            <InvestorLine
              name={name}
              image={profileImage}
            >{`Current Value ${value ? shortAmount(value) : '-'}`}</InvestorLine>
            <View style={[a.dividerGray100, a.pt16]}>
              <KvSize14Weight440 isParagraph color={TypographyColors.weak}>
                {reason}
              </KvSize14Weight440>
            </View>
          </View>
        );
      })}
    </ReportLayout>
  );
}
