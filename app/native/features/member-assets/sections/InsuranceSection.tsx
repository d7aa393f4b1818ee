import {useRef, useState} from 'react';
import {
  INSURANCE_PRODUCT_GROUP,
  OTHER_INSURANCE_PRODUCT_GROUP,
} from '#/features/portfolio/wealth/aggregationKeys';
import {getInsurancesGroupedByProduct} from '#/features/portfolio/wealth/holdings';
import type {InsurancePolicyRow} from '#/features/portfolio/wealth/udsRecords';
import {quietly} from '#/services/quietly';
import {useOnMount, useStackNavigation} from '#/state/hooks';
import {useAppDispatch, useAppSelector} from '#/state/store';
import {clearAssetForm, preparePolicyForm} from '../assetActions';
import {isEpfLinked} from '../assetRows';
import {AssetSheet} from '../components/AssetSheet';
import {ProductGroupSection} from '../components/ProductGroupSection';
import {SavedSheet} from '../components/SavedSheet';
import {InsuranceDeleteAlertData, UPDATE_OR_DELETE_INSURANCE_OPTION} from '../insurance/constants';
import {callGetInsuranceProvider, insuranceActions} from '../insurance/slice';

const {LIFE_INSURANCE} = INSURANCE_PRODUCT_GROUP;
const [UPDATE, DELETE] = UPDATE_OR_DELETE_INSURANCE_OPTION;

const ADDED = {
  title: 'Insurance added',
  description:
    "We've added your Insurance details. Your net worth has been updated based on the information you provided",
};
const UPDATED = {
  title: 'Insurance updated',
  description:
    "We've updated your Insurance details. Your net worth has been updated based on the information you provided",
};

export function InsuranceSection() {
  const dispatch = useAppDispatch();
  const navigation = useStackNavigation();
  const groups = useAppSelector(getInsurancesGroupedByProduct);
  const [chosen, setChosen] = useState<InsurancePolicyRow>();
  const [isShown, setShow] = useState(false);
  const formData = useRef<() => Promise<unknown>>(undefined);

  useOnMount(() => {
    quietly(() => dispatch(callGetInsuranceProvider()));
  });

  function add() {
    dispatch(insuranceActions.setIsEpfInsuranceAdded(!!groups[LIFE_INSURANCE]?.['Government Of India']));
    clearAssetForm('insurance');
    navigation.navigate('add_insurance');
  }

  function choose(policy: InsurancePolicyRow) {
    setChosen(policy);
    setShow(true);
    formData.current = preparePolicyForm();
  }

  const zeroState = {
    title: 'Track your insurance in one place',
    description: 'Add your existing insurance to provide easy access to your family members.',
    ctaText: 'Add Insurance',
    ctaClick: add,
  };
  return (
    <>
      {Object.entries(groups)
        // Life insurance is shown even if it is empty, because it then invites the member to add a policy.
        .filter(([group, policies]) => group === LIFE_INSURANCE || Object.keys(policies).length > 0)
        .map(([group, policies]) => (
          <ProductGroupSection
            key={group}
            productGroup={group}
            instruments={policies}
            hasZeroState={!(group in OTHER_INSURANCE_PRODUCT_GROUP)}
            zeroState={zeroState}
            singleClickHandler={choose}
          />
        ))}
      <UpdateInsurance
        policy={chosen}
        isShown={isShown}
        onClose={() => setShow(false)}
        formData={() => formData.current?.()}
      />
      <SavedSheet kind="insurance" added={ADDED} updated={UPDATED} />
    </>
  );
}

type SheetProps = {
  policy?: InsurancePolicyRow;
  isShown: boolean;
  onClose: () => void;
  formData: () => Promise<unknown> | undefined;
};

const UpdateInsurance = ({policy, isShown, onClose, formData}: SheetProps) => (
  <AssetSheet
    asset={policy}
    isOpen={isShown}
    onClose={onClose}
    formData={formData}
    header={policy && isEpfLinked(policy) ? 'Employees Deposit Linked Insurance' : policy?.insurer_name}
    update={
      (policy?.product_group ?? '') in OTHER_INSURANCE_PRODUCT_GROUP ? undefined : {title: UPDATE.title}
    }
    remove={DELETE}
    question={InsuranceDeleteAlertData}
    waitMessage={`Deleting ${policy?.insurer_name ?? ''} Insurance....`}
    toast="Insurance Removed"
  />
);
