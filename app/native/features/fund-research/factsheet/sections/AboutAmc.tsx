import {View} from 'react-native';
import {atomicStyles} from '#/components/primary/vantile/atomicStyles';
import {KvDividerHorizontal} from '#/components/primary/vantile/layout/KvDividerHorizontal';
import {KvSize15Weight440, TypographyColors} from '#/components/primary/vantile/typography';
import type {FundHouse} from '#/features/funds/records';
import {composeMail} from '#/platform/mail';
import {openExternalLink} from '#/services/analytics/urls';
import {phoneNumbersIn} from '../figures';
import {LinkRow} from './LinkRow';

/** The fund house and its contacts. The phone itself asks before it dials. */
export function AboutAmc({amcDetails}: {amcDetails?: FundHouse | null}) {
  const {short_desc, amc_email, amc_phone} = amcDetails ?? {};
  return (
    <>
      {short_desc ? (
        <View style={atomicStyles.pb16}>
          <KvSize15Weight440 color={TypographyColors.weak} isParagraph>
            {short_desc}
          </KvSize15Weight440>
        </View>
      ) : null}
      <KvDividerHorizontal />
      {amc_email ? (
        <LinkRow testID="amc-email" open={() => composeMail({to: amc_email})}>
          Send an Email
        </LinkRow>
      ) : null}
      {phoneNumbersIn(amc_phone).map(({written, dial}) => (
        <LinkRow key={written} testID="amc-phone" open={() => openExternalLink(`tel:${dial}`)}>
          {`Call ${written}`}
        </LinkRow>
      ))}
    </>
  );
}
