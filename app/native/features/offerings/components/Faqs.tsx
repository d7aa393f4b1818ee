import {Fragment, useState} from 'react';
import {View} from 'react-native';
import {ChevronRight} from '#/components/icons/ChevronRight';
import {atomicStyles as a} from '#/components/primary/vantile/atomicStyles';
import {baseColors} from '#/components/primary/vantile/baseColors';
import {KvButton} from '#/components/primary/vantile/buttons/KvButton';
import {KvPressable} from '#/components/primary/vantile/buttons/KvPressable';
import {KvDividerHorizontal} from '#/components/primary/vantile/layout/KvDividerHorizontal';
import {KvBottomSheet} from '#/components/primary/vantile/sheets/KvBottomSheet';
import {
  KvSize15Weight440,
  KvSize15Weight460,
  KvSize15Weight520,
  KvSize20Weight600,
  TypographyColors,
} from '#/components/primary/vantile/typography';
import type {FaqItem} from '#/features/planner/faqItem';
import {openExternalLink} from '#/services/analytics/urls';
import {planEvents} from '../planEvents';

type Props = {
  faq: readonly FaqItem[];
  /** The plan that the questions are about. */
  offeringDetails?: {title?: string} | null;
  sectionHeading?: string;
  sectionHeadingSmall?: boolean;
  hideTopMargin?: boolean;
  /** The financial plan has no questions. */
  isFinancialPlan?: boolean;
  viewAllFAQsURL?: string;
  /** Takes the place of the section's own event. */
  logClickEvent?: () => void;
};

/** Questions as rows; a sheet gives the answer. */
export function Faqs({
  faq,
  offeringDetails,
  sectionHeading = 'Frequently Asked Questions',
  sectionHeadingSmall,
  hideTopMargin,
  isFinancialPlan,
  viewAllFAQsURL,
  logClickEvent,
}: Props) {
  const [isOpen, setIsOpen] = useState(false);
  // Kept after the closing, so that the sheet doesn't slide away empty.
  const [shown, setShown] = useState<FaqItem>();
  if (isFinancialPlan) return null;

  const setFAQContent = (item: FaqItem) => {
    if (logClickEvent) logClickEvent();
    else planEvents.onLoad.faqClick(item.question, offeringDetails?.title);
    setShown(item);
    setIsOpen(true);
  };

  return (
    <View style={!hideTopMargin && a.mt40}>
      <View style={[a.px8, a.mb16]}>
        {sectionHeadingSmall ? (
          <KvSize15Weight520 color={TypographyColors.base}>{sectionHeading}</KvSize15Weight520>
        ) : (
          <KvSize20Weight600 isParagraph>{sectionHeading}</KvSize20Weight600>
        )}
      </View>
      <View style={[a.bgWhite, a.cardRadius, a.px16]}>
        {faq.map((item, index) => (
          <Fragment key={item.question}>
            {index > 0 && <KvDividerHorizontal dividerColor={baseColors.gray_200} />}
            <KvPressable
              role="button"
              testID="faq-content-list"
              style={[a.flexRowVerticalCenter, a.gap12, a.py16]}
              onPress={() => setFAQContent(item)}
            >
              <View style={a.flexOne}>
                <KvSize15Weight460 isParagraph>{item.question}</KvSize15Weight460>
              </View>
              <ChevronRight />
            </KvPressable>
          </Fragment>
        ))}
        {viewAllFAQsURL ? (
          <>
            <KvDividerHorizontal dividerColor={baseColors.gray_200} />
            <KvButton
              variant="tertiary"
              additionalStyles={a.my4}
              onPress={() => openExternalLink(viewAllFAQsURL)}
            >
              View all FAQs
            </KvButton>
          </>
        ) : null}
      </View>
      <KvBottomSheet open={isOpen} onDismiss={() => setIsOpen(false)} label="FAQ">
        {shown && <Answer {...shown} />}
      </KvBottomSheet>
    </View>
  );
}

function Answer({question, explanation_one, explanation_two = []}: FaqItem) {
  return (
    <View style={[a.px20, a.pb32, a.gap12]}>
      <View style={[a.pt8, a.pb12]}>
        <KvSize15Weight520 color={TypographyColors.bold} textAlign="center">
          FAQ
        </KvSize15Weight520>
      </View>
      <KvSize20Weight600 isParagraph>{question}</KvSize20Weight600>
      <KvSize15Weight440 isParagraph color={TypographyColors.weak}>
        {explanation_one}
      </KvSize15Weight440>
      {explanation_two.map(point => (
        <View key={point} style={a.pl8}>
          <KvSize15Weight440 isParagraph color={TypographyColors.weak}>{`• ${point}`}</KvSize15Weight440>
        </View>
      ))}
    </View>
  );
}
