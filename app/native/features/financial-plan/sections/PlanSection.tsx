import {View} from 'react-native';
import {ChevronRight} from '#/components/icons/ChevronRight';
import {SAccordion} from '#/components/primary/vantile/accordions/SAccordion';
import {SAccordionBody} from '#/components/primary/vantile/accordions/SAccordionBody';
import {SAccordionHeader} from '#/components/primary/vantile/accordions/SAccordionHeader';
import {SAccordionItem} from '#/components/primary/vantile/accordions/SAccordionItem';
import {atomicStyles as a} from '#/components/primary/vantile/atomicStyles';
import {KvPressable} from '#/components/primary/vantile/buttons/KvPressable';
import {ProductColors} from '#/components/primary/vantile/chartColors';
import {Dot} from '#/components/primary/vantile/Dot';
import {FieldHeading} from '#/components/primary/vantile/inputs/FieldHeading';
import {
  KvSize15Weight440,
  KvSize15Weight520,
  KvSize18Weight600,
  TypographyColors,
} from '#/components/primary/vantile/typography';
import {shortAmount} from '#/domain/amounts';

type SectionRow = {key: string; label: string; value: number};

type Props<Row> = {
  id: string;
  title: string;
  figure: string;
  figureColor?: string;
  figureTestID: string;
  rows: readonly Row[];
  onPress: (row: Row) => void;
};

/** A figure of the plan. Opening it shows the rows that it consists of. */
export const PlanSection = <Row extends SectionRow>({
  id,
  title,
  figure,
  figureColor = TypographyColors.bold,
  figureTestID,
  rows,
  onPress,
}: Props<Row>) => (
  <View testID={id} style={a.mb12}>
    <SAccordion>
      <SAccordionItem key={id}>
        <SAccordionHeader containerStyle={[a.pa16, a.alignItemsCenter]}>
          <View style={[a.flexOne, a.gap12]}>
            <KvSize15Weight440 color={TypographyColors.weak}>{title}</KvSize15Weight440>
            <View testID={figureTestID}>
              <KvSize18Weight600 color={figureColor}>{figure}</KvSize18Weight600>
            </View>
          </View>
        </SAccordionHeader>
        <SAccordionBody containerStyle={[a.bgWhite, a.px16, a.pb2]}>
          {rows.map(row => (
            <KvPressable
              key={row.key}
              role="button"
              testID={`card-${row.key}`}
              style={[a.flexRowVerticalCenter, a.gap8, a.py14, a.borderTopGray100]}
              onPress={() => onPress(row)}
            >
              <Figure row={row} />
              <ChevronRight />
            </KvPressable>
          ))}
        </SAccordionBody>
      </SAccordionItem>
    </SAccordion>
  </View>
);

/** The same rows, for the picture that is shared. */
export const CapturedSection = ({title, rows}: {title: string; rows: readonly SectionRow[]}) => (
  <View style={a.mb24}>
    <FieldHeading>{title}</FieldHeading>
    <View style={[a.bgWhite, a.cardRadius, a.px16]}>
      {rows.map((row, place) => (
        <View key={row.key} style={[a.flexRowVerticalCenter, a.gap8, a.py14, a.borderBottomGray200]}>
          <Dot size={10} color={ProductColors[place % ProductColors.length]} />
          <Figure row={row} />
        </View>
      ))}
    </View>
  </View>
);

const Figure = ({row}: {row: SectionRow}) => (
  <>
    <View style={a.flexOne}>
      <KvSize15Weight440 isParagraph color={TypographyColors.base}>
        {row.label}
      </KvSize15Weight440>
    </View>
    <KvSize15Weight520>{shortAmount(row.value)}</KvSize15Weight520>
  </>
);
