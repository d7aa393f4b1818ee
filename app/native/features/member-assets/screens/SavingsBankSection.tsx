import {useState} from 'react';
import {View} from 'react-native';
import {GoHome} from '#/components/GoHome';
import {atomicStyles} from '#/components/primary/vantile/atomicStyles';
import {KvFooterButton} from '#/components/primary/vantile/buttons/KvFooterButton';
import {InputInfo} from '#/components/primary/vantile/inputs/InputInfo';
import {KvInputBox} from '#/components/primary/vantile/inputs/KvInputBox';
import {AppLayout} from '#/components/primary/vantile/layout/AppLayout';
import {KvSize14Weight440, TypographyColors} from '#/components/primary/vantile/typography';
import {INDIA_REGIONAL_CODE, MOBILE_NUMBER, PHONE_LENGTH} from '#/domain/accountConstants';
import {externalInvestmentEvents} from '#/features/external-assets/events';
import {getMemberResponse} from '#/features/portfolio/user/userActions';
import {validateNumber} from '#/features/registration/contactPatterns';
import {useOnMount} from '#/state/hooks';
import type {ScreenProps} from '#/state/routes';
import {useAppDispatch, useAppSelector} from '#/state/store';
import {useOnePress} from '#/state/useGuard';
import {fetchAccountAggregatorLink} from '../savingsAccountSlice';

/** Asks for the mobile number with which the account aggregator finds the member's bank accounts. */
export function SavingsBankSection({navigation}: ScreenProps<'savings_bank_section'>) {
  const dispatch = useAppDispatch();
  const member = useAppSelector(state => state.user.activeMember);
  const id = member?.id;
  // The store may still contain the record of another member.
  const record = useAppSelector(({user}) =>
    user.memberIdResponse.id === id ? user.memberIdResponse : undefined,
  );
  const contact = record?.contacts?.find(({contact_type}) => contact_type === MOBILE_NUMBER);
  const [typed, setTyped] = useState<string>();
  const mobile = typed ?? contact?.communication_id ?? '';
  const isWrong = typed !== undefined && typed.length !== PHONE_LENGTH;

  useOnMount(() => {
    externalInvestmentEvents.onLoad.externalInvestmentLoad('Add Savings Bank PV', {});
    if (id && !record) dispatch(getMemberResponse(id));
  });

  const [askForLink, isAsking] = useOnePress(async (isCurrent, memberId: string) => {
    const asked = await dispatch(
      fetchAccountAggregatorLink({
        api_version: '1.0',
        data: {
          kind: 'member',
          attributes: {
            id: memberId,
            contact: {
              kind: 'contact',
              communication_id: mobile,
              contact_type: MOBILE_NUMBER,
              region_code: INDIA_REGIONAL_CODE,
            },
          },
        },
      }),
    );
    if (!isCurrent() || !fetchAccountAggregatorLink.fulfilled.match(asked)) return;
    const redirectionUrl = asked.payload.data?.data?.attributes?.redirection_url;
    if (redirectionUrl) navigation.navigate('add_savings_account', {redirectionUrl});
  });

  if (!id) return <GoHome />;
  return (
    <AppLayout
      title="Help us add your savings bank account"
      keyboardAwareScrollView
      footerSection={
        <View style={atomicStyles.gap12}>
          <KvSize14Weight440 color={TypographyColors.weak} textAlign="center" isParagraph>
            Any accounts linked to this PAN and mobile number will be added to your account
          </KvSize14Weight440>
          <KvFooterButton
            buttonActions={[
              {
                label: 'Continue',
                testID: 'button-link-accounts',
                disabled: !mobile || isWrong,
                isLoading: isAsking,
                onPress: () => askForLink(id),
              },
            ]}
          />
        </View>
      }
    >
      <View style={atomicStyles.mt24}>
        <KvInputBox
          label="Investor's PAN"
          placeholder="Enter your PAN"
          testID="textinput-pan"
          value={member?.masked_pan ?? ''}
          isDisabled
        />
        <KvInputBox
          label="Mobile Number"
          placeholder="Enter mobile number"
          testID="textinput-mobile"
          prefix={`+${contact?.region_code || INDIA_REGIONAL_CODE}`}
          keyboardType="phone-pad"
          maxLength={PHONE_LENGTH}
          value={mobile}
          onChangeValue={text => setTyped(!text || validateNumber(text) ? text : mobile)}
          isError={isWrong}
          suggestMsg={isWrong ? <InputInfo message="Enter a valid mobile number" /> : null}
        />
      </View>
    </AppLayout>
  );
}
