import {View} from 'react-native';
import {ChevronRight} from '#/components/icons/ChevronRight';
import {atomicStyles} from '#/components/primary/vantile/atomicStyles';
import {BaseStackCard} from '#/components/primary/vantile/cards/BaseStackCard';
import {AppLayout} from '#/components/primary/vantile/layout/AppLayout';
import {KvSize15Weight440, TypographyColors} from '#/components/primary/vantile/typography';
import {capitalizeWords, changeUndescoreToWord} from '#/domain/utilities';
import type {PickedHolding} from '#/features/external-assets/importing/records';
import {getParams} from '#/state/navigationRef';
import type {ScreenProps} from '#/state/routes';
import {useAppSelector} from '#/state/store';
import {productLabelOf} from '../assetRows';
import {AssetLogo} from '../components/AssetLogo';
import {useCatalogueLogos} from '../hooks/useCatalogueLogos';

/** Policies and loans have no issuer, so their insurer or lender is shown. */
const nameOf = (row: Omit<PickedHolding, 'annotations'>) =>
  changeUndescoreToWord(row.issuer_name || row.instrument_name || row.insurer_name || row.name);

/** Lists the records that are combined into one row on a member's page. */
export function ProductGroupMiddlewareScreen(props: ScreenProps<'product_middleware_screen'>) {
  const {title, instruments, productGroup = '', singleClickHandler} = getParams(props);
  const memberName = useAppSelector(state => capitalizeWords(state.user.activeMember?.display_name));
  const labels = useAppSelector(state => state.uds.generalLabels.product);
  const logos = useCatalogueLogos();
  // Opened by a link there is no handler, and the list isn't the member's, so show nothing.
  const rows = typeof singleClickHandler === 'function' ? (instruments ?? []) : [];
  return (
    <AppLayout title={typeof title === 'string' ? title : ''}>
      <View style={[atomicStyles.px8, atomicStyles.mb24]}>
        <KvSize15Weight440 color={TypographyColors.weak}>{`For ${memberName}`}</KvSize15Weight440>
      </View>
      <View style={{gap: 1}}>
        {rows.map((row, place) => (
          <BaseStackCard
            key={place}
            id={place}
            listLength={rows.length}
            testID={`holding-${place}`}
            onClick={() => singleClickHandler?.(row, productGroup)}
            item={{
              text: nameOf(row),
              description: productLabelOf(row, labels),
              startIcon: <AssetLogo row={row} logos={logos} showsHouse />,
              endIcon: <ChevronRight />,
            }}
          />
        ))}
      </View>
    </AppLayout>
  );
}
