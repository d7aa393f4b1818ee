import {atomicStyles} from '#/components/primary/vantile/atomicStyles';
import {type ButtonAction, KvFooterButton} from '#/components/primary/vantile/buttons/KvFooterButton';
import {KvBottomSheet} from '#/components/primary/vantile/sheets/KvBottomSheet';
import type {RiskScore} from '../survey/survey';
import {RiskProfileResultPreview} from './RiskProfileResultPreview';

type Props = {
  open: boolean;
  score?: RiskScore;
  onAccept: () => void;
  /** Goes on without a personalised strategy. Only for investors who came for a plan. */
  onSkip?: () => void;
  onDismiss: () => void;
};

/** Asks whether the investor agrees to the profile that came of their answers. */
export function ConsentSheet({open, score, onAccept, onSkip, onDismiss}: Props) {
  const buttonActions: ButtonAction[] = onSkip
    ? [
        {label: 'Get Personalised Growth Strategy', onPress: onAccept},
        {label: 'Skip Personalisation', variant: 'tertiary', onPress: onSkip},
      ]
    : [{label: 'Okay', onPress: onAccept}];
  return (
    <KvBottomSheet
      open={open}
      onDismiss={onDismiss}
      label="Your Risk Profile"
      footer={{
        gap: 100,
        component: (
          <KvFooterButton
            alignment="column"
            customStyle={[atomicStyles.bgWhite, atomicStyles.px12, atomicStyles.pt12, atomicStyles.pb12]}
            buttonActions={buttonActions}
          />
        ),
      }}
    >
      <RiskProfileResultPreview score={score} />
    </KvBottomSheet>
  );
}
