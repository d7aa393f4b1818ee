import {View} from 'react-native';
import {atomicStyles} from '#/components/primary/vantile/atomicStyles';
import {baseColors} from '#/components/primary/vantile/baseColors';
import {KvRadioGroup} from '#/components/primary/vantile/choices/KvRadioGroup';
import {KvDividerHorizontal} from '#/components/primary/vantile/layout/KvDividerHorizontal';
import {ChoiceLabel} from '../components/ChoiceLabel';

export type UpiGroup = {
  headerText?: string;
  actions: {key: string; label: string; description: string; testID?: string}[];
};

type Props = {availableApps: UpiGroup[]; selectedKey?: string; intentSelection: (key: string) => void};

/** The addresses that a UPI request can go to. */
export function IntentBasedApps({availableApps, selectedKey, intentSelection}: Props) {
  return availableApps.map(({headerText, actions}, place) => (
    <View key={actions[0]?.key}>
      {place > 0 && (
        <View style={[atomicStyles.mt20, atomicStyles.mb32]}>
          <KvDividerHorizontal
            variant="centerAligned"
            justifyTextCenter
            dividerColor={baseColors.gray_300}
            disabled
          >
            or
          </KvDividerHorizontal>
        </View>
      )}
      <KvRadioGroup
        headerText={headerText}
        options={actions.map(({key, testID, label, description}) => ({
          key,
          testID,
          label: <ChoiceLabel title={label} description={description} />,
        }))}
        selectedOption={{key: selectedKey}}
        onClickHandler={({key}) => intentSelection(key)}
      />
    </View>
  ));
}
