import {Image} from 'expo-image';
import {type ReactNode, useState} from 'react';
import {ActiveExternalWealth} from '#/components/icons/ActiveExternalWealth';
import {BankLiabilityInsurancePlaceHolder} from '#/components/icons/BankLiabilityInsurancePlaceHolder';
import {EPFLogo} from '#/components/icons/EPFLogo';
import {KovantraAvatar} from '#/components/icons/KovantraAvatar';
import {RealEstatePlaceHolder} from '#/components/icons/RealEstatePlaceHolder';
import {useCatalogue} from '#/features/member-assets/useCatalogue';
import {
  INSTRUMENT_PRODUCT_GROUP,
  INSURANCE_PRODUCT_GROUP,
  MANAGED_BY,
} from '#/features/portfolio/wealth/aggregationKeys';
import {getSchemeIdFromProductForIcon} from '#/features/portfolio/wealth/schemeCodes';
import {classOf, type Holding} from './rows';

const {MUTUAL_FUNDS, BANK_ACCOUNTS, GOVERNMENT_SAVINGS, REAL_ESTATE} = INSTRUMENT_PRODUCT_GROUP;

/** The lists that contain the logos' addresses. Each is empty until it has loaded. */
export const useHoldingLogos = () => ({
  fundHouses: useCatalogue('amcListCatalogue'),
  banks: useCatalogue('bankList'),
  schemes: useCatalogue('governmentSchemesList'),
});

export type Logos = ReturnType<typeof useHoldingLogos>;

/** The logo of a holding's fund house, bank or scheme, or else an icon for its kind. */
export function HoldingLogo({holding, logos}: {holding: Holding; logos: Logos}) {
  const uri = addressOf(holding, logos);
  // Stores the address that failed, because a long list reuses this component for other holdings.
  const [broken, setBroken] = useState<string>();
  if (!uri || uri === broken) return iconOf(holding);
  const size = holding.product_group === MUTUAL_FUNDS ? 32 : 33;
  return (
    <Image
      source={{uri}}
      recyclingKey={uri}
      contentFit="contain"
      alt=""
      onError={() => setBroken(uri)}
      style={{width: size, height: size, borderRadius: 6}}
    />
  );
}

function addressOf({product_group, issuer_id, product}: Holding, {fundHouses, banks, schemes}: Logos) {
  if (product_group === MUTUAL_FUNDS)
    return fundHouses.find(({amc_code}) => amc_code === issuer_id)?.amc_icon;
  if (product_group === BANK_ACCOUNTS)
    return banks.find(({bank_id}) => String(bank_id) === String(issuer_id))?.bank_logo_url;
  if (product_group !== GOVERNMENT_SAVINGS) return undefined;
  const scheme = getSchemeIdFromProductForIcon(product);
  return schemes.find(({scheme_id}) => Number(scheme_id) === scheme)?.logo_url;
}

function iconOf({product_group, managed_by}: Holding): ReactNode {
  if (product_group === MUTUAL_FUNDS && managed_by === MANAGED_BY.KOVANTRA) return <KovantraAvatar />;
  if (product_group === REAL_ESTATE) return <RealEstatePlaceHolder width={24} height={24} />;
  if (product_group === INSURANCE_PRODUCT_GROUP.PF_LINKED_INSURANCE)
    return <EPFLogo width={30} height={30} />;
  const isOfInstitution =
    product_group === BANK_ACCOUNTS ||
    product_group === GOVERNMENT_SAVINGS ||
    classOf(product_group) !== 'investment';
  const Icon = isOfInstitution ? BankLiabilityInsurancePlaceHolder : ActiveExternalWealth;
  return <Icon width={24} height={24} />;
}
