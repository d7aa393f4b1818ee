import {View} from 'react-native';
import {KvSize18Weight600, TypographyColors} from '#/components/primary/vantile/typography';

/** The name of a dashboard's section, in line with the text of the card below it. */
export const SectionHeading = ({children}: {children: string}) => (
  <View accessible role="heading" style={{paddingHorizontal: 8, paddingBottom: 16}}>
    <KvSize18Weight600 color={TypographyColors.high_contrast}>{children}</KvSize18Weight600>
  </View>
);
