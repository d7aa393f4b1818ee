import {View} from 'react-native';
import {ErrorSolid} from '#/components/icons/ErrorSolid';
import {openUrl} from '#/platform/links';
import {atomicStyles} from '../atomicStyles';
import {baseColors} from '../baseColors';
import {SView} from '../layout/SView';
import {KvSize15Weight440, TypographyColors} from '../typography';
import {useAnnouncement} from '../useAnnouncement';

type Props = {
  message?: string;
  /** For a hint, which isn't an error. */
  hideIcon?: boolean;
  infoLink?: string;
  isCentred?: boolean;
};

/** The line under a field. An error is read out as soon as it shows, a hint when it changes. */
export function InputInfo({message, hideIcon = false, infoLink = '', isCentred = false}: Props) {
  const live = useAnnouncement(message, {cutsIn: true, isHint: hideIcon});
  return (
    <View
      {...live}
      role={hideIcon ? undefined : 'alert'}
      style={[
        atomicStyles.flexRow,
        atomicStyles.mt8,
        atomicStyles.mx8,
        isCentred && atomicStyles.justifyContentCenter,
      ]}
    >
      <SView hide={hideIcon} style={[atomicStyles.flexShrinkZero, atomicStyles.mr6, atomicStyles.pt3]}>
        <ErrorSolid width={16} height={16} fill={baseColors.red_600} />
      </SView>
      <View style={isCentred ? atomicStyles.flexShrinkOne : atomicStyles.flexOne}>
        <KvSize15Weight440 color={TypographyColors.weak} isParagraph>
          {message}{' '}
        </KvSize15Weight440>
        {infoLink !== '' && (
          <KvSize15Weight440 color={TypographyColors.primary} isParagraph onPress={() => openUrl(infoLink)}>
            Click here for more information
          </KvSize15Weight440>
        )}
      </View>
    </View>
  );
}
