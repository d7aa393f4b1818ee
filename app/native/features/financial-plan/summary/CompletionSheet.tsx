import {useState} from 'react';
import {Image, View} from 'react-native';
import {InputClose} from '#/components/icons/InputClose';
import {imageAssets} from '#/components/imageAssets';
import {atomicStyles as a} from '#/components/primary/vantile/atomicStyles';
import {KvFooterButton} from '#/components/primary/vantile/buttons/KvFooterButton';
import {KvPressable} from '#/components/primary/vantile/buttons/KvPressable';
import {KvBottomSheet} from '#/components/primary/vantile/sheets/KvBottomSheet';
import {
  KvSize14Weight440,
  KvSize14Weight520,
  KvSize15Weight440,
  KvSize16Weight520,
  KvSize20Weight600,
  TypographyColors,
} from '#/components/primary/vantile/typography';
import {useAppSelector} from '#/state/store';
import {financialPlanStyles} from '../styles';
import {getCustomerName} from './figures';

const {white, white700, weak} = TypographyColors;

/** Shown once, after the chat has created a plan. */
export function CompletionSheet({isDue, onComplete}: {isDue: boolean; onComplete: () => void}) {
  const name = useAppSelector(getCustomerName);
  const [isDismissed, setDismissed] = useState(false);
  if (!isDue && isDismissed) setDismissed(false);
  const close = () => setDismissed(true);
  function complete() {
    close();
    onComplete();
  }
  return (
    <KvBottomSheet
      open={isDue && !isDismissed}
      onDismiss={close}
      testID="bottom-sheet-fp-completion"
      label="Complete your plan"
      hideIndicatorAndOuterPadding
      footer={{
        component: (
          <View style={[a.px12, a.pb20]}>
            <KvFooterButton
              alignment="row"
              customStyle={a.pb12}
              buttonActions={[
                {label: 'Complete your plan', testID: 'button-proceed-to-esign', onPress: complete},
              ]}
            />
            <KvSize14Weight440 textAlign="center" color={weak}>
              Takes just 2 minutes.
            </KvSize14Weight440>
          </View>
        ),
      }}
    >
      <View style={[a.bgdarkCharcoal, a.pa20, a.gap8]}>
        <View style={[a.flexRowVerticalCenter, a.justifyContentSpaceBetween, a.mb8]}>
          <KvSize14Weight520 color={white700}>{`${name}'s Financial Plan`}</KvSize14Weight520>
          <KvPressable role="button" aria-label="Close" testID="close-icon" hitSlop={15} onPress={close}>
            <InputClose width={14} height={14} fill={white} />
          </KvPressable>
        </View>
        <KvSize20Weight600 color={white}>30% completed</KvSize20Weight600>
        <KvSize15Weight440 isParagraph color={white700}>
          {"Congratulations! You're ahead of the game with your retirement plan in place. "}
        </KvSize15Weight440>
        <Image
          source={imageAssets.fpProfileCreatedDraft}
          resizeMode="contain"
          style={[financialPlanStyles.draftIllustration, a.alignSelfCenter]}
        />
      </View>
      <View style={[a.pa20, a.gap8]}>
        <KvSize16Weight520 isParagraph>
          Let’s work together to complete your financial plan!
        </KvSize16Weight520>
        <KvSize15Weight440 isParagraph color={weak}>
          You're almost there! We just need a few more details, like your goals and financials, to create a
          solid financial plan.
        </KvSize15Weight440>
      </View>
    </KvBottomSheet>
  );
}
