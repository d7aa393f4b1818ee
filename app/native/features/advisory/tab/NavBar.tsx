import type {ComponentType} from 'react';
import {ScrollView, StyleSheet, View} from 'react-native';
import {AskMeAnyThing} from '#/components/icons/AskMeAnyThing';
import {Bulb} from '#/components/icons/Bulb';
import {CheckMark} from '#/components/icons/CheckMark';
import {GrowthStrategiesNavBaricon} from '#/components/icons/GrowthStrategiesNavBaricon';
import {InsightsNavBaricon} from '#/components/icons/InsightsNavBaricon';
import {MoneyDark} from '#/components/icons/MoneyDark';
import {Notepad} from '#/components/icons/Notepad';
import {OpportunityLost} from '#/components/icons/OpportunityLost';
import {StarSmile} from '#/components/icons/StarSmile';
import {Streak} from '#/components/icons/Streak';
import {TaxAdvisoryIcon} from '#/components/icons/TaxAdvisoryIcon';
import {atomicStyles as a} from '#/components/primary/vantile/atomicStyles';
import {baseColors} from '#/components/primary/vantile/baseColors';
import {KvPressable} from '#/components/primary/vantile/buttons/KvPressable';
import {mouseDrag} from '#/components/primary/vantile/mouseDrag';
import {KvSize12Weight400} from '#/components/primary/vantile/typography';
import type {AdvisoryLayout} from '../records';
import {
  useAreSipsUnknown,
  useHasEmail,
  useHasLapsedSip,
  useHasOutsideInsight,
  useHasPlanChoice,
} from './hooks';
import {entriesOf} from './layout';

type Section = {title: string; icon: ComponentType};

/** The widgets that are listed in the section bar. Others aren't. */
const widgetMappings: Record<string, Section> = {
  AreYouEnsuredEnough: {title: 'Insurance Advisory', icon: CheckMark},
  AreYouInvestingRight: {title: 'Invest Right', icon: Notepad},
  AskMeAnything: {title: 'Get Expert Answers', icon: AskMeAnyThing},
  ChooseYourPlan: {title: 'Direct or Regular', icon: MoneyDark},
  FutureSipCalcDormant: {title: 'Opportunity Lost', icon: OpportunityLost},
  InsightInFocusNewExt: {title: 'My Wealth Insights', icon: InsightsNavBaricon},
  InsightsTagGroup: {title: 'My Wealth Insights', icon: InsightsNavBaricon},
  LearnWithKovantra: {title: 'Learn with Kovantra', icon: Bulb},
  PlanStrategies: {title: 'Growth Strategies', icon: GrowthStrategiesNavBaricon},
  KovantraBenefits: {title: 'Kovantra Benefits', icon: StarSmile},
  SipStreak: {title: 'Investment Streak', icon: Streak},
  TaxAdvisory: {title: 'Tax Advisory', icon: TaxAdvisoryIcon},
  WealthCheckList: {title: 'Next Action for You', icon: Notepad},
};

const sections = new Map(Object.entries(widgetMappings));

type Props = {widgetJsonData: AdvisoryLayout; onNavigateToSection: (entry: Section & {id: string}) => void};

/** The section bar of the tab. */
export function NavBar({widgetJsonData, onNavigateToSection}: Props) {
  const isShown: Record<string, unknown> = {
    AskMeAnything: useHasEmail(),
    ChooseYourPlan: useHasPlanChoice(),
    FutureSipCalcDormant: useHasLapsedSip(),
    InsightInFocusNewExt: useHasOutsideInsight(),
    SipStreak: !useAreSipsUnknown(),
  };
  const entries = entriesOf(widgetJsonData).flatMap(({key, name}) => {
    const section = sections.get(name);
    return section && isShown[name] !== false ? [{key, id: name, ...section}] : [];
  });
  return (
    <ScrollView
      {...mouseDrag}
      horizontal
      showsHorizontalScrollIndicator={false}
      style={[a.mxn12, a.flexZero]}
      contentContainerStyle={[a.px12, a.pt24, a.gap6]}
    >
      {entries.map(({key, ...entry}) => (
        <KvPressable
          key={key}
          role="button"
          aria-label={`Navigate to ${entry.title}`}
          style={styles.entry}
          onPress={() => onNavigateToSection(entry)}
        >
          <View style={styles.plate}>
            <entry.icon />
          </View>
          <KvSize12Weight400 isParagraph textAlign="center">
            {entry.title}
          </KvSize12Weight400>
        </KvPressable>
      ))}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  entry: {width: 80, alignItems: 'center', gap: 8, paddingHorizontal: 2},
  plate: {
    width: 56,
    height: 56,
    borderRadius: 28,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: baseColors.white,
  },
});
