import {View} from 'react-native';
import {atomicStyles as a} from '#/components/primary/vantile/atomicStyles';
import {
  KvSize15Weight440,
  KvSize15Weight460,
  TypographyColors,
} from '#/components/primary/vantile/typography';
import {shortAmount} from '#/domain/amounts';
import type {PendingAction} from '../selectors';
import {ACCOUNT_NAMES} from './wording';

/** An investor's amounts for funds held here and elsewhere. */
export const AccountRows = ({accounts}: Pick<PendingAction, 'accounts'>) => (
  <View style={[a.dividerGray100, a.pt16, a.gap12]}>
    {accounts.map(({type, exitAmount}) => (
      <View key={type} style={[a.flexRowVerticalCenter, a.gap8]}>
        <View style={a.flexOne}>
          <KvSize15Weight440 isParagraph color={TypographyColors.weak}>
            {ACCOUNT_NAMES[type]}
          </KvSize15Weight440>
        </View>
        <KvSize15Weight460>{shortAmount(exitAmount)}</KvSize15Weight460>
      </View>
    ))}
  </View>
);
