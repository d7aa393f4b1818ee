import {View} from 'react-native';
import {SAccordion} from '#/components/primary/vantile/accordions/SAccordion';
import {SAccordionBody} from '#/components/primary/vantile/accordions/SAccordionBody';
import {SAccordionHeader} from '#/components/primary/vantile/accordions/SAccordionHeader';
import {SAccordionItem} from '#/components/primary/vantile/accordions/SAccordionItem';
import {atomicStyles as a} from '#/components/primary/vantile/atomicStyles';
import {
  KvSize14Weight440,
  KvSize16Weight520,
  TypographyColors,
} from '#/components/primary/vantile/typography';

type Benefit = {title: string; description: string; indexBg: string; indexFontColor: string};

/** A numbered list of benefits. Pressing one opens its description and closes the others. */
export const KovantraBenefitsList = ({kovantraBenefits}: {kovantraBenefits: readonly Benefit[]}) => (
  <SAccordion openSingle>
    {kovantraBenefits.map(({title, description, indexBg, indexFontColor}, place) => (
      <SAccordionItem key={title} containerStyle={a.mb8}>
        <SAccordionHeader containerStyle={[a.alignItemsCenter, a.gap12, a.pa12]}>
          <View
            style={[
              a.br100,
              a.alignItemsCenter,
              a.justifyContentCenter,
              {width: 44, height: 44, backgroundColor: indexBg},
            ]}
          >
            <KvSize16Weight520 color={indexFontColor}>{place + 1}</KvSize16Weight520>
          </View>
          <View style={a.flexOne}>
            <KvSize16Weight520 isParagraph>{title}</KvSize16Weight520>
          </View>
        </SAccordionHeader>
        <SAccordionBody containerStyle={[a.bgWhite, a.px16]}>
          <KvSize14Weight440 isParagraph color={TypographyColors.weak}>
            {description}
          </KvSize14Weight440>
        </SAccordionBody>
      </SAccordionItem>
    ))}
  </SAccordion>
);
