import {useDeferredValue} from 'react';
import {GoHome} from '#/components/GoHome';
import {Loader} from '#/components/overlay/Loader';
import {pageMoved} from '#/components/pageMoves';
import {baseColors} from '#/components/primary/vantile/baseColors';
import {KvFooterButton} from '#/components/primary/vantile/buttons/KvFooterButton';
import {AppLayout} from '#/components/primary/vantile/layout/AppLayout';
import {useFirstPaint} from '#/components/useFirstPaint';
import {getGovtSchemeList, govtSchemesActions} from '#/features/member-assets/schemes/slice';
import {INSTRUMENT_PRODUCT_GROUP} from '#/features/portfolio/wealth/aggregationKeys';
import {quietly} from '#/services/quietly';
import {useOnMount} from '#/state/hooks';
import type {ScreenProps} from '#/state/routes';
import {useAppDispatch, useAppSelector} from '#/state/store';
import {TopBlock, TopText} from '../components/TopBlock';
import {ProductSections} from '../product/ProductSections';
import {ProductSummary} from '../product/ProductSummary';
import {describeProduct} from '../product/productRules';
import {useDeletionToast} from '../product/useDeletionToast';
import {useProductAction} from '../product/useProductAction';
import {useProductLabel} from '../product/useProductLabel';

type Props = ScreenProps<'wealth_product_screen'>;

/** What the family, a member or a plan holds in one product group. */
export function WealthProductScreen({route: {params}}: Props) {
  // Deferred, so that the screen opens at once, and its content follows.
  const isDue = useDeferredValue(true, false);
  if (!params?.product_group) return <GoHome />;
  return isDue && <Product key={params.product_group} {...params} />;
}

function Product({
  product_group,
  offering,
  member_id,
  member_group_id,
  source,
  selectedTab,
}: Props['route']['params']) {
  const dispatch = useAppDispatch();
  const view = {product_group, offering, member_id, member_group_id};
  const label = useProductLabel(product_group);
  const action = useProductAction(view, label);
  const isAwaited = useAppSelector(({uds}) => uds.isLoading && !uds.investmentSummaryResponse);
  const isReady = useFirstPaint() && !isAwaited;
  useDeletionToast(product_group);
  useOnMount(() => {
    if (product_group === INSTRUMENT_PRODUCT_GROUP.MUTUAL_FUNDS) return;
    quietly(() => dispatch(getGovtSchemeList()));
    return () => void dispatch(govtSchemesActions.invalidate());
  });

  return (
    <AppLayout
      title={label}
      headerBackgroundColor={baseColors.white}
      onScroll={pageMoved}
      onContentSizeChange={pageMoved}
      footerSection={action && <KvFooterButton buttonActions={[action]} />}
    >
      <TopBlock>
        <TopText>{describeProduct(product_group, label)}</TopText>
        {isReady && <ProductSummary view={view} source={source} />}
      </TopBlock>
      {isReady ? (
        <ProductSections view={view} source={source} selectedTab={selectedTab} />
      ) : (
        <Loader isLoaderShown noHeight />
      )}
    </AppLayout>
  );
}
