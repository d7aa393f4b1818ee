import {ScrollView, View} from 'react-native';
import {atomicStyles} from '#/components/primary/vantile/atomicStyles';
import {_supportedSizes, KvAvatar} from '#/components/primary/vantile/KvAvatar';
import {sampleName, samplePicture} from '../samples';

const people = [
  {},
  {imageSrc: samplePicture},
  {displayName: sampleName},
  {shape: 'square'},
  {imageSrc: samplePicture, shape: 'square'},
];

export const AvatarDemo = () => (
  <View>
    <ScrollView horizontal>
      {_supportedSizes.map(size => (
        <View key={size}>
          {people.map((person, index) => (
            <View key={index} style={atomicStyles.ma8}>
              <KvAvatar size={size} {...person} />
            </View>
          ))}
        </View>
      ))}
    </ScrollView>
    <View style={atomicStyles.ma8}>
      <KvAvatar size={100} displayName={sampleName} />
    </View>
  </View>
);
