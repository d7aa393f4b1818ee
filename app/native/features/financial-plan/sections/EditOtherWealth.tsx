import {CommonActions} from '@react-navigation/native';
import {type ReactNode, useState} from 'react';
import {View} from 'react-native';
import {ArrowRight} from '#/components/icons/ArrowRight';
import {ChevronRight} from '#/components/icons/ChevronRight';
import {ExternalWealthIcon} from '#/components/icons/ExternalWealthIcon';
import {InfoIcon} from '#/components/icons/InfoIcon';
import {KovantraAvatar} from '#/components/icons/KovantraAvatar';
import {atomicStyles as a} from '#/components/primary/vantile/atomicStyles';
import {baseColors} from '#/components/primary/vantile/baseColors';
import {KvButton} from '#/components/primary/vantile/buttons/KvButton';
import {KvIconButton} from '#/components/primary/vantile/buttons/KvIconButton';
import {KvPressable} from '#/components/primary/vantile/buttons/KvPressable';
import {SAmount} from '#/components/primary/vantile/SAmount';
import {
  KvSize14Weight440,
  KvSize15Weight460,
  KvSize15Weight520,
  KvSize16Weight520,
  TypographyColors,
} from '#/components/primary/vantile/typography';
import {useOnMount, useStackNavigation} from '#/state/hooks';
import {financialPlanEvents} from '../events';
import {useInputErrors} from '../hooks/useInputErrors';
import {getNavigationRouteFromFpToTrack, getTrackInfoCardDetails} from '../summary/tracking';
import {EditorAmount} from './EditorAmount';
import {useEditorSave} from './useEditorSave';
import {productScreenOf, type WealthRow} from './wealth';

type Props = {row: WealthRow; onClose: () => void; scrollToTop: () => void};

/** The sources of one kind of wealth. Only the savings balance can be changed here; the others are tracked instead. */
export function EditOtherWealth(props: Props) {
  useOnMount(() => financialPlanEvents.onLoad.financialPlanWealthPV());
  return props.row.key === 'bankSavings' ? <Savings {...props} /> : <Sources {...props} />;
}

function Savings({row: {key, declaredAs, answer}, onClose, scrollToTop}: Props) {
  const [bankSavings, setBankSavings] = useState(String(answer ?? ''));
  const [errors, check] = useInputErrors();
  const [save, isSaving] = useEditorSave(
    () => financialPlanEvents.onClick.financialPlanWealthClick({click_context: 'Wealth'}),
    () => {
      onClose();
      scrollToTop();
    },
  );
  return (
    <>
      <EditorAmount
        label={declaredAs}
        placeholder="Enter invested amount"
        testID={`textinput-edit-${key}`}
        value={bankSavings}
        error={errors[key]?.message}
        isDisabled={isSaving}
        onChangeValue={text => {
          check(key, text);
          setBankSavings(text);
        }}
      />
      <KvButton
        testID="button-edit-save"
        disabled={errors[key]?.hasError}
        isLoading={isSaving}
        onPress={() => save({newFormData: {bankSavings}, clearsLastUpdated: true})}
      >
        Save
      </KvButton>
    </>
  );
}

function Sources({row, onClose}: Props) {
  const navigation = useStackNavigation();
  const {key, label, declaredAs, declared, tracked, withUs} = row;
  const isFunds = key === 'externalMutualFund';
  const {heading, description} = getTrackInfoCardDetails(key);

  const show = (source: 'withUs' | 'tracked') => () => {
    onClose();
    navigation.navigate('wealth_product_screen', productScreenOf(row, source));
  };
  function navigateToTrack() {
    financialPlanEvents.onClick.financialPlanTrackWealth({cta_location: 'FP Action Card'});
    onClose();
    const {route, params} = getNavigationRouteFromFpToTrack(key);
    navigation.dispatch(CommonActions.navigate(route, params));
  }

  return (
    <View style={a.gap12}>
      {isFunds && (
        <Source
          testID="card-mf-kovantra"
          logo={<KovantraAvatar />}
          name="Kovantra"
          amount={withUs}
          onPress={show('withUs')}
        />
      )}
      {(isFunds || tracked > 0) && (
        <Source
          testID={isFunds ? 'card-mf-external' : `card-linked-${key}`}
          logo={<ExternalWealthIcon />}
          name={isFunds ? 'External' : `Existing ${label}`}
          amount={tracked}
          onPress={show('tracked')}
        />
      )}
      {declared !== 0 && (
        <EditorAmount
          isDisabled
          label={declaredAs}
          testID={`textinput-edit-${key}`}
          bottomMargin={a.my8}
          value={declared}
        />
      )}
      {!!declaredAs && (
        <>
          <View style={[a.flexRowVerticalCenter, a.gap12, a.pa16, a.cardRadius, a.bgGray50]}>
            <View style={[a.flexOne, a.gap6]}>
              <KvSize16Weight520 isParagraph>{heading}</KvSize16Weight520>
              <KvSize14Weight440 isParagraph color={TypographyColors.weak}>
                {description}
              </KvSize14Weight440>
            </View>
            <KvIconButton
              label={heading}
              icon={<ArrowRight fill={baseColors.white} />}
              onPress={navigateToTrack}
            />
          </View>
          <View style={[a.flexRowVerticalCenter, a.gap8, a.px8]}>
            <InfoIcon />
            <View style={a.flexOne}>
              <KvSize14Weight440 isParagraph color={TypographyColors.weak}>
                Once the values are updated they will be shown here
              </KvSize14Weight440>
            </View>
          </View>
        </>
      )}
    </View>
  );
}

type SourceProps = {testID: string; logo: ReactNode; name: string; amount: number; onPress: () => void};

const Source = ({testID, logo, name, amount, onPress}: SourceProps) => (
  <KvPressable
    role="button"
    testID={testID}
    style={[a.flexRowVerticalCenter, a.gap12, a.pa12, a.cardRadius, a.borderGray200]}
    onPress={onPress}
  >
    {logo}
    <View style={a.flexOne}>
      <KvSize15Weight460 isParagraph>{name}</KvSize15Weight460>
    </View>
    <KvSize15Weight520>
      <SAmount isHumanizedAmount>{amount}</SAmount>
    </KvSize15Weight520>
    <ChevronRight />
  </KvPressable>
);
