import {LinearGradient} from 'expo-linear-gradient';
import {Image, type ImageSourcePropType, type TextStyle, View} from 'react-native';
import {TrendingVector} from '#/components/icons/TrendingVector';
import {imageAssets} from '#/components/imageAssets';
import {atomicStyles as a} from '#/components/primary/vantile/atomicStyles';
import {KvButton} from '#/components/primary/vantile/buttons/KvButton';
import {getImageSource} from '#/components/primary/vantile/helpers';
import {PagedCarousel} from '#/components/primary/vantile/layout/PagedCarousel';
import {
  KvSize15Weight440,
  KvSize16Weight440,
  KvSize16Weight520,
  KvSize18Weight600,
  KvSize25Weight600,
  TypographyColors,
} from '#/components/primary/vantile/typography';
import {BANNER_VARIANT} from '#/features/planner/content/intros';
import {useColumnSize} from '#/platform/column';
import {OfferingDescription} from '../descriptions';
import {isPPG} from '../principalProtection';

type Carousel = {
  colors: readonly [string, string, ...string[]];
  carouselData: readonly {header: string; text: string; icon: ImageSourcePropType | string}[];
  headerColor: string;
  descriptionColor: string;
  textAlign: TextStyle['textAlign'];
};

export type Banner = Partial<Carousel> & {
  variant?: string;
  title?: string;
  subTitle?: string;
  description?: string | null;
  handleClick?: () => void;
  shouldShowButton?: boolean;
  templateCode?: string;
};

const {VARIANT_FIRST, VARIANT_SECOND, VARIANT_THIRD} = BANNER_VARIANT;

const isCarousel = (banner: Banner): banner is Banner & Carousel =>
  !!(
    banner.colors &&
    banner.carouselData &&
    banner.headerColor &&
    banner.descriptionColor &&
    banner.textAlign
  );

/** The top of an introduction; it takes the screen's whole width. */
export function BannerSection(banner: Banner) {
  const {variant, title, subTitle, description, handleClick, shouldShowButton, templateCode} = banner;
  return (
    <View>
      {variant === VARIANT_FIRST && <BannerImage templateCode={templateCode} />}
      <View style={[a.px20, a.py16, a.gap8]}>
        {!!title && (
          <View accessible role="heading">
            <KvSize25Weight600 isParagraph textAlign="center">
              {title}
            </KvSize25Weight600>
          </View>
        )}
        {!!subTitle && <Line>{subTitle}</Line>}
        {!!description && (isPPG(templateCode) ? <ProtectionLine /> : <Line>{description}</Line>)}
      </View>
      {variant === VARIANT_SECOND && isCarousel(banner) && <CarouselCard {...banner} />}
      {variant === VARIANT_THIRD && <BannerImage showBottomBanner templateCode={templateCode} />}
      {handleClick && shouldShowButton && (
        <KvButton
          testID="button-start-financial-planner"
          additionalStyles={a.ma20}
          onPress={() => handleClick()}
        >
          Continue
        </KvButton>
      )}
    </View>
  );
}

const Line = ({children}: {children: string}) => (
  <KvSize15Weight440 isParagraph color={TypographyColors.weak} textAlign="center">
    {children}
  </KvSize15Weight440>
);

const ProtectionLine = () => (
  <View style={[a.flexRow, a.flexWrap, a.justifyContentCenter, a.gap4]}>
    <KvSize16Weight440 isParagraph color={TypographyColors.weak}>
      FD like safety with
    </KvSize16Weight440>
    <View style={a.alignItemsCenter}>
      <KvSize16Weight520 isParagraph color={TypographyColors.orange}>
        better returns
      </KvSize16Weight520>
      <TrendingVector />
    </View>
  </View>
);

function BannerImage({showBottomBanner = false, templateCode = ''}) {
  const {width, height} = useColumnSize();
  const plan = OfferingDescription[templateCode];
  const picture = (showBottomBanner ? plan?.bannerImage : plan?.illustration) ?? 'kovantraEmergencyFund';
  return (
    <Image
      source={imageAssets[picture]}
      resizeMode={showBottomBanner ? 'cover' : 'contain'}
      style={{width, height: showBottomBanner ? height / 2 : 152}}
    />
  );
}

function CarouselCard({colors, carouselData, headerColor, descriptionColor, textAlign}: Carousel) {
  const {width, height} = useColumnSize();
  return (
    <PagedCarousel
      data={carouselData}
      itemWidthValue={width - 40}
      sliderStyle={a.mx20}
      inactiveSlideScale={1}
      inactiveSlideOpacity={0}
      hasPagination
      isLoop
      shouldAutoplay
      renderItem={({item}) => (
        <LinearGradient
          colors={colors}
          style={[a.flexGrowOne, a.cardRadius, a.pa20, a.gap8, {minHeight: height * 0.45}]}
        >
          <KvSize18Weight600 isParagraph color={headerColor} textAlign={textAlign}>
            {item.header}
          </KvSize18Weight600>
          <KvSize16Weight520 isParagraph color={descriptionColor} textAlign={textAlign}>
            {item.text}
          </KvSize16Weight520>
          <Image
            source={getImageSource(item.icon)}
            resizeMode="contain"
            style={[a.mtAuto, a.fullWidth, {height: Math.min(335, height * 0.32)}]}
          />
        </LinearGradient>
      )}
    />
  );
}
