import {useAppSelector} from '#/state/store';
import {SavedSheet} from '../components/SavedSheet';
import {checkUpdateOrAddModal} from './constants';

export function SuccessModalGs() {
  const isContradictory = useAppSelector(
    ({govtScheme: {isAddedGs, isUpdatedGs}}) => isAddedGs && !checkUpdateOrAddModal(isAddedGs, isUpdatedGs),
  );
  if (isContradictory) return null;
  return (
    <SavedSheet
      kind="scheme"
      added={{
        title: 'Government Schemes Savings added',
        description: 'We have added your savings in Government schemes to your Kovantra total wealth.',
      }}
      updated={{
        title: 'Government Schemes Savings updated',
        description: 'We have updated your savings in Government schemes to your Kovantra total wealth.',
      }}
    />
  );
}
