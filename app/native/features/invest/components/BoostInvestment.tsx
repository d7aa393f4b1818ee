import {useState} from 'react';
import {Image, View} from 'react-native';
import {CashBundle} from '#/components/icons/CashBundle';
import {Coin} from '#/components/icons/Coin';
import {Coins} from '#/components/icons/Coins';
import {imageAssets} from '#/components/imageAssets';
import {atomicStyles} from '#/components/primary/vantile/atomicStyles';
import {KvFooterButton} from '#/components/primary/vantile/buttons/KvFooterButton';
import {KvPressable} from '#/components/primary/vantile/buttons/KvPressable';
import {KvRadioCardGroup, RadioCardVariants} from '#/components/primary/vantile/choices/KvRadioCardGroup';
import {Divider} from '#/components/primary/vantile/layout/Divider';
import {KvBottomSheet} from '#/components/primary/vantile/sheets/KvBottomSheet';
import {SheetTitle} from '#/components/primary/vantile/sheets/SheetTitle';
import {
  KvSize14Weight440,
  KvSize16Weight520,
  TypographyColors,
} from '#/components/primary/vantile/typography';
import {amountToString} from '#/domain/amounts';
import {getBoostAmount} from '#/features/offerings/amounts';
import {useOnMount} from '#/state/hooks';
import {wizardEvents} from '../wizard/events';

const RECOMMENDED_PERCENT = 10;
const BOOSTS = [
  {key: 'boost-key-1', value: 5, Icon: Coin},
  {key: 'boost-key-2', value: RECOMMENDED_PERCENT, Icon: Coins},
  {key: 'boost-key-3', value: 15, Icon: CashBundle},
];

type Props = {investingAmount: number; confirmBoostInvestment: (percent: number, extra: number) => void};

/** Offers to raise a SIP that never steps up: at once in a sheet, and afterwards on a card. */
export function BoostInvestment({investingAmount, confirmBoostInvestment}: Props) {
  const [isOpen, setOpen] = useState(true);
  const [percent, setPercent] = useState(RECOMMENDED_PERCENT);
  useOnMount(() => void wizardEvents.boostShown());

  const title = `Boost your ${amountToString(investingAmount, {withSpace: true, withSymbol: true, precision: 0})} SIP`;
  const options = BOOSTS.map(({key, value, Icon}) => ({
    key,
    value,
    label: getBoostAmount(investingAmount, value),
    subLabel: `${value}% more`,
    isRecommended: value === RECOMMENDED_PERCENT,
    icon: <Icon width={80} height={36} />,
  }));
  const close = () => setOpen(false);

  function open() {
    setOpen(true);
    wizardEvents.boostShown();
  }

  function boost() {
    close();
    confirmBoostInvestment(percent, Number(getBoostAmount(investingAmount, percent)));
  }

  const buttons = (
    <KvFooterButton
      alignment="column"
      customStyle={atomicStyles.px12}
      buttonActions={[
        {label: 'Boost Investment', testID: 'boost-investment-cta', onPress: boost},
        {label: 'Skip for Now', testID: 'boost-investment-skip-cta', variant: 'tertiary', onPress: close},
      ]}
    />
  );

  return (
    <View style={atomicStyles.gap24}>
      <ActionCard title={title} onClick={open} />
      <Divider />
      <KvBottomSheet
        open={isOpen}
        onDismiss={close}
        label={title}
        testID="bottomsheet-boot-invest-modal"
        footer={{component: buttons}}
      >
        <View style={[atomicStyles.px12, atomicStyles.pb8]}>
          <View style={atomicStyles.mbn20}>
            <SheetTitle title={title}>
              You have not increased your investment amount in a while. Keep up with the growing inflation
              rate by investing more.
            </SheetTitle>
          </View>
          <KvRadioCardGroup
            variant={RadioCardVariants.secondary}
            options={options}
            selectedOption={options.find(({value}) => value === percent)}
            onClickHandler={({value}) => setPercent(value)}
          />
        </View>
      </KvBottomSheet>
    </View>
  );
}

const ActionCard = ({title, onClick}: {title: string; onClick: () => void}) => (
  <KvPressable
    role="button"
    testID="boost-your-sip-action-card"
    onPress={onClick}
    style={[
      atomicStyles.bgWhite,
      atomicStyles.cardRadius,
      atomicStyles.flexRowVerticalCenter,
      atomicStyles.pl16,
    ]}
  >
    <View style={[atomicStyles.flexOne, atomicStyles.gap8, atomicStyles.py16]}>
      <KvSize16Weight520 truncate={1}>{title}</KvSize16Weight520>
      <KvSize14Weight440 isParagraph truncate={3} color={TypographyColors.weak}>
        Increase your investment amount to keep up with the growing inflation rate.
      </KvSize14Weight440>
    </View>
    <Image source={imageAssets.boost} resizeMode="contain" style={{width: 130, height: 100}} />
  </KvPressable>
);
