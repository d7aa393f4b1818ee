import type {ReactNode} from 'react';
import {ActivityIndicator, StyleSheet, View} from 'react-native';
import {atomicStyles as a} from '#/components/primary/vantile/atomicStyles';
import {baseColors} from '#/components/primary/vantile/baseColors';
import {type ButtonAction, KvFooterButton} from '#/components/primary/vantile/buttons/KvFooterButton';
import {SAmount} from '#/components/primary/vantile/SAmount';
import {KvBottomSheet} from '#/components/primary/vantile/sheets/KvBottomSheet';
import {
  KvSize14Weight440,
  KvSize15Weight520,
  KvSize20Weight600,
  TypographyColors,
} from '#/components/primary/vantile/typography';
import {amountWithComma} from '#/domain/amounts';
import {getCurrentSIP} from '#/features/planner/plan/savings';
import type {GoalResult} from '#/features/planner/records';
import {useColumnSize} from '#/platform/column';
import {useAppSelector} from '#/state/store';
import {RenderWealthCommentary} from './RenderWealthCommentary';
import type {Trial} from './useTrial';

type Props = {
  open: boolean;
  onDismiss: () => void;
  title: string;
  titleTestID?: string;
  /** The saved goal, and what would change. A new goal has neither. */
  goal?: GoalResult;
  trial?: Trial;
  save: ButtonAction;
  children: ReactNode;
};

/** The layout of the sheets for adding and changing goals. */
export function GoalSheet({open, onDismiss, title, titleTestID, goal, trial, save, children}: Props) {
  // On a short screen the keyboard leaves little room, so the figures scroll along with the fields.
  const isShort = useColumnSize().height < 700;
  const figures = trial && (
    <View style={[a.gap8, isShort && [a.px12, a.pt12]]}>
      {goal && (
        <View style={a.px8}>
          <RenderWealthCommentary goal={goal} />
        </View>
      )}
      <RequiredSip {...trial} />
    </View>
  );
  return (
    <KvBottomSheet
      open={open}
      onDismiss={onDismiss}
      label={title}
      header={
        <View style={[a.px12, a.pb12, a.gap8, a.borderBottomGray200]}>
          <View accessible role="heading" testID={titleTestID} style={a.px8}>
            <KvSize20Weight600 isParagraph truncate={2}>
              {title}
            </KvSize20Weight600>
          </View>
          {!isShort && figures}
        </View>
      }
      footer={{
        component: (
          <KvFooterButton customStyle={[a.px12, a.pt12]} buttonActions={[{label: 'Save Plan', ...save}]} />
        ),
      }}
    >
      {isShort && figures}
      <View style={[a.px12, a.pt20]}>{children}</View>
    </KvBottomSheet>
  );
}

function RequiredSip({amount, isLoading, hasFailed, retry}: Trial) {
  const currentSIP = useAppSelector(getCurrentSIP);
  return (
    <View style={[a.bgGray50, a.br12, a.px12, a.py10, a.mt4, a.gap4]}>
      <View style={styles.figure}>
        <KvSize15Weight520>Required SIP</KvSize15Weight520>
        {isLoading && <ActivityIndicator aria-label="Loading" color={baseColors.gray_600} />}
        {hasFailed && (
          <KvSize15Weight520 color={TypographyColors.primary} onPress={retry}>
            Try again
          </KvSize15Weight520>
        )}
        {!isLoading && !hasFailed && (
          <KvSize20Weight600>
            <SAmount testID="playground-required-sip">{amount}</SAmount>
          </KvSize20Weight600>
        )}
      </View>
      <KvSize14Weight440 isParagraph color={TypographyColors.weak}>
        In addition to your current SIP of {amountWithComma(currentSIP, {withSymbol: true, precision: 0})}
      </KvSize14Weight440>
    </View>
  );
}

const styles = StyleSheet.create({
  figure: {height: 26, flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between'},
});
