import {StyleSheet, View} from 'react-native';
import {ArrowDown} from '#/components/icons/ArrowDown';
import {CircleCheck} from '#/components/icons/CircleCheck';
import {ErrorSolid} from '#/components/icons/ErrorSolid';
import {LinkIcon} from '#/components/icons/LinkIcon';
import {atomicStyles} from '#/components/primary/vantile/atomicStyles';
import {baseColors} from '#/components/primary/vantile/baseColors';
import {KvAvatar} from '#/components/primary/vantile/KvAvatar';
import {SAmount} from '#/components/primary/vantile/SAmount';
import {
  KvSize15Weight440,
  KvSize15Weight520,
  KvSize16Weight520,
  TypographyColors,
} from '#/components/primary/vantile/typography';
import {useAnnouncement} from '#/components/primary/vantile/useAnnouncement';
import {UPI} from '#/features/transactions/constants';
import {TYPE_UPIMANDATE} from './constants';

/** Whose mandate it is, on which bank account, and up to how many rupees. */
export type MandateFacts = {
  mandateType: string;
  memberName: string;
  bankAccountNumber?: string;
  defaultMandateLimit: number;
};

type Props = MandateFacts & {
  title: string;
  /** What the limit is called. */
  description: string;
  /** The limit that an upgrade asks for. */
  upgradeMaxAmount?: number;
  status?: string;
  isSuccess?: boolean;
};

export function MandateInfoCard(props: Props) {
  const {title, memberName, bankAccountNumber, upgradeMaxAmount, status} = props;
  useAnnouncement(status);
  return (
    <View style={[atomicStyles.cardContainer, atomicStyles.bgWhite, atomicStyles.gap16]}>
      <View style={[atomicStyles.flexRow, atomicStyles.gap12]}>
        <View style={[atomicStyles.flexOne, atomicStyles.gap4]}>
          <KvSize16Weight520 isParagraph>{title}</KvSize16Weight520>
          <View style={[atomicStyles.flexRowVerticalCenter, atomicStyles.gap6]}>
            {props.mandateType === TYPE_UPIMANDATE && (
              <>
                <Weak>{UPI}</Weak>
                <LinkIcon width={14} height={14} />
              </>
            )}
            <View style={atomicStyles.flexShrinkOne}>
              <Weak>{bankAccountNumber}</Weak>
            </View>
          </View>
          <View testID="text-mandate-info-name">
            <Weak>{`for ${memberName}`}</Weak>
          </View>
        </View>
        <KvAvatar size={44} displayName={memberName} />
      </View>
      <View>
        <Limit label={props.description} amount={props.defaultMandateLimit} />
        {upgradeMaxAmount !== undefined && (
          <>
            <View style={styles.badge}>
              <ArrowDown width={14} height={14} fill={baseColors.gray_700} />
            </View>
            <Limit label="Revised Mandate Limit" amount={upgradeMaxAmount} />
          </>
        )}
      </View>
      {!!status && (
        <View role="status" style={[atomicStyles.flexRow, atomicStyles.gap8]}>
          <View style={atomicStyles.pt2}>
            {props.isSuccess ? (
              <CircleCheck width={18} height={18} stroke={baseColors.green_600} />
            ) : (
              <ErrorSolid width={18} height={18} fill={baseColors.red_600} />
            )}
          </View>
          <View style={atomicStyles.flexOne}>
            <KvSize15Weight440 color={TypographyColors.bold} isParagraph>
              {status}
            </KvSize15Weight440>
          </View>
        </View>
      )}
    </View>
  );
}

const Weak = ({children}: {children?: string}) => (
  <KvSize15Weight440 color={TypographyColors.weak} isParagraph>
    {children}
  </KvSize15Weight440>
);

const Limit = ({label, amount}: {label: string; amount: number}) => (
  <View
    style={[
      atomicStyles.flexRowVerticalCenter,
      atomicStyles.gap8,
      atomicStyles.bgGray50,
      atomicStyles.br10,
      atomicStyles.px12,
      atomicStyles.py14,
    ]}
  >
    <View style={atomicStyles.flexOne}>
      <Weak>{label}</Weak>
    </View>
    <KvSize15Weight520>
      <SAmount>{amount}</SAmount>
    </KvSize15Weight520>
  </View>
);

const styles = StyleSheet.create({
  badge: {
    width: 26,
    height: 26,
    marginVertical: -10,
    zIndex: 1,
    alignSelf: 'center',
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 13,
    borderWidth: 1,
    borderColor: baseColors.gray_200,
    backgroundColor: baseColors.white,
  },
});
