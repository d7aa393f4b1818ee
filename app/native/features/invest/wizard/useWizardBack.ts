import {useStepBack} from '#/components/useStepBack';
import {useStackNavigation} from '#/state/hooks';
import {getState} from '#/state/store';
import {setNextStep} from './moves';
import {hasOwnSelection} from './selectors';
import {wayBack} from './whatNext';

/** The way back from the split and from the last step. */
export function useWizardBack() {
  const navigation = useStackNavigation();
  useStepBack({
    onBack() {
      const {investMf} = getState();
      const target = wayBack(investMf, hasOwnSelection(investMf));
      if (target === 'leave') navigation.goBack();
      else if (target === 'home') navigation.navigate('home');
      else setNextStep(target);
    },
  });
}
