import {financialPlanEvents} from '#/features/financial-plan/events';
import {POSSIBILITY_HELPER_CASES} from '#/features/planner/constants';
import {investRoute} from '#/features/planner/investRoute';
import type {GoalResult} from '#/features/planner/records';
import {getTheVideoEventContextNew} from '#/features/planner/videos';
import {decodedAddress} from '#/services/webPages';
import {dispatch, getState} from '#/state/store';
import type {Chat} from './chat';
import {
  WHAT_IF_TYPE_HOW_SIP_CALCULATED,
  WHAT_IF_TYPE_REAL_ESTATE,
  WHAT_IF_TYPE_RETIREMENT,
  WHAT_IF_TYPE_WITHDRAWAL,
} from './constants';
import {displayed, type Outcome, outcomeValues, readFigures, segmentOf} from './figures';
import {
  HOW_SIP_CALCULATED,
  HOW_SIP_CALCULATED_STORY,
  OPTIONS,
  PROMPT,
  PROMPT_DEFAULT_FOR_ENTRY,
  PROMPT_DEFAULT_FOR_RETIREMENT,
  PROMPT_IF_REAL_ESTATE_NOT_ADDED,
  PROMPT_ON_SAVE_FOR_RETIREMENT,
} from './planScripts';
import {replaceValuesInPrompt, wordingFor} from './prompts';
import {earlierAgeQuestion} from './questions';
import type {WhatIfType} from './records';
import type {ChatNavigation} from './ways';
import {whatIfActions} from './whatIfSlice';
import {talkAboutWithdrawal} from './withdrawal';

const SIP_VIDEO_RANK = 100;

function findSipVideo() {
  const {financialVideoPlans, user} = getState();
  return (financialVideoPlans.videosList ?? user.videosList).find(({rank}) => rank === SIP_VIDEO_RANK)?.link;
}

/** The menu, without the questions that don't apply to this investor. */
function getFilteredDefaultPromt() {
  const leftOut = [
    readFigures().unlockedWealth <= 0 && 'withdrawal',
    !findSipVideo() && 'how-sip-calculated',
  ];
  return Object.values(OPTIONS).map(menu => ({
    ...menu,
    ctaName: menu.ctaName?.filter(({key}) => !leftOut.includes(key)),
  }));
}

/** Answers questions about a saved plan. `planGoals` is the current status of its goals. */
export function talkAboutPlan(chat: Chat, navigation: ChatNavigation, planGoals: GoalResult[]) {
  let goalsBefore = planGoals;
  const setType = (type: WhatIfType) => dispatch(whatIfActions.setWhatIfType(type));

  function showMenu() {
    setType('');
    chat.append(getFilteredDefaultPromt());
  }

  function offerInvesting(amount?: number) {
    chat.on({
      invest() {
        const {name, params} = investRoute(amount);
        chat.end();
        navigation.navigate(name, params);
        // Shown to somebody who comes back to the chat.
        showMenu();
      },
    });
  }

  function tell(type: 'retirement' | 'real_estate', outcome: Outcome, values = {}) {
    const segment = segmentOf(outcome.requiredSIP, readFigures().savingsPotential);
    chat.say(wordingFor(PROMPT[type], segment), {...outcomeValues(outcome), ...values});
    offerInvesting(outcome.requiredSIP);
  }

  function retireAt(retirementAge: number) {
    const {age, plannedAge} = readFigures();
    const newFormData = {
      retirement: {key: String(retirementAge), label: String(retirementAge), subLabel: ''},
    };
    chat.calculate({newFormData}, outcome => {
      const {planUntil, goalAmount} = outcomeValues(outcome);
      tell(WHAT_IF_TYPE_RETIREMENT, outcome, {
        retirementAge,
        plannedRetirementAge: plannedAge,
        retirementPlanUntilDiff: planUntil - retirementAge,
        tenure: retirementAge - age,
      });
      const confirm = () => {
        goalsBefore = outcome.goals;
        dispatch(whatIfActions.setIsPlanUpdated(true));
        chat.say(PROMPT_ON_SAVE_FOR_RETIREMENT, {
          retirementAge,
          goalAmount,
          requiredSIP: displayed(outcome.requiredSIP),
        });
      };
      chat.on({save: () => chat.save({newFormData}, confirm)});
    });
  }

  chat.on({
    retirement() {
      const {age, plannedAge} = readFigures();
      setType(WHAT_IF_TYPE_RETIREMENT);
      chat.append([replaceValuesInPrompt(plannedAge, PROMPT_DEFAULT_FOR_RETIREMENT)]);
      chat.ask(1000, earlierAgeQuestion(age, plannedAge), retireAt);
    },

    'real-estate'() {
      const {realEstate, trackedRealEstate} = readFigures();
      setType(WHAT_IF_TYPE_REAL_ESTATE);
      if (realEstate <= 0) return chat.say(PROMPT_IF_REAL_ESTATE_NOT_ADDED);
      const scenario = {
        type: POSSIBILITY_HELPER_CASES.WHAT_IF_TYPE_REMOVE_REAL_ESTATE,
        newFormData: {externalRealEstate: ''},
        otherFilters: {trackedRealEstateAmount: trackedRealEstate},
      };
      chat.calculate(scenario, outcome => tell(WHAT_IF_TYPE_REAL_ESTATE, outcome));
    },
    'link-real-estate'() {
      navigation.navigate('real_estate', {shouldRedirectToFp: true});
      showMenu();
    },

    withdrawal() {
      setType(WHAT_IF_TYPE_WITHDRAWAL);
      talkAboutWithdrawal(chat, goalsBefore);
    },

    'how-sip-calculated'() {
      setType(WHAT_IF_TYPE_HOW_SIP_CALCULATED);
      chat.say(HOW_SIP_CALCULATED);
    },
    'click-to-watch'() {
      const link = findSipVideo();
      if (link) {
        const click_context = getTheVideoEventContextNew(SIP_VIDEO_RANK);
        financialPlanEvents.onClick.financialVideoClick({click_context});
        navigation.navigate('video_landing_page', {
          uri: decodedAddress(link),
          index: 0,
          videos: [],
          openInApp: true,
        });
      }
      dispatch(whatIfActions.setShouldShowStories(true));
      chat.append(Object.values(HOW_SIP_CALCULATED_STORY));
      offerInvesting();
    },

    explore: showMenu,
    close() {
      chat.end();
      navigation.navigate('financial_planner_tab');
    },
  });

  chat.say(PROMPT_DEFAULT_FOR_ENTRY);
  showMenu();
}
