import {StyleSheet, View} from 'react-native';
import {FileIcon} from '#/components/icons/FileIcon';
import {atomicStyles} from '#/components/primary/vantile/atomicStyles';
import {baseColors} from '#/components/primary/vantile/baseColors';
import {
  KvSize15Weight440,
  KvSize16Weight520,
  TypographyColors,
} from '#/components/primary/vantile/typography';

export const StatementFileRow = ({title, caption}: {title: string; caption: string}) => (
  <View testID="statement-file" style={atomicStyles.flexRowVerticalCenter}>
    <View style={generateCASStyles.borderStyle}>
      <FileIcon />
    </View>
    <View style={[atomicStyles.flexOne, atomicStyles.ml12]}>
      <KvSize16Weight520 isParagraph>{title}</KvSize16Weight520>
      <KvSize15Weight440 color={TypographyColors.weak} isParagraph>
        {caption}
      </KvSize15Weight440>
    </View>
  </View>
);

const generateCASStyles = StyleSheet.create({
  borderStyle: {borderWidth: 1, borderColor: baseColors.gray_200, borderRadius: 8, padding: 10},
});
