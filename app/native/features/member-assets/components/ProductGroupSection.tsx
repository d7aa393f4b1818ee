import {createContext, use} from 'react';
import {View} from 'react-native';
import {ChevronRight} from '#/components/icons/ChevronRight';
import {atomicStyles} from '#/components/primary/vantile/atomicStyles';
import {KvButton} from '#/components/primary/vantile/buttons/KvButton';
import {BaseStackCard} from '#/components/primary/vantile/cards/BaseStackCard';
import {InstrumentCard} from '#/components/primary/vantile/cards/InstrumentCard';
import {Skeleton} from '#/components/Skeleton';
import {changeUndescoreToWord} from '#/domain/utilities';
import {useStackNavigation} from '#/state/hooks';
import {useAppSelector} from '#/state/store';
import {type AssetRow, productLabelOf} from '../assetRows';
import {useCatalogueLogos} from '../hooks/useCatalogueLogos';
import {AssetLogo} from './AssetLogo';
import {HubSection} from './HubSection';

type ZeroState = {title?: string; description?: string; ctaText?: string; ctaClick?: () => void};

type Props<Row> = {
  /** Shown instead of the group's label. */
  sectionTitle?: string;
  productGroup: string;
  /** The member's rows, grouped by name. */
  instruments: Record<string, Row[]> | never[];
  /** If true, records can be added here: by an invitation while there are none, and later by a button. */
  hasZeroState?: boolean;
  zeroState?: ZeroState;
  singleClickHandler?: (row: Row, productGroup: string) => void;
};

/** Whether it isn't known yet what is held. Nobody is invited then to add what may be there. */
export const AreHoldingsAwaited = createContext(false);

/** A member's holdings in one product group. */
export function ProductGroupSection<Row extends AssetRow>({
  sectionTitle,
  productGroup,
  instruments,
  hasZeroState = true,
  zeroState,
  singleClickHandler,
}: Props<Row>) {
  const label = useAppSelector(state => state.uds.generalLabels.product_group?.[productGroup] ?? '');
  const isAwaited = use(AreHoldingsAwaited);
  const groups: [string, Row[]][] = Object.entries(instruments);
  if (!hasZeroState && groups.length === 0) return null;
  const title = changeUndescoreToWord(sectionTitle) || label;
  if (isAwaited && groups.length === 0)
    return (
      <HubSection title={title}>
        <Awaited />
      </HubSection>
    );
  return (
    <HubSection title={title}>
      {groups.length === 0 ? (
        <InstrumentCard
          title={zeroState?.title}
          description={zeroState?.description ?? ''}
          ctaTxt={zeroState?.ctaText}
          ctaClick={zeroState?.ctaClick}
          testID={`card-${productGroup}`}
        />
      ) : (
        <Rows
          groups={groups}
          productGroup={productGroup}
          onChoose={row => singleClickHandler?.(row as Row, productGroup)}
        />
      )}
      {hasZeroState && groups.length > 0 && (
        <KvButton variant="tertiaryWhite" testID={`button-${productGroup}`} onPress={zeroState?.ctaClick}>
          {`Add ${label}`}
        </KvButton>
      )}
    </HubSection>
  );
}

const Awaited = () => (
  <View style={[atomicStyles.cardContainer, atomicStyles.bgWhite, atomicStyles.gap12]}>
    <Skeleton height={16} width="50%" />
    <Skeleton height={15} width="80%" />
  </View>
);

type RowsProps = {groups: [string, AssetRow[]][]; productGroup: string; onChoose: (row: AssetRow) => void};

function Rows({groups, productGroup, onChoose}: RowsProps) {
  const navigation = useStackNavigation();
  const labels = useAppSelector(state => state.uds.generalLabels.product);
  const logos = useCatalogueLogos();
  return (
    <View style={{gap: 1}}>
      {groups.map(([name, rows], place) => {
        const [first = {}] = rows;
        const title = changeUndescoreToWord(name);
        const isSingle = rows.length === 1;
        const openList = () =>
          navigation.navigate('product_middleware_screen', {
            title,
            instruments: rows,
            productGroup,
            singleClickHandler: onChoose,
          });
        return (
          <BaseStackCard
            key={name}
            id={place}
            listLength={groups.length}
            testID={`${isSingle ? 'single' : 'middleware'}-click-${productGroup}-${place}`}
            onClick={isSingle ? () => onChoose(first) : openList}
            item={{
              text: title,
              description: isSingle ? productLabelOf(first, labels) : `${rows.length} accounts`,
              startIcon: <AssetLogo row={first} logos={logos} />,
              endIcon: <ChevronRight />,
            }}
          />
        );
      })}
    </View>
  );
}
