import {StyleSheet, View} from 'react-native';
import {
  KvSize15Weight440,
  KvSize18Weight600,
  TypographyColors,
} from '#/components/primary/vantile/typography';

export const SheetHeading = ({title, text}: {title: string; text?: string}) => (
  <View style={styles.heading}>
    <View role="heading">
      <KvSize18Weight600 isParagraph textAlign="center">
        {title}
      </KvSize18Weight600>
    </View>
    {!!text && (
      <KvSize15Weight440 isParagraph textAlign="center" color={TypographyColors.weak}>
        {text}
      </KvSize15Weight440>
    )}
  </View>
);

const styles = StyleSheet.create({
  heading: {gap: 8, paddingHorizontal: 20, paddingTop: 4, paddingBottom: 20},
});
