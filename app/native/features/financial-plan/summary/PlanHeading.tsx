import {View} from 'react-native';
import {KovantraLogoWithoutVuvoreve} from '#/components/icons/KovantraLogoWithoutVuvoreve';
import {NewStar} from '#/components/icons/NewStar';
import {atomicStyles as a} from '#/components/primary/vantile/atomicStyles';
import {KvTypographyBase} from '#/components/primary/vantile/KvTypographyBase';
import {
  KvSize15Weight440,
  KvSize25Weight600,
  TypographyColors,
} from '#/components/primary/vantile/typography';
import {capitalizeWords} from '#/domain/utilities';
import {useAppSelector} from '#/state/store';
import {getCustomerName} from './figures';

const {white, white850} = TypographyColors;

const title = (
  <KvSize25Weight600 isParagraph color={white}>
    Personalised Financial Plan
  </KvSize25Weight600>
);

export function PlanHeading() {
  const name = capitalizeWords(useAppSelector(getCustomerName));
  return (
    <View accessible role="heading" style={[a.bgDarkBlue, a.px20, a.pt8, a.pb24, a.gap4]}>
      {!!name && (
        <KvTypographyBase fontFamily="NotoSerif-Regular" fontSize={16} line={22} color={white850}>
          {`${name}'s`}
        </KvTypographyBase>
      )}
      <View style={[a.flexRow, a.gap6]}>
        {title}
        <View style={a.flexShrinkZero}>
          <NewStar width={20} height={20} />
        </View>
      </View>
    </View>
  );
}

/** The heading of the picture that is shared. */
export function CaptureHeading() {
  const name = capitalizeWords(useAppSelector(getCustomerName));
  return (
    <View style={[a.px20, a.py24, a.gap8]}>
      <View style={[a.alignSelfCenter, a.mb16]}>
        <KovantraLogoWithoutVuvoreve fill={white} />
      </View>
      <KvSize15Weight440 color={white850}>{name}</KvSize15Weight440>
      {title}
    </View>
  );
}
