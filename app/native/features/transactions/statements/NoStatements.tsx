import {Image, StyleSheet} from 'react-native';
import {imageAssets} from '#/components/imageAssets';
import {EmptyState} from '../components/EmptyState';

export const NoStatements = (texts: {title: string; description: string}) => (
  <EmptyState
    {...texts}
    picture={<Image source={imageAssets.noTransactions} resizeMode="contain" style={styles.picture} />}
  />
);

const styles = StyleSheet.create({picture: {width: 160, height: 120}});
