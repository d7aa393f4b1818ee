import {ActiveExternalWealth} from '#/components/icons/ActiveExternalWealth';
import {BankLiabilityInsurancePlaceHolder} from '#/components/icons/BankLiabilityInsurancePlaceHolder';
import {EPFLogo} from '#/components/icons/EPFLogo';
import {RealEstatePlaceHolder} from '#/components/icons/RealEstatePlaceHolder';
import {getSchemeIdFromProductForIcon} from '#/features/portfolio/wealth/schemeCodes';
import type {HoldingRow} from '#/features/portfolio/wealth/udsRecords';
import {type AssetRow, assetKindOf, isEpfLinked} from '../assetRows';
import type {CatalogueLogos} from '../hooks/useCatalogueLogos';
import {RemoteLogo} from './RemoteLogo';

export const LOGO_SIZE = {width: 44, height: 44};

type Props = {
  row: AssetRow;
  logos: CatalogueLogos;
  /** Shows a house for a property, as the list of several records does. */
  showsHouse?: boolean;
};

export function AssetLogo({row, logos: {banks, schemes}, showsHouse = false}: Props) {
  const placeholder = <BankLiabilityInsurancePlaceHolder {...LOGO_SIZE} />;
  const remote = (uri?: string | null) => (
    <RemoteLogo uri={uri} size={LOGO_SIZE.width} fallback={placeholder} />
  );
  const kind = assetKindOf(row);
  if (kind === 'deposit') {
    const issuer = String((row as HoldingRow).issuer_id);
    return remote(banks.find(({bank_id}) => String(bank_id) === issuer)?.bank_logo_url);
  }
  if (kind === 'scheme') {
    const id = getSchemeIdFromProductForIcon(row.product);
    return remote(schemes.find(({scheme_id}) => Number(scheme_id) === id)?.logo_url);
  }
  if (isEpfLinked(row)) return <EPFLogo {...LOGO_SIZE} />;
  if (kind === 'insurance' || kind === 'loan') return placeholder;
  if (kind === 'property' && showsHouse) return <RealEstatePlaceHolder {...LOGO_SIZE} />;
  return <ActiveExternalWealth {...LOGO_SIZE} />;
}
