import {StyleSheet, View} from 'react-native';
import {FailedLoad} from '#/components/FailedLoad';
import {ChevronRight} from '#/components/icons/ChevronRight';
import {imageAssets} from '#/components/imageAssets';
import {atomicStyles as a} from '#/components/primary/vantile/atomicStyles';
import {KvButton} from '#/components/primary/vantile/buttons/KvButton';
import {BaseCard} from '#/components/primary/vantile/cards/BaseCard';
import {KvSearchEmptyState} from '#/components/primary/vantile/inputs/KvSearchEmptyState';
import {KvSize15Weight460, TypographyColors} from '#/components/primary/vantile/typography';
import type {Feature, FundKey, ListedFund} from '#/features/funds/records';
import {Faqs} from '#/features/offerings/components/Faqs';
import {setContactUsModalOpen} from '#/state/contactUsSlice';
import {dispatch, useAppSelector} from '#/state/store';
import {FundList} from '../components/FundList';
import {FundReturnCard} from '../components/FundReturnCard';
import {ListHeading} from '../components/ListHeading';
import {globalSearchEvents} from '../events';
import {faqsAbout} from './faqs';
import {lookOf} from './featureLooks';
import {openFeature} from './features';

type Props = {
  text: string;
  features: readonly Feature[];
  /** Undefined if they couldn't be loaded. */
  funds?: readonly ListedFund[];
  openFund: (key: FundKey) => void;
  loadMore: () => void;
  retry: () => void;
};

const NONE: never[] = [];

/** Features, questions and funds that match a text. */
export function SearchResults({text, features, funds, openFund, loadMore, retry}: Props) {
  const {isLoadingMore, isNextPageLost} = useAppSelector(state => state.searchFund);
  const faqs = faqsAbout(text);
  if (features.length + faqs.length + (funds?.length ?? 1) === 0) return <NoMatch text={text} />;

  const header = (
    <View style={a.gap24}>
      {features.length > 0 && (
        <View>
          <ListHeading>Quick actions</ListHeading>
          <View style={a.gap12}>
            {features.map(feature => (
              <QuickActionSearchResultsCard key={feature.feature_name} feature={feature} />
            ))}
          </View>
        </View>
      )}
      {faqs.length > 0 && (
        <Faqs
          faq={faqs}
          sectionHeading="FAQs"
          sectionHeadingSmall
          hideTopMargin
          logClickEvent={globalSearchEvents.onClick.faqSearchClick}
        />
      )}
      {!funds && <FailedLoad what="these funds" onRetry={retry} />}
      {!!funds?.length && <ListHeading>{`Showing ${funds.length} funds`}</ListHeading>}
    </View>
  );
  return (
    <FundList
      header={header}
      funds={funds ?? NONE}
      card={fund => <FundReturnCard fund={fund} onCardPress={() => openFund({fundId: fund.fund_id})} />}
      isLoadingMore={isLoadingMore}
      isNextPageLost={isNextPageLost}
      onEndReached={loadMore}
    />
  );
}

const QuickActionSearchResultsCard = ({feature}: {feature: Feature}) => (
  <BaseCard
    testID="base-card-add-fund"
    roundLogo
    shouldCenterAlignText
    logo={lookOf(feature.icon).icon}
    primaryText={
      <KvSize15Weight460 color={TypographyColors.bold} isParagraph>
        {feature.feature_name}
      </KvSize15Weight460>
    }
    label={
      <View style={a.mb14}>
        <ChevronRight />
      </View>
    }
    onCardPress={() => openFeature(feature)}
  />
);

const NoMatch = ({text}: {text: string}) => (
  <View style={[a.px20, a.pt40]}>
    <KvSearchEmptyState
      icon={imageAssets.notFoundNoBackground}
      label={`No matches for "${text}"`}
      subLabel={'Try a different search term, or contact \n support for assistance'}
    />
    <KvButton
      variant="tertiaryLight"
      testID="contact_support"
      additionalStyles={styles.support}
      onPress={() => dispatch(setContactUsModalOpen(true))}
    >
      Contact Support
    </KvButton>
  </View>
);

const styles = StyleSheet.create({support: {width: 160, marginTop: 20}});
