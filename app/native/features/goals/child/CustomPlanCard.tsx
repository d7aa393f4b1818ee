import {View} from 'react-native';
import {atomicStyles as a} from '#/components/primary/vantile/atomicStyles';
import {KvButton} from '#/components/primary/vantile/buttons/KvButton';
import {Remark} from '#/components/primary/vantile/layout/Remark';
import {
  KvSize15Weight520,
  KvSize18Weight600,
  TypographyColors,
} from '#/components/primary/vantile/typography';
import {fullAmount, unbroken} from '#/domain/amounts';
import type {PlanTrack} from '#/features/portfolio/wealth/wealthApi';
import {shortAmount} from '../texts';

type Props = {status: Partial<PlanTrack>; onChange: () => void; onContinue: () => void};

/** Shows the present plan if its amount was entered by the parent. */
export const CustomPlanCard = ({status, onChange, onContinue}: Props) => (
  <View style={[a.bgWhite, a.cardContainer, a.borderGreen500, a.gap8]}>
    <View style={[a.flexRowVerticalCenter, a.gap12]}>
      <View style={a.flexOne}>
        <KvSize18Weight600 isParagraph>
          Custom Goal of {unbroken(shortAmount(status.total_goal_amount, 1))}
        </KvSize18Weight600>
      </View>
      <KvSize15Weight520 isParagraph color={TypographyColors.primary} onPress={onChange}>
        Change
      </KvSize15Weight520>
    </View>
    <Remark>
      Achievable with a SIP of {unbroken(fullAmount(status.recommended_monthly_investment_amount))}
    </Remark>
    <KvButton onPress={onContinue} additionalStyles={a.mt8}>
      Continue with Current
    </KvButton>
  </View>
);
