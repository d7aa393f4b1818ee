import {useState} from 'react';
import {View} from 'react-native';
import {atomicStyles} from '#/components/primary/vantile/atomicStyles';
import {KvButton} from '#/components/primary/vantile/buttons/KvButton';
import {AmountField} from '#/components/primary/vantile/inputs/AmountField';
import {KvBottomSheet} from '#/components/primary/vantile/sheets/KvBottomSheet';
import {SheetTitle} from '#/components/primary/vantile/sheets/SheetTitle';
import type {FundEntry} from '#/domain/instructionForm';
import {FundCard} from '#/features/funds/components/FundCard';
import {logoOf} from '../wizard/funds';
import {openFactsheet} from './InvestedFund';

type Props = {
  /** Open while there is one. */
  fund: FundEntry | undefined;
  subHeading: string;
  errorOf: (amount: number, fund: FundEntry) => string;
  onAmountChange: () => void;
  onCTAClick: (amount: number, fund: FundEntry) => void;
  onDismiss: () => void;
};

const HEADING = 'Invest in this fund';

/** Changes what goes into one fund. */
export const InvestmentModal = ({fund, ...props}: Props) => (
  <KvBottomSheet
    open={!!fund}
    onDismiss={props.onDismiss}
    label={HEADING}
    testID="invest-customise-fund-modal"
  >
    {fund && <FundAmount key={fund.id} fund={fund} {...props} />}
  </KvBottomSheet>
);

function FundAmount({
  fund,
  subHeading,
  errorOf,
  onAmountChange,
  onCTAClick,
  onDismiss,
}: Props & {fund: FundEntry}) {
  const [amount, setAmount] = useState(fund.amount);
  const error = errorOf(amount, fund);
  return (
    <View style={atomicStyles.px12}>
      <SheetTitle isCentred title={HEADING}>
        {subHeading}
      </SheetTitle>
      <View style={atomicStyles.mb24}>
        <FundCard
          isLightBackground
          name={fund.name}
          logo={logoOf(fund)}
          onCardPress={() => {
            onDismiss();
            openFactsheet(fund);
          }}
        />
      </View>
      <AmountField
        showContainerBorder
        testID="input-fund-amount"
        label="Investment amount"
        placeholder="Enter investment amount"
        value={amount}
        error={error}
        onChangeValue={digits => {
          setAmount(Number(digits));
          onAmountChange();
        }}
      />
      <KvButton
        testID="button-fund-amount"
        disabled={!amount || !!error}
        onPress={() => onCTAClick(amount, fund)}
      >
        Add Fund
      </KvButton>
    </View>
  );
}
