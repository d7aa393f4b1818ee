import {type StyleProp, View, type ViewStyle} from 'react-native';
import {deviceOS} from '#/platform/os';
import {atomicStyles} from '../atomicStyles';
import {type ButtonProps, KvButton} from './KvButton';

export type ButtonAction = Omit<ButtonProps, 'children' | 'additionalStyles'> & {
  label?: string;
  hide?: boolean;
};

type Props = {
  buttonActions?: ButtonAction[];
  /** Side by side unless they stand in a column. */
  alignment?: 'column' | 'row';
  customStyle?: StyleProp<ViewStyle>;
};

export const KvFooterButton = ({buttonActions = [], alignment, customStyle}: Props) => (
  <View
    style={[
      atomicStyles.fullWidth,
      deviceOS() === 'ios' ? atomicStyles.pb12 : atomicStyles.pb28,
      customStyle,
    ]}
  >
    <View style={alignment === 'column' ? atomicStyles.flexColumn : atomicStyles.flexRow}>
      {buttonActions.map(
        ({label, hide, ...button}, place) =>
          !hide && (
            <KvButton
              // Not by its label: what has only just been drawn takes no finger, and this one was there before.
              key={place}
              {...button}
              additionalStyles={alignment === 'column' ? place > 0 && atomicStyles.mt12 : inRow(place)}
            >
              {label}
            </KvButton>
          ),
      )}
    </View>
  </View>
);

const inRow = (place: number) =>
  place > 0 ? [atomicStyles.ml12, atomicStyles.flexOne, {maxWidth: '56%'} as const] : atomicStyles.flexOne;
