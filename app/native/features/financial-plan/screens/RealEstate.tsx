import {View} from 'react-native';
import {atomicStyles as a} from '#/components/primary/vantile/atomicStyles';
import {KvRadioGroup} from '#/components/primary/vantile/choices/KvRadioGroup';
import {AmountField} from '#/components/primary/vantile/inputs/AmountField';
import {formActions} from '#/features/planner/formSlice';
import {dispatch, useAppSelector} from '#/state/store';
import {NO, YES} from '../questionnaire/choices';
import {KnownAmounts} from '../questionnaire/KnownAmounts';
import {QuestionFrame} from '../questionnaire/QuestionFrame';
import {useAmountAnswer} from '../questionnaire/useAmountAnswer';

export function RealEstate() {
  const {known, isAsked, isEmpty, isBlocked, store, field} = useAmountAnswer('real_estate_form');
  const chosen = useAppSelector(({form}) => form.includeRealEstate);
  const needsValue = isAsked && chosen.key === YES.key;
  const isIncomplete = needsValue && (isEmpty || isBlocked);
  return (
    <QuestionFrame
      step="real_estate_form"
      isBlocked={isIncomplete}
      canSkip={!isIncomplete}
      // After a "No", clear the value, because the plan counts every value that it finds.
      store={needsValue ? store : () => dispatch(formActions.setExternalRealEstateAmount(''))}
    >
      <KvRadioGroup
        options={isAsked ? [YES, NO] : [YES]}
        selectedOption={isAsked ? chosen : YES}
        onClickHandler={option => dispatch(formActions.setExternalRealEstateCheck(option))}
      />
      <KnownAmounts known={known} />
      {needsValue && (
        <View style={a.mt16}>
          <AmountField {...field} label="What is the estimated value of your property?" />
        </View>
      )}
    </QuestionFrame>
  );
}
