import {type RefObject, useState} from 'react';
import {Image, View} from 'react-native';
import {ChevronRight} from '#/components/icons/ChevronRight';
import {imageAssets} from '#/components/imageAssets';
import {atomicStyles} from '#/components/primary/vantile/atomicStyles';
import {BaseCard} from '#/components/primary/vantile/cards/BaseCard';
import {DetailsCard} from '#/components/primary/vantile/cards/DetailsCard';
import {AvatarSizes, KvAvatar} from '#/components/primary/vantile/KvAvatar';
import {SAmount} from '#/components/primary/vantile/SAmount';
import {KvBottomSheet} from '#/components/primary/vantile/sheets/KvBottomSheet';
import {SheetTitle} from '#/components/primary/vantile/sheets/SheetTitle';
import {
  KvSize10Weight520,
  KvSize14Weight440,
  KvSize15Weight440,
  KvSize15Weight460,
  KvSize15Weight520,
  KvSize25Weight600,
  TypographyColors,
} from '#/components/primary/vantile/typography';
import {ordinalize} from '#/domain/amounts';
import {type InvestmentInstructionForm, stepUpRateOf} from '#/domain/instructionForm';
import {RECURRING} from '#/domain/investConstants';
import {getMemberDetailById} from '#/domain/members';
import {capitalizeWords, changeSpaceToHyphen} from '#/domain/utilities';
import {OfferingDescription, UpdatedRecommendationContent} from '#/features/offerings/descriptions';
import {getDayAndMonth} from '#/features/offerings/investmentDates';
import {useAppSelector} from '#/state/store';
import {useWizardParams, useWizardPlan} from '../wizard/selectors';

type Split = {form: InvestmentInstructionForm; amount: number};

const useInvestor = () =>
  useAppSelector(state => getMemberDetailById(state, state.investMf.routeParams.investorId));

/** The head of the recommendation: the plan and the amount, or the SIP whose funds are renewed. */
export function ProductInfo({
  form,
  amount,
  isUpdate,
  ref,
}: Split & {isUpdate: boolean; ref: RefObject<View | null>}) {
  const plan = useWizardPlan();
  const investor = useInvestor();
  const {title, description} = isUpdate
    ? UpdatedRecommendationContent()
    : {title: plan?.title ?? '', description: plan?.template?.meta?.plan_description};
  const picture = OfferingDescription[plan?.template_code ?? '']?.illustration ?? 'kovantraEmergencyFund';

  return (
    <View ref={ref} style={atomicStyles.gap16}>
      {!isUpdate && (
        <View style={atomicStyles.edgeToEdge}>
          <Image
            source={imageAssets[picture]}
            resizeMode="contain"
            style={[atomicStyles.fullWidth, {height: 152}]}
          />
        </View>
      )}
      <View style={[atomicStyles.px8, atomicStyles.gap8, isUpdate && atomicStyles.pt14]}>
        {!isUpdate && (
          <KvSize15Weight440 isParagraph color={TypographyColors.weak}>
            {form.instructionType === RECURRING ? 'SIP' : 'One time'} of <SAmount>{amount}</SAmount> for{' '}
            {capitalizeWords(investor?.first_name)}
          </KvSize15Weight440>
        )}
        <View accessible role="heading" testID={`label-${changeSpaceToHyphen(plan?.title ?? '')}`}>
          <KvSize25Weight600 isParagraph>{title}</KvSize25Weight600>
        </View>
        {!!description && (
          <KvSize15Weight440 isParagraph color={TypographyColors.weak}>
            {description}
          </KvSize15Weight440>
        )}
      </View>
      {isUpdate && <ScheduleCard form={form} amount={amount} />}
    </View>
  );
}

function ScheduleCard({form, amount}: Split) {
  const plan = useWizardPlan();
  const investor = useInvestor();
  const {transactionOn} = useWizardParams();
  const [isOpen, setOpen] = useState(false);
  const given = getDayAndMonth(transactionOn ?? '');
  const {day, month} = given.day
    ? given
    : getDayAndMonth(form.instructionForm.last_transaction_date ?? form.date ?? '');
  const count = form.recommendedFundSplit.length;
  const rate = stepUpRateOf(form);
  const investmentInfoList = [
    ...(rate ? [['Step Up', `${(rate * 100).toFixed(0)}% yearly`]] : []),
    ['Payment Mode', 'Bank Mandate'],
    ['Scheduled on', `${ordinalize(day)} of every month`],
  ];

  return (
    <View>
      <BaseCard
        testID="card-sip-schedule"
        onCardPress={() => setOpen(true)}
        logo={
          <View style={[atomicStyles.alignItemsCenter, {gap: 2}]}>
            <KvSize10Weight520 color={TypographyColors.orange}>{month}</KvSize10Weight520>
            <KvSize15Weight520>{day || ''}</KvSize15Weight520>
          </View>
        }
        primaryText={<KvSize15Weight460 isParagraph>{plan?.title}</KvSize15Weight460>}
        secondaryText={
          <KvSize14Weight440 color={TypographyColors.weak}>{count} Mutual Funds</KvSize14Weight440>
        }
        label={
          <View style={atomicStyles.flexRowVerticalCenter}>
            <KvSize14Weight440 color={TypographyColors.invest}>Investment</KvSize14Weight440>
            <ChevronRight width={12} height={12} />
          </View>
        }
        value={
          <KvSize15Weight520>
            <SAmount>{amount}</SAmount>
          </KvSize15Weight520>
        }
      />
      <KvBottomSheet open={isOpen} onDismiss={() => setOpen(false)} testID="instruction-info-modal">
        <View style={atomicStyles.px12}>
          <SheetTitle isCentred title={`SIP in ${plan?.title ?? ''}`}>
            {count} mutual funds
          </SheetTitle>
          <View style={[atomicStyles.bgGray50, atomicStyles.br16]}>
            <DetailsCard
              testID="instruction-details-with-recommendation"
              cardType="Investment"
              amount={amount}
              bottomInfo={investor?.display_name ?? ''}
              cardBgColor={atomicStyles.bgGray50}
              rightSection={
                <KvAvatar
                  testID="card-transaction-avatar"
                  size={AvatarSizes.size_44}
                  imageSrc={investor?.profile_image}
                  displayName={investor?.display_name ?? ''}
                />
              }
            />
            {investmentInfoList.map(([key, value]) => (
              <View
                key={key}
                style={[
                  atomicStyles.borderTopGray,
                  atomicStyles.flexRow,
                  atomicStyles.justifyContentSpaceBetween,
                  atomicStyles.pa16,
                ]}
              >
                <KvSize15Weight440 color={TypographyColors.weak}>{key}</KvSize15Weight440>
                <KvSize15Weight520>{value}</KvSize15Weight520>
              </View>
            ))}
          </View>
        </View>
      </KvBottomSheet>
    </View>
  );
}
