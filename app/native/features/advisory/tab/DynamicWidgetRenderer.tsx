import {Component, type ComponentType, createElement, type ReactNode} from 'react';
import {View} from 'react-native';
import {ErrorTypes, handleError} from '#/services/errorReporting';
import type {AdvisoryLayout} from '../records';
import {entriesOf} from './layout';
import {AreYouEnsuredEnough} from './widgets/AreYouEnsuredEnough';
import {AreYouInvestingRight} from './widgets/AreYouInvestingRight';
import {AskMeAnything} from './widgets/AskMeAnything';
import {ChooseYourPlan} from './widgets/ChooseYourPlan';
import {FutureSipCalcDormant} from './widgets/FutureSipCalcDormant';
import {InsightInFocusNewExt} from './widgets/InsightInFocusNewExt';
import {InsightsTagGroup} from './widgets/InsightsTagGroup';
import {InvestWithConfidence} from './widgets/InvestWithConfidence';
import {KovantraBenefits} from './widgets/KovantraBenefits';
import {KvPlotlineWidget} from './widgets/KvPlotlineWidget';
import {LearnWithKovantra} from './widgets/LearnWithKovantra';
import {MilestoneWidget} from './widgets/MilestoneWidget';
import {PlanStrategies} from './widgets/PlanStrategies';
import {SipStreak} from './widgets/SipStreak';
import {TaxAdvisory} from './widgets/TaxAdvisory';
import {TrustMarkers} from './widgets/TrustMarkers';
import {WealthCheckList} from './widgets/WealthCheckList';

const WIDGETS = new Map<string, ComponentType<object>>(
  Object.entries({
    MilestoneWidget,
    WealthCheckList,
    InsightInFocusNewExt,
    AreYouInvestingRight,
    TaxAdvisory,
    InvestWithConfidence,
    KovantraBenefits,
    PlanStrategies,
    ChooseYourPlan,
    LearnWithKovantra,
    TrustMarkers,
    FutureSipCalcDormant,
    InsightsTagGroup,
    SipStreak,
    AreYouEnsuredEnough,
    AskMeAnything,
    KvPlotlineWidget,
  }),
);

const loadWidget = (name: string) => WIDGETS.get(name);

type OnPlace = (name: string, place: View | null) => void;

type Props = {
  widgetData: AdvisoryLayout;
  /** How many widgets to draw, from the top; all if undefined. */
  count?: number;
  /** Called with the view of each widget, so that the tab can scroll to it. */
  onPlace?: OnPlace;
};

/** Draws the widgets that the service names, in its order. An unknown one leaves an empty view. */
export const DynamicWidgetRenderer = ({widgetData, count, onPlace}: Props) =>
  entriesOf(widgetData)
    .slice(0, count)
    .map(({key, name, props}) => <Place key={key} name={name} props={props} onPlace={onPlace} />);

function Place({name, props, onPlace}: {name: string; props?: object | null; onPlace?: OnPlace}) {
  const widget = loadWidget(name);
  return (
    <View ref={place => onPlace?.(name, place)} collapsable={false}>
      <Contained>{widget && createElement(widget, {...props})}</Contained>
    </View>
  );
}

/** If a widget throws an error, it is left out, and the others stay. */
class Contained extends Component<{children: ReactNode}> {
  override state = {hasFailed: false};

  static getDerivedStateFromError = () => ({hasFailed: true});

  override componentDidCatch(error: Error) {
    handleError({error, errorType: ErrorTypes.jsError});
  }

  override render() {
    return this.state.hasFailed ? null : this.props.children;
  }
}
