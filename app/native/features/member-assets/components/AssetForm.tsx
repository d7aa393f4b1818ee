import type {ReactNode} from 'react';
import {View} from 'react-native';
import {GoHome} from '#/components/GoHome';
import {atomicStyles} from '#/components/primary/vantile/atomicStyles';
import {type ButtonAction, KvFooterButton} from '#/components/primary/vantile/buttons/KvFooterButton';
import {AppLayout} from '#/components/primary/vantile/layout/AppLayout';
import {AlertDiscardChanges} from '#/components/primary/vantile/sheets/AlertDiscardChanges';
import {KvSize15Weight440, TypographyColors} from '#/components/primary/vantile/typography';
import {useStepBack} from '#/components/useStepBack';
import {useOnFocus, useOnMount, useStackNavigation} from '#/state/hooks';
import {useAppSelector} from '#/state/store';
import {clearAssetForm} from '../assetActions';
import type {AssetKind} from '../assetRows';
import {keepOwner} from '../owner';

type Props = {
  kind: AssetKind;
  title: string;
  screenHeading?: string;
  /** The date of the last change, as text. */
  lastUpdated?: string;
  /** If true, going back asks for confirmation. */
  hasChanges: boolean;
  /** Given for later steps, where going back stays within the form. */
  onBack?: () => void;
  button: ButtonAction;
  children: ReactNode;
};

/** The page around a tracked asset's fields. Leaving it empties the asset's slice. */
export function AssetForm({
  kind,
  title,
  screenHeading,
  lastUpdated,
  hasChanges,
  onBack,
  button,
  children,
}: Props) {
  const navigation = useStackNavigation();
  const hasMember = useAppSelector(state => !!state.user.activeMember?.id);

  async function askAndLeave() {
    if ((await AlertDiscardChanges()) && navigation.isFocused()) navigation.goBack();
  }
  // While saving, going back doesn't ask, because nothing would be lost.
  useStepBack({onBack: onBack ?? (hasChanges && !button.isLoading ? askAndLeave : undefined)});
  useOnMount(() => () => clearAssetForm(kind));
  useOnFocus(() => keepOwner(kind));

  if (!hasMember) return <GoHome />;
  return (
    <AppLayout
      title={title}
      screenHeading={screenHeading}
      keyboardAwareScrollView
      footerSection={<KvFooterButton buttonActions={[button]} />}
    >
      {!!lastUpdated && (
        <View style={atomicStyles.px8}>
          <KvSize15Weight440
            color={TypographyColors.weak}
          >{`Last updated on ${lastUpdated}`}</KvSize15Weight440>
        </View>
      )}
      <View style={atomicStyles.mt24}>{children}</View>
    </AppLayout>
  );
}
