import {useState} from 'react';
import {FlatList, Pressable, View} from 'react-native';
import {atomicStyles} from '#/components/primary/vantile/atomicStyles';
import {SContainerView} from '#/components/primary/vantile/layout/SContainerView';
import {
  KvSize12Weight400,
  KvSize14Weight520,
  TypographyColors,
} from '#/components/primary/vantile/typography';
import {type LoggedCall, networkLog} from '#/services/networkLog';

/** What the app has asked of the service, newest first. A press shows what was sent and answered. */
export const NetworkLoggerScreen = () => (
  <SContainerView>
    <FlatList
      data={networkLog}
      keyExtractor={({at}, place) => `${at}-${place}`}
      contentContainerStyle={atomicStyles.px20}
      renderItem={({item}) => <Call {...item} />}
    />
  </SContainerView>
);

function Call({at, method, url, status, sent, got}: LoggedCall) {
  const [isOpen, setOpen] = useState(false);
  const color = status && status < 400 ? TypographyColors.gain : TypographyColors.loss;
  return (
    <Pressable
      role="button"
      aria-expanded={isOpen}
      style={[atomicStyles.py12, atomicStyles.gap8, atomicStyles.divider]}
      onPress={() => setOpen(!isOpen)}
    >
      <View style={[atomicStyles.flexRow, atomicStyles.justifyContentSpaceBetween]}>
        <KvSize14Weight520 color={color}>
          {method} {status ?? 'failed'}
        </KvSize14Weight520>
        <KvSize12Weight400 color={TypographyColors.weak}>
          {new Date(at).toLocaleTimeString('en-IN')}
        </KvSize12Weight400>
      </View>
      <KvSize12Weight400 isParagraph>{url}</KvSize12Weight400>
      {isOpen && (
        <KvSize12Weight400 isParagraph color={TypographyColors.weak}>
          {sent}
          {'\n\n'}
          {got}
        </KvSize12Weight400>
      )}
    </Pressable>
  );
}
