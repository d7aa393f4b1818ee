import type {ComponentType, ReactNode} from 'react';
import {View} from 'react-native';
import {AboutAMC} from '#/components/icons/AboutAMC';
import {AssetAllocations} from '#/components/icons/AssetAllocations';
import {AssetAllocationsBySector} from '#/components/icons/AssetAllocationsBySector';
import {FundReturn} from '#/components/icons/FundReturn';
import {SchemeInformationIcon} from '#/components/icons/SchemeInformationIcon';
import {WhyIsRecommended} from '#/components/icons/WhyIsRecommended';
import {SAccordion} from '#/components/primary/vantile/accordions/SAccordion';
import {SAccordionBody} from '#/components/primary/vantile/accordions/SAccordionBody';
import {SAccordionHeader} from '#/components/primary/vantile/accordions/SAccordionHeader';
import {SAccordionItem} from '#/components/primary/vantile/accordions/SAccordionItem';
import {atomicStyles as a} from '#/components/primary/vantile/atomicStyles';
import {KvButton} from '#/components/primary/vantile/buttons/KvButton';
import {KvSize16Weight520} from '#/components/primary/vantile/typography';
import type {AdvisoryOpinions, FundHouse, FundRecord} from '#/features/funds/records';
import {inAppWebLink} from '#/features/offerings/pricingFaqs';
import {openUrl} from '#/platform/links';
import {WEB_DOMAIN} from '#/services/config';
import {useIsCompareOn} from '../hooks/useExperiment';
import {AboutAmc} from './sections/AboutAmc';
import {AllocationbySectors} from './sections/AllocationbySectors';
import {AssetAllocation} from './sections/AssetAllocation';
import {FundAnalysis} from './sections/FundAnalysis';
import {FundReturns} from './sections/FundReturns';
import {SchemeInformation} from './sections/SchemeInformation';

type Props = {
  factSheetData: FundRecord;
  advisoryOpinions: AdvisoryOpinions | null;
  amcDetails?: FundHouse | null;
  closeFactsheet: () => void;
};

/** The lower half of the factsheet. Only one of its sections is open at a time. */
export function FundPerformance({factSheetData: fund, advisoryOpinions, amcDetails, closeFactsheet}: Props) {
  const isCompareOn = useIsCompareOn();
  const sectors = fund.sectorwise_holding ?? [];
  const displayAllocationBySectors = sectors.length > 0;

  function compare() {
    closeFactsheet();
    openUrl(inAppWebLink(`${WEB_DOMAIN}/mutual-fund/compare/${encodeURIComponent(fund.fund_slug ?? '')}`));
  }

  return (
    <View style={[a.px12, a.pt20, a.pb16]}>
      {isCompareOn && (
        <KvButton variant="tertiaryWhite" additionalStyles={a.mb20} onPress={compare}>
          Compare Fund
        </KvButton>
      )}
      <SAccordion openSingle>
        {section(
          'why-we-recommend',
          WhyIsRecommended,
          'Fund Analysis',
          <FundAnalysis factSheetData={fund} advisoryOpinions={advisoryOpinions} />,
        )}
        {section('fund-returns', FundReturn, 'Fund Returns', <FundReturns factSheetData={fund} />)}
        {section(
          'scheme-information',
          SchemeInformationIcon,
          'Scheme Information',
          <SchemeInformation schemeDetails={fund} />,
        )}
        {section(
          'asset-allocation',
          AssetAllocations,
          'Asset Allocation',
          <AssetAllocation composition={fund.composition} />,
        )}
        {displayAllocationBySectors &&
          section(
            'allocation-by-sectors',
            AssetAllocationsBySector,
            'Allocation by Sectors',
            <AllocationbySectors sectorwiseHoldings={sectors} />,
          )}
        {section('about-amc', AboutAMC, 'About the AMC', <AboutAmc amcDetails={amcDetails} />)}
      </SAccordion>
    </View>
  );
}

// A function and not a component, because the accordion needs the items as its direct children.
const section = (key: string, Icon: ComponentType, title: string, body: ReactNode) => (
  <SAccordionItem key={key} containerStyle={a.mb12}>
    <SAccordionHeader containerStyle={[a.pa16, a.alignItemsCenter]}>
      <View style={[a.flexRowVerticalCenter, a.gap12]}>
        <Icon />
        <KvSize16Weight520>{title}</KvSize16Weight520>
      </View>
    </SAccordionHeader>
    <SAccordionBody containerStyle={[a.bgWhite, a.px16]}>{body}</SAccordionBody>
  </SAccordionItem>
);
