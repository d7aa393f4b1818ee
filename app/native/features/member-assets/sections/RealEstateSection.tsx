import {useState} from 'react';
import {INSTRUMENT_PRODUCT_GROUP} from '#/features/portfolio/wealth/aggregationKeys';
import {getInvestmentsGroupedByProduct} from '#/features/portfolio/wealth/holdings';
import {useStackNavigation} from '#/state/hooks';
import {useAppDispatch, useAppSelector} from '#/state/store';
import {clearAssetForm} from '../assetActions';
import {lastUpdatedOn} from '../assetRows';
import {AssetSheet} from '../components/AssetSheet';
import {ProductGroupSection} from '../components/ProductGroupSection';
import {SavedSheet} from '../components/SavedSheet';
import {PROPERTY_DATE_FORMAT} from '../formValues';
import {realEstateActions} from '../property/slice';

const {REAL_ESTATE} = INSTRUMENT_PRODUCT_GROUP;

export function RealEstateSection() {
  const dispatch = useAppDispatch();
  const navigation = useStackNavigation();
  const memberId = useAppSelector(state => state.user.activeMember?.id);
  const properties = useAppSelector(state => getInvestmentsGroupedByProduct(state, REAL_ESTATE));
  const chosen = useAppSelector(state => state.realEstate.realEstateUpdate);
  const [isShown, setShow] = useState(false);

  function add() {
    clearAssetForm('property');
    navigation.navigate('real_estate', {memberId});
  }

  return (
    <>
      <ProductGroupSection
        productGroup={REAL_ESTATE}
        instruments={properties}
        zeroState={{
          title: 'Track your real estate investments',
          description: 'Add the value of your existing real estate to your overall wealth.',
          ctaText: 'Add Real Estate',
          ctaClick: add,
        }}
        singleClickHandler={row => {
          dispatch(realEstateActions.setRealEstate(row));
          setShow(true);
        }}
      />
      <AssetSheet
        asset={chosen}
        isOpen={isShown}
        onClose={() => setShow(false)}
        header={chosen.instrument_name}
        update={{
          title: 'Update Details',
          subTitle: lastUpdatedOn(chosen.record_date?.slice(0, 10), PROPERTY_DATE_FORMAT),
        }}
        remove={{title: 'Delete Property', subTitle: 'Delete this real estate from Kovantra'}}
        question={{
          title: 'Delete Property?',
          message:
            'Your real estate property will be removed from your Kovantra net worth. Do you want to continue?',
        }}
        waitMessage={`Deleting ${chosen.instrument_name ?? ''} Real Estate`}
        toast="Real Estate Deleted"
      />
      <SavedSheet
        kind="property"
        added={{
          title: 'Real estate added',
          description: 'We have added your existing real estate to reflect your Kovantra net worth.',
        }}
        updated={{
          title: 'Real estate updated',
          description: 'We have updated your existing real estate to reflect your Kovantra net worth.',
        }}
      />
    </>
  );
}
