import {View} from 'react-native';
import {atomicStyles as a} from '#/components/primary/vantile/atomicStyles';
import {type ButtonAction, KvFooterButton} from '#/components/primary/vantile/buttons/KvFooterButton';
import {KvBottomSheet} from '#/components/primary/vantile/sheets/KvBottomSheet';
import {
  KvSize15Weight440,
  KvSize20Weight600,
  TypographyColors,
} from '#/components/primary/vantile/typography';

type Props = {open: boolean; onDismiss: () => void; title: string; text: string; answers: ButtonAction[]};

export const QuestionSheet = ({open, onDismiss, title, text, answers}: Props) => (
  <KvBottomSheet open={open} onDismiss={onDismiss} label={title}>
    <View style={[a.px20, a.pt12, a.gap12]}>
      <View accessible role="heading">
        <KvSize20Weight600 isParagraph>{title}</KvSize20Weight600>
      </View>
      <KvSize15Weight440 isParagraph color={TypographyColors.weak}>
        {text}
      </KvSize15Weight440>
      <KvFooterButton alignment="column" buttonActions={answers} customStyle={a.mt12} />
    </View>
  </KvBottomSheet>
);
