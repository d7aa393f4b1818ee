import type {ReactNode} from 'react';
import {type StyleProp, View, type ViewStyle} from 'react-native';
import {INVESTMENT} from '#/domain/accountConstants';
import {capitalizeWords, pluralizeWord} from '#/domain/utilities';
import {CollapsibleComponent, type CollapsibleOption} from '../accordions/CollapsibleComponent';
import {atomicStyles} from '../atomicStyles';
import {KvButton} from '../buttons/KvButton';
import {KvDividerHorizontal} from '../layout/KvDividerHorizontal';
import {SAmount} from '../SAmount';
import {KvSize14Weight440, KvSize16Weight520, KvSize20Weight600, TypographyColors} from '../typography';
import {getCardTypeTextColor} from './getCardTypeTextColor';

type Props = {
  testID?: string;
  /** "Investment", "Withdrawal", "Switch", "STP" and the like. */
  cardType?: string;
  /** Rupees. */
  amount?: number | string;
  /** Who made the transaction. */
  bottomInfo?: string;
  /** The member's avatar. */
  rightSection?: ReactNode;
  collapsibleColumns?: CollapsibleOption[];
  /** Called by the button that lists the funds; no button without it. */
  bottomCta?: () => void;
  numberOfFunds?: number;
  cardBgColor?: StyleProp<ViewStyle>;
  borderStyle?: StyleProp<ViewStyle>;
};

/** The head of a transaction: what it is, how much, whose, and further facts that fold open. */
export const DetailsCard = ({
  testID,
  cardType,
  amount,
  bottomInfo,
  rightSection,
  collapsibleColumns,
  bottomCta,
  numberOfFunds,
  cardBgColor = atomicStyles.bgWhite,
  borderStyle = atomicStyles.br16,
}: Props) => (
  <View testID={testID} style={[borderStyle, cardBgColor, atomicStyles.fullWidth]}>
    <View style={[atomicStyles.flexRow, atomicStyles.justifyContentSpaceBetween, atomicStyles.pa16]}>
      <View style={atomicStyles.flexShrinkOne}>
        <KvSize16Weight520 color={getCardTypeTextColor(cardType)}>{cardType}</KvSize16Weight520>
        <View style={[atomicStyles.mt12, atomicStyles.mb4]}>
          <KvSize20Weight600>
            <SAmount testID="withdraw-amount">{amount}</SAmount>
          </KvSize20Weight600>
        </View>
        <View testID="text-details-card-name">
          <KvSize14Weight440 color={TypographyColors.weak}>
            {`${cardType === INVESTMENT ? 'by' : 'from'} ${capitalizeWords(bottomInfo)}`}
          </KvSize14Weight440>
        </View>
      </View>
      {rightSection}
    </View>
    {collapsibleColumns && collapsibleColumns.length > 0 && (
      <>
        <KvDividerHorizontal />
        <CollapsibleComponent collapsibleOptions={collapsibleColumns} />
      </>
    )}
    {bottomCta && (
      <>
        <KvDividerHorizontal />
        <KvButton variant="tertiary" testID={`${testID ?? ''}-btn-see-more`} onPress={() => bottomCta()}>
          {`View ${numberOfFunds} ${pluralizeWord('fund', numberOfFunds)}`}
        </KvButton>
      </>
    )}
  </View>
);
