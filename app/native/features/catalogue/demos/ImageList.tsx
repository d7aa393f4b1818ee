import type {ReactNode} from 'react';
import {Image, View} from 'react-native';
import * as AppIcons from '#/components/icons/AppIcons';
import {imageAssets} from '#/components/imageAssets';
import {atomicStyles} from '#/components/primary/vantile/atomicStyles';
import {KvSize14Weight440, KvSize16Weight520} from '#/components/primary/vantile/typography';

/** Every icon and every picture of the app, by name. */
export const ImageList = () => (
  <View>
    <Gallery
      heading="SVG Icons"
      pictures={Object.entries(AppIcons).map(([name, Icon]) => [
        name,
        <Icon key={name} width={20} height={20} />,
      ])}
    />
    <Gallery
      heading="PNG Icons"
      pictures={Object.entries(imageAssets).map(([name, source]) => [
        name,
        <Image key={name} source={source} resizeMode="contain" style={{width: 150, height: 150}} />,
      ])}
    />
  </View>
);

const Gallery = ({heading, pictures}: {heading: string; pictures: [string, ReactNode][]}) => (
  <View>
    <KvSize16Weight520>{heading}</KvSize16Weight520>
    {pictures.map(([name, picture]) => (
      <View
        key={name}
        style={[atomicStyles.flexRowVerticalCenter, atomicStyles.mx8, atomicStyles.my4, atomicStyles.gap8]}
      >
        {picture}
        <KvSize14Weight440>{name}</KvSize14Weight440>
      </View>
    ))}
  </View>
);
