import {Image, StyleSheet, View} from 'react-native';
import {SAccordion} from '#/components/primary/vantile/accordions/SAccordion';
import {SAccordionBody} from '#/components/primary/vantile/accordions/SAccordionBody';
import {SAccordionHeader} from '#/components/primary/vantile/accordions/SAccordionHeader';
import {SAccordionItem} from '#/components/primary/vantile/accordions/SAccordionItem';
import {atomicStyles} from '#/components/primary/vantile/atomicStyles';
import {KvButton} from '#/components/primary/vantile/buttons/KvButton';
import {KvDividerHorizontal} from '#/components/primary/vantile/layout/KvDividerHorizontal';
import {SAmount} from '#/components/primary/vantile/SAmount';
import {
  KvSize14Weight440,
  KvSize16Weight520,
  KvSize20Weight600,
  TypographyColors,
} from '#/components/primary/vantile/typography';
import {amountWithComma} from '#/domain/amounts';
import {calculateAge} from '#/domain/finance';
import {NUMBER_100} from '#/domain/numbers';
import {BROOKLING} from '#/domain/offeringConstants';
import {roundOffByPrecision} from '#/domain/utilities';
import {getCurrentPlanName} from '#/features/planner/child/requests';
import {WEALTH_DETAILS_ICONS} from '#/features/planner/content/childPlan';
import type {OfferingDetails} from '#/features/portfolio/wealth/plans';
import {GoalLine, GoalRow, goalStyles} from './GoalRow';
import {calendarYearsLeft, endYear, type GoalStatus} from './goal';
import {useReplan} from './useReplan';

/** An older planner stored the child's birthday like this: "Jan 05, 2015". Its plans can't be changed. */
const OLDER_DATE = /^(Jan|Feb|Mar|Apr|May|Jun|Jul|Aug|Sep|Oct|Nov|Dec) (0[1-9]|[12]\d|3[01]), \d{4}$/;

type Props = {offeringDetails: OfferingDetails; status: GoalStatus};

/** The goal of a child's plan. */
export function PlanWealthSummaryDetailsCard({offeringDetails, status}: Props) {
  const {navigateToChildDetails, navigateToGoalPlanner} = useReplan(offeringDetails, status);
  const {name, dob, plan_name, education} = status.meta?.child_plan_v3 ?? {};
  const isChildPlan = status.offering_template?.code === BROOKLING;
  const band = plan_name || getCurrentPlanName(education);
  const picture = isChildPlan && band ? WEALTH_DETAILS_ICONS[band] : undefined;
  const age = dob ? calculateAge(dob) : 0;
  const year = endYear(status) ?? '';
  const savings = Number(status.current_portfolio_future_value_on_goal_date ?? 0);
  const stepUp = roundOffByPrecision((status.annual_investment_increment_rate ?? 0) * NUMBER_100, 6);
  return (
    <View testID="goal-summary" style={goalStyles.card}>
      <View style={goalStyles.head}>
        <View style={[atomicStyles.flexOne, atomicStyles.gap12]}>
          <KvSize16Weight520>Goal Summary</KvSize16Weight520>
          {!!band && <KvSize20Weight600>{band}</KvSize20Weight600>}
          <KvSize14Weight440 isParagraph color={TypographyColors.weak}>
            Goal Amount of <SAmount isHumanizedAmount>{status.total_future_goal_amount_on_goal_date}</SAmount>{' '}
            by {year}
          </KvSize14Weight440>
        </View>
        {!!picture && <Image source={picture} resizeMode="contain" style={styles.picture} />}
      </View>
      <KvDividerHorizontal />
      <SAccordion>
        <SAccordionItem key="sip">
          <SAccordionHeader containerStyle={[goalStyles.head, styles.header]}>
            <GoalLine name="Recommended SIP">
              {amountWithComma(status.recommended_monthly_investment_amount, {
                withSymbol: true,
                withSpace: true,
              })}
            </GoalLine>
          </SAccordionHeader>
          <SAccordionBody containerStyle={[goalStyles.head, styles.body]}>
            <GoalLine name="Step Up">{`${stepUp} %`}</GoalLine>
          </SAccordionBody>
        </SAccordionItem>
      </SAccordion>
      <KvDividerHorizontal />
      {isChildPlan && <GoalRow name="Child's Name">{name}</GoalRow>}
      {isChildPlan && age > 0 && <GoalRow name="Child's Age">{age}</GoalRow>}
      {savings !== 0 && (
        <GoalRow name={`Existing Savings by ${year}`}>
          <SAmount isHumanizedAmount>{savings}</SAmount>
        </GoalRow>
      )}
      <KvButton
        variant="tertiaryTransparent"
        testID="update-target-amount"
        disabled={OLDER_DATE.test(dob ?? '')}
        onPress={() =>
          isChildPlan ? navigateToChildDetails() : navigateToGoalPlanner(calendarYearsLeft(status))
        }
      >
        Replan
      </KvButton>
    </View>
  );
}

const styles = StyleSheet.create({
  picture: {width: 95, height: 56},
  header: {backgroundColor: 'transparent'},
  body: {paddingTop: 0},
});
