import {View} from 'react-native';
import {atomicStyles} from '#/components/primary/vantile/atomicStyles';
import {
  KvSize12Weight400,
  KvSize14Weight440,
  KvSize14Weight460,
  KvSize14Weight520,
  KvSize15Weight520,
  KvSize16Weight440,
  KvSize16Weight460,
  KvSize16Weight520,
  KvSize20Weight350,
  KvSize20Weight600,
  KvSize25Weight600,
  KvSize40Weight440,
  TypographyColors,
} from '#/components/primary/vantile/typography';

const headline = 'Automate your payments';
const disclaimer =
  'Mutual Fund investments are subject to market risks, read all scheme related documents carefully. The NAVs of the schemes may go up or down depending upon the factors and forces affecting the securities market including the fluctuations in the interest rates.';

const styles = Object.entries({
  KvSize40Weight440,
  KvSize20Weight350,
  KvSize25Weight600,
  KvSize20Weight600,
  KvSize16Weight520,
  KvSize16Weight460,
  KvSize16Weight440,
  KvSize15Weight520,
  KvSize14Weight520,
  KvSize14Weight460,
  KvSize14Weight440,
  KvSize12Weight400,
});

export const TypographyDemo = () =>
  styles.map(([name, KvText], place) => {
    const isShort = place < 2;
    const row = [atomicStyles.mx8, isShort ? atomicStyles.my10 : atomicStyles.my4];
    return (
      <View key={name}>
        <View style={row}>
          <KvText color={TypographyColors.bold}>{headline}</KvText>
        </View>
        {!isShort && (
          <View style={row}>
            <KvText isParagraph color={TypographyColors.bold}>
              {disclaimer}
            </KvText>
          </View>
        )}
      </View>
    );
  });
