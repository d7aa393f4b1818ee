import type {ReactNode} from 'react';
import {StyleSheet, View} from 'react-native';
import {baseColors} from '#/components/primary/vantile/baseColors';
import {
  KvSize15Weight440,
  KvSize25Weight600,
  TypographyColors,
} from '#/components/primary/vantile/typography';
import {changeUndescoreToWord} from '#/domain/utilities';

type Props = {
  title: string;
  /** Drawn within a text. */
  description?: ReactNode;
  subTitle?: ReactNode;
  cardIcon?: ReactNode;
};

/** The name of a holding at the top of its screen. */
export const InstrumentLabelDetailsCard = ({title, description, subTitle, cardIcon}: Props) => (
  <View style={styles.card}>
    {!!cardIcon && <View style={styles.icon}>{cardIcon}</View>}
    <View accessible role="heading">
      <KvSize25Weight600 isParagraph>{changeUndescoreToWord(title)}</KvSize25Weight600>
    </View>
    {!!description && (
      <KvSize15Weight440 isParagraph color={TypographyColors.weak}>
        {description}
      </KvSize15Weight440>
    )}
    {subTitle}
  </View>
);

const styles = StyleSheet.create({
  card: {gap: 8, paddingHorizontal: 20, paddingTop: 8, paddingBottom: 20, backgroundColor: baseColors.white},
  icon: {
    width: 48,
    height: 48,
    marginBottom: 4,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 12,
    borderWidth: 1,
    borderColor: baseColors.gray_100,
  },
});
