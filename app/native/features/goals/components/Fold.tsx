import type {ReactNode} from 'react';
import {View} from 'react-native';
import {SAccordion} from '#/components/primary/vantile/accordions/SAccordion';
import {SAccordionBody} from '#/components/primary/vantile/accordions/SAccordionBody';
import {SAccordionHeader} from '#/components/primary/vantile/accordions/SAccordionHeader';
import {SAccordionItem} from '#/components/primary/vantile/accordions/SAccordionItem';
import {atomicStyles as a} from '#/components/primary/vantile/atomicStyles';
import {KvSize16Weight520} from '#/components/primary/vantile/typography';

type Props = {
  title: string;
  value?: string;
  isOpened?: boolean;
  /** For use on a white card. */
  isGrey?: boolean;
  children: ReactNode;
};

/** A card that can be opened to show its details. */
export function Fold({title, value, isOpened, isGrey, children}: Props) {
  const ground = isGrey ? [a.bgGray50, a.px12] : [a.bgWhite, a.px16];
  return (
    <SAccordion>
      <SAccordionItem isOpened={isOpened}>
        <SAccordionHeader containerStyle={[ground, isGrey ? a.py12 : a.py16, a.alignItemsCenter, a.gap8]}>
          <View style={a.flexOne}>
            <KvSize16Weight520 isParagraph>{title}</KvSize16Weight520>
          </View>
          {!!value && <KvSize16Weight520>{value}</KvSize16Weight520>}
        </SAccordionHeader>
        <SAccordionBody containerStyle={[ground, a.gap12]}>{children}</SAccordionBody>
      </SAccordionItem>
    </SAccordion>
  );
}
