import {useState} from 'react';
import {capitalizeWords} from '#/domain/utilities';
import {OTHER_LOANS_PRODUCT_GROUP} from '#/features/portfolio/wealth/aggregationKeys';
import {getLiabilitiesGroupedByProduct} from '#/features/portfolio/wealth/holdings';
import type {LiabilityAccountRow} from '#/features/portfolio/wealth/udsRecords';
import {useStackNavigation} from '#/state/hooks';
import {useAppDispatch, useAppSelector} from '#/state/store';
import {clearAssetForm} from '../assetActions';
import {AssetSheet} from '../components/AssetSheet';
import {ProductGroupSection} from '../components/ProductGroupSection';
import {SavedSheet} from '../components/SavedSheet';
import {loanTypeOf} from '../loans/constants';
import {liabilityActions} from '../loans/slice';

const INVITATION = {
  title: 'Track your loans in one place',
  description: 'Add your existing loans to get an accurate view of your net worth.',
  ctaText: 'Add Loans',
};

export function LiabilitiesSection() {
  const dispatch = useAppDispatch();
  const navigation = useStackNavigation();
  const groups = useAppSelector(getLiabilitiesGroupedByProduct);
  const [chosen, setChosen] = useState<LiabilityAccountRow>();
  const [isShown, setShow] = useState(false);

  function add(type = '') {
    clearAssetForm('loan');
    dispatch(liabilityActions.setLiabilityType(type));
    navigation.navigate('liability');
  }

  function choose(row: LiabilityAccountRow) {
    setChosen(row);
    setShow(true);
  }

  return (
    <>
      <ProductGroupSection
        sectionTitle="Loans"
        productGroup="Loans"
        instruments={[]}
        zeroState={{...INVITATION, ctaClick: () => add()}}
      />
      {Object.entries(groups)
        .filter(([, loans]) => Object.keys(loans).length > 0)
        .map(([group, loans]) => (
          <ProductGroupSection
            key={group}
            productGroup={group}
            instruments={loans}
            hasZeroState={!(group in OTHER_LOANS_PRODUCT_GROUP)}
            zeroState={{ctaClick: () => add(group)}}
            singleClickHandler={choose}
          />
        ))}
      <UpdateLiability loan={chosen} isShown={isShown} onClose={() => setShow(false)} />
      <SavedSheet
        kind="loan"
        added={{title: 'Loan added', description: 'We have added the loan to your Kovantra net worth.'}}
        updated={{title: 'Loan updated', description: 'We have updated the loan in your Kovantra net worth.'}}
      />
    </>
  );
}

type SheetProps = {loan?: LiabilityAccountRow; isShown: boolean; onClose: () => void};

function UpdateLiability({loan, isShown, onClose}: SheetProps) {
  const [name, group] = [loan?.name ?? '', loan?.product_group ?? ''];
  const groupLabel = useAppSelector(state => state.uds.generalLabels.product_group?.[group]);
  return (
    <AssetSheet
      asset={loan}
      isOpen={isShown}
      onClose={onClose}
      header={`${name} ${capitalizeWords(groupLabel)}`}
      update={group in OTHER_LOANS_PRODUCT_GROUP ? undefined : {title: 'Update Loan'}}
      remove={{title: 'Delete Account', subTitle: 'Delete this loan from Kovantra'}}
      question={{
        title: 'Delete Account?',
        message:
          'Your loan linked to this account will be removed from your Kovantra net worth. Do you want to continue?',
      }}
      waitMessage={`Deleting ${name} ${loanTypeOf(loan?.product)?.label ?? ''} ....`}
      toast="Loan Deleted"
    />
  );
}
