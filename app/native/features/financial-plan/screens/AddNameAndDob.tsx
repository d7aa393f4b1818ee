/*
 * Asks for the name and date of birth, then goes on to the retirement question. The form is
 * cleared on mount, so opening this screen anew starts over. The screen is replaced rather than
 * covered, so going back from the next question doesn't return to it.
 */
import {View} from 'react-native';
import {atomicStyles as a} from '#/components/primary/vantile/atomicStyles';
import {AppLayout} from '#/components/primary/vantile/layout/AppLayout';
import {formActions} from '#/features/planner/formSlice';
import {useOnMount, useStackNavigation} from '#/state/hooks';
import {dispatch} from '#/state/store';
import {BottomButton} from '../components/BottomButton';
import {NameAndDobFields} from '../components/NameAndDobFields';
import {financialPlanEvents} from '../events';
import {useAddNameAndDob} from '../hooks/useAddNameAndDob';

/** The start of the questionnaire. It clears the answers of an earlier run. */
export function AddNameAndDob() {
  const navigation = useStackNavigation();
  useOnMount(() => void dispatch(formActions.invalidateStore()));
  const form = useAddNameAndDob(() => navigation.replace('retirement'));
  useOnMount(() => {
    if (!form.isComplete)
      financialPlanEvents.onLoad.financialPlanSurvey({survey_step: 'name-dob', step_count: 0});
  });

  // With complete details there is nothing to ask, so the screen stays blank and its page view
  // isn't logged. This return has to stay below the hooks, which must run on every render.
  if (form.isComplete) return null;
  return (
    <AppLayout
      keyboardAvoidingView
      screenHeading="Financial Planning"
      title="Hi, let’s get started with your financial planning"
      isBrookling
      footerSection={
        <View style={[a.alignItemsEnd, a.px8, a.py16]}>
          <BottomButton disable={form.isButtonDisabled} handleNextClick={form.handleFooterAction} />
        </View>
      }
    >
      <View style={a.mt16}>
        <NameAndDobFields form={form} nameLabel="How should we address you" />
      </View>
    </AppLayout>
  );
}
