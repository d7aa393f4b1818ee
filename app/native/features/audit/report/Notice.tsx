import {View} from 'react-native';
import {atomicStyles as a} from '#/components/primary/vantile/atomicStyles';
import {
  KvSize15Weight440,
  KvSize20Weight600,
  TypographyColors,
} from '#/components/primary/vantile/typography';

/** Shown instead of a report. */
export const Notice = ({title, text}: {title: string; text: string}) => (
  <View style={[a.cardContainer, a.bgGray50, a.gap4]}>
    <KvSize20Weight600 isParagraph>{title}</KvSize20Weight600>
    <KvSize15Weight440 isParagraph color={TypographyColors.weak}>
      {text}
    </KvSize15Weight440>
  </View>
);

export const UnavailableNotice = () => (
  <Notice title="Unavailable" text="Portfolio health could not be generated for your family." />
);
