import {View} from 'react-native';
import {atomicStyles as a} from '#/components/primary/vantile/atomicStyles';
import {shortAmount} from '#/domain/amounts';
import {BROKER_TYPES} from '../constants';
import type {InvestorTransactions} from '../selectors';
import {AccountRows} from './AccountRows';
import {InvestorLine} from './InvestorLine';

/** What each investor has ordered. */
export const CompletedActionCard = ({
  transactionSummary,
}: {
  transactionSummary: Record<string, InvestorTransactions>;
}) =>
  Object.entries(transactionSummary).map(
    ([id, {investorName, imageUrl, internalExitAmount, externalExitAmount}]) => (
      <View key={id} style={[a.cardContainer, a.bgWhite, a.gap16]}>
        <InvestorLine name={investorName} image={imageUrl} nameTestID="card-completed-action-investor-name">
          {`Reviewed ${shortAmount(internalExitAmount + externalExitAmount)}`}
        </InvestorLine>
        <AccountRows
          accounts={[
            {type: BROKER_TYPES.INTERNAL, exitAmount: internalExitAmount},
            {type: BROKER_TYPES.EXTERNAL, exitAmount: externalExitAmount},
          ].filter(({exitAmount}) => exitAmount !== 0)}
        />
      </View>
    ),
  );
