import {View} from 'react-native';
import {ChevronRight} from '#/components/icons/ChevronRight';
import {atomicStyles} from '#/components/primary/vantile/atomicStyles';
import {KvButton} from '#/components/primary/vantile/buttons/KvButton';
import {BaseStackCard} from '#/components/primary/vantile/cards/BaseStackCard';
import {KvSize15Weight520, TypographyColors} from '#/components/primary/vantile/typography';
import {MAX_ALLOWED_TAX_RESIDENCY} from '../constants';
import type {TaxResidencyEntry} from '../records';

type Props = {
  taxResidency: TaxResidencyEntry[];
  onSelect: (index: number) => void;
  onAdd: () => void;
};

/** Where else the investor pays taxes. */
export const DisplayTaxResidencyList = ({taxResidency, onSelect, onAdd}: Props) => (
  <View style={[atomicStyles.mt24, atomicStyles.gap12]}>
    <View accessible role="heading" style={atomicStyles.px8}>
      <KvSize15Weight520 color={TypographyColors.base}>Tax Residency</KvSize15Weight520>
    </View>
    {taxResidency.map(({country, tpin}, index) => (
      <BaseStackCard
        key={country}
        testID={`card-tax-residency-${index}`}
        item={{text: country, description: tpin, endIcon: <ChevronRight width={18} height={18} />}}
        onClick={() => onSelect(index)}
      />
    ))}
    {taxResidency.length < MAX_ALLOWED_TAX_RESIDENCY && (
      <KvButton variant="tertiaryWhite" testID="button-add-tax-residency-details" onPress={onAdd}>
        Add Details
      </KvButton>
    )}
  </View>
);
