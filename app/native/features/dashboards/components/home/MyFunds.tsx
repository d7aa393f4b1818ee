import {View} from 'react-native';
import {atomicStyles} from '#/components/primary/vantile/atomicStyles';
import {PRODUCTS} from '#/domain/investConstants';
import {getAllMembersSelector} from '#/domain/members';
import {KvAccountSwitcher} from '#/features/portfolio/components/KvAccountSwitcher';
import {INSTRUMENT_PRODUCT_GROUP} from '#/features/portfolio/wealth/aggregationKeys';
import {ProductHoldings} from '#/features/wealth/components/ProductHoldings';
import {useAppSelector} from '#/state/store';
import {SectionHeading} from '../SectionHeading';

type Props = {
  /** Offers "all investors" too. */
  showAll?: boolean;
  isAssisted?: boolean;
};

/** The mutual funds of one investor or of all. */
export const MyFunds = ({showAll, isAssisted}: Props) => (
  <ProductHoldings
    {...useChosenInvestor()}
    productGroup={INSTRUMENT_PRODUCT_GROUP.MUTUAL_FUNDS}
    isAssisted={isAssisted}
    heading={
      <View style={atomicStyles.flexRow}>
        {/* Aligned with the switcher's text. */}
        <View style={{paddingTop: 16, marginBottom: -4}}>
          <SectionHeading>My Funds</SectionHeading>
        </View>
        <KvAccountSwitcher isLite productType={PRODUCTS.MF} showAll={showAll} />
      </View>
    }
  />
);

/** Members with the same PAN are the same person, so their accounts are shown together. */
function useChosenInvestor() {
  const member_id = useAppSelector(state => state.user.selectedProductAccount?.member_id) ?? null;
  const members = useAppSelector(getAllMembersSelector);
  const pan = members.find(({id}) => id === member_id)?.pan_hash;
  const isShared = pan && members.filter(({pan_hash}) => pan_hash === pan).length > 1;
  return {member_id, member_group_id: isShared ? pan : null};
}
