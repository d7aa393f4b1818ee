import {View} from 'react-native';
import {atomicStyles as a} from '#/components/primary/vantile/atomicStyles';
import {KvBottomSheet} from '#/components/primary/vantile/sheets/KvBottomSheet';
import {
  KvSize15Weight440,
  KvSize20Weight600,
  TypographyColors,
} from '#/components/primary/vantile/typography';
import type {FaqEntry} from '../texts';

type Props = FaqEntry & {showFaq: boolean; setshowFaq: (isShown: false) => void};

export const FaqBottomSheet = ({showFaq, setshowFaq, question, answer}: Props) => (
  <KvBottomSheet open={showFaq} onDismiss={() => setshowFaq(false)} label={question}>
    <View style={[a.px20, a.pt8, a.pb32, a.gap12]}>
      <KvSize20Weight600 isParagraph>{question}</KvSize20Weight600>
      <KvSize15Weight440 isParagraph color={TypographyColors.weak}>
        {answer}
      </KvSize15Weight440>
    </View>
  </KvBottomSheet>
);
