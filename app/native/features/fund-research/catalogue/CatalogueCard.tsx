import {View} from 'react-native';
import {Add} from '#/components/icons/Add';
import {atomicStyles as a} from '#/components/primary/vantile/atomicStyles';
import {SAmount} from '#/components/primary/vantile/SAmount';
import {useToast} from '#/components/primary/vantile/sheets/useToast';
import {KvSize14Weight440, TypographyColors} from '#/components/primary/vantile/typography';
import {schemeIdOf} from '#/features/funds/listing';
import type {FundRecord} from '#/features/funds/records';
import {type RootState, useAppSelector} from '#/state/store';
import {FundReturnCard} from '../components/FundReturnCard';
import {Bookmark} from '../watchlist/Bookmark';
import {addToWatchlist} from '../watchlist/storedWatchlist';
import {fetchWatchlistFunds} from '../watchlist/useWatchlist';

/** The amount that the current investment, which has its funds’ ids as numbers, already puts into this fund. */
export const addedAmountOf = ({investMf}: RootState, fund: FundRecord) =>
  investMf.newInvestmentInstructionForm?.customFundSelection.find(({id}) => id === Number(schemeIdOf(fund)))
    ?.amount ?? 0;

type Props = {
  fund: FundRecord;
  onPress: (fund: FundRecord) => void;
  /** Only set when choosing funds for the watchlist. The card then shows a bookmark instead of the return. */
  isWatched?: boolean;
  /** Why this fund can't receive a transfer. */
  disabledReason?: string;
};

export function CatalogueCard({fund, onPress, isWatched, disabledReason}: Props) {
  const showToast = useToast();
  const added = useAppSelector(state => addedAmountOf(state, fund));

  // In the catalogue a fund can only be added to the watchlist, not removed.
  async function watch() {
    if (isWatched) return;
    showToast({message: 'Added to watchlist'});
    await addToWatchlist(fund);
    fetchWatchlistFunds();
  }

  return (
    <FundReturnCard
      fund={fund}
      onCardPress={() => onPress(fund)}
      disabled={!!disabledReason}
      isLightBackground={!!disabledReason}
      bottomInfo={
        disabledReason ? <Reason text={disabledReason} /> : added ? <Added amount={added} /> : undefined
      }
      {...(isWatched !== undefined && {
        label: <Bookmark isOn={isWatched} onPress={watch} />,
        value: undefined,
        onLogoClick: watch,
      })}
    />
  );
}

const Reason = ({text}: {text: string}) => (
  <KvSize14Weight440 color={TypographyColors.weak} isParagraph>
    {text}
  </KvSize14Weight440>
);

const Added = ({amount}: {amount: number}) => (
  <View style={[a.flexRowVerticalCenter, a.gap6]}>
    <Add />
    <KvSize14Weight440 color={TypographyColors.weak}>
      Added <SAmount testID="added-amount">{amount}</SAmount>
    </KvSize14Weight440>
  </View>
);
