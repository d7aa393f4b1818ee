import {Image, View} from 'react-native';
import {ChevronRight} from '#/components/icons/ChevronRight';
import {atomicStyles as a} from '#/components/primary/vantile/atomicStyles';
import {BaseCard} from '#/components/primary/vantile/cards/BaseCard';
import {
  KvSize15Weight440,
  KvSize15Weight460,
  KvSize16Weight520,
  TypographyColors,
} from '#/components/primary/vantile/typography';
import {showMFFactsheet} from '#/features/funds/factsheet';

type Fund = {icon: string; fundName: string; fundSlug: string};
type Props = {heading: string; subHeading: string; funds: readonly Fund[]; dismissModal: () => void};

/** The funds that one step of the plan invests in. */
export const PPGFunds = ({heading, subHeading, funds, dismissModal}: Props) => (
  <View style={[a.px20, a.pt8, a.gap8]}>
    <View accessible role="heading">
      <KvSize16Weight520 isParagraph>{heading}</KvSize16Weight520>
    </View>
    <View style={a.mb8}>
      <KvSize15Weight440 isParagraph color={TypographyColors.weak}>
        {subHeading}
      </KvSize15Weight440>
    </View>
    {funds.map(({icon, fundName, fundSlug}, place) => (
      <BaseCard
        key={fundSlug}
        id={place}
        testID={`test-ppg-funds-${place}`}
        logo={<Image source={{uri: icon}} style={a.cardImage} />}
        primaryText={
          <KvSize15Weight460 isParagraph truncate={2}>
            {fundName}
          </KvSize15Weight460>
        }
        label={
          <View style={a.py12}>
            <ChevronRight />
          </View>
        }
        isLightBackground
        shouldCenterAlignText
        onCardPress={() => {
          dismissModal();
          showMFFactsheet({fundSlug});
        }}
      />
    ))}
  </View>
);
