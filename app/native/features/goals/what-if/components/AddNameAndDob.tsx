import {ScrollView, StyleSheet, View} from 'react-native';
import {atomicStyles as a} from '#/components/primary/vantile/atomicStyles';
import {KvButton} from '#/components/primary/vantile/buttons/KvButton';
import {NameAndDobFields} from '#/features/financial-plan/components/NameAndDobFields';
import {financialPlanEvents} from '#/features/financial-plan/events';
import {useAddNameAndDob} from '#/features/financial-plan/hooks/useAddNameAndDob';
import {useOnMount} from '#/state/hooks';
import {CREATION_KEYS} from '../constants';

export function AddNameAndDob({buttonAction}: {buttonAction: (key: string) => void}) {
  const form = useAddNameAndDob(() => buttonAction(CREATION_KEYS.nameEntered));
  useOnMount(
    () => void financialPlanEvents.onLoad.financialPlanSurvey({survey_step: 'name-dob', step_count: 0}),
  );
  return (
    <ScrollView style={[styles.card, a.borderTopGray100]} keyboardShouldPersistTaps="handled">
      <View style={a.pa16}>
        <NameAndDobFields form={form} nameLabel="What’s your name?" isBordered />
        <View style={a.mt16}>
          <KvButton
            testID="button-select-purchaseyear"
            disabled={form.isButtonDisabled}
            onPress={form.handleFooterAction}
          >
            Continue
          </KvButton>
        </View>
      </View>
    </ScrollView>
  );
}

// Can shrink and scroll if the keyboard leaves too little room.
const styles = StyleSheet.create({card: {flexGrow: 0, flexShrink: 1}});
