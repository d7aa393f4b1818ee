import type {ReactNode} from 'react';
import {View} from 'react-native';
import {atomicStyles} from '#/components/primary/vantile/atomicStyles';
import {VisibleRows} from '#/components/VisibleRows';
import type {AuditExitFund} from '../records';

type Props<Fund> = {funds: readonly Fund[]; renderCard: (fund: Fund) => ReactNode};

const CARD_HEIGHT = 120;

/** Draws hundreds of exits as they come near the screen. The page around it must call `pageMoved`. */
export const ExitList = <Fund extends AuditExitFund>({funds, renderCard}: Props<Fund>) => (
  <VisibleRows
    rows={funds}
    rowHeight={CARD_HEIGHT}
    keyOf={({folioNumber, fundCode}) => `${folioNumber}-${fundCode}`}
    renderRow={fund => (
      <View testID="recommended-exit-funds" style={atomicStyles.pb8}>
        {renderCard(fund)}
      </View>
    )}
  />
);
