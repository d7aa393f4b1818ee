import {useState} from 'react';
import {StyleSheet, View} from 'react-native';
import {ChevronRight} from '#/components/icons/ChevronRight';
import {atomicStyles as a} from '#/components/primary/vantile/atomicStyles';
import {baseColors} from '#/components/primary/vantile/baseColors';
import {KvPressable} from '#/components/primary/vantile/buttons/KvPressable';
import {
  KvSize15Weight460,
  KvSize18Weight600,
  TypographyColors,
} from '#/components/primary/vantile/typography';
import {arnTransferEvents} from '../events';
import type {FaqEntry} from '../texts';
import {FaqBottomSheet} from './FaqBottomSheet';

/**
 * A list of questions. Pressing one shows its answer in a sheet. Opening the same question twice in a row
 * sends only one event.
 */
export function Faq({faqData, heading = 'FAQs'}: {faqData: readonly FaqEntry[]; heading?: string}) {
  const [isOpen, setIsOpen] = useState(false);
  // Kept after closing, so that the sheet isn't empty while it slides away.
  const [shown, setShown] = useState<FaqEntry>({question: '', answer: ''});

  function open(entry: FaqEntry) {
    if (entry.question !== shown.question) arnTransferEvents.onClick.faqClick({faq_name: entry.question});
    setShown(entry);
    setIsOpen(true);
  }

  return (
    <>
      <View accessible role="heading" style={[a.px8, a.mb16]}>
        <KvSize18Weight600>{heading}</KvSize18Weight600>
      </View>
      <View style={[a.bgWhite, a.br14, a.px16, styles.card]}>
        {faqData.map((entry, place) => (
          <KvPressable
            key={entry.question}
            role="button"
            onPress={() => open(entry)}
            style={[a.flexRowVerticalCenter, a.gap12, a.py14, styles.row, place > 0 && styles.divided]}
          >
            <View style={a.flexOne}>
              <KvSize15Weight460 isParagraph color={TypographyColors.bold}>
                {entry.question}
              </KvSize15Weight460>
            </View>
            <ChevronRight fill={baseColors.gray_500} />
          </KvPressable>
        ))}
      </View>
      <FaqBottomSheet {...shown} showFaq={isOpen} setshowFaq={setIsOpen} />
    </>
  );
}

const styles = StyleSheet.create({
  card: {boxShadow: '0 1px 3px rgba(0, 0, 0, 0.05)'},
  row: {minHeight: 56},
  divided: {borderTopWidth: 1, borderTopColor: baseColors.gray_200},
});
