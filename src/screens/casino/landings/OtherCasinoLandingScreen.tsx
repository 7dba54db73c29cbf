/*
 * Lists the casino's other offers as cards from the store and loads them when they are absent.
 * Loading, failure and emptiness share one notice, which the list shows in place of cards and
 * which can start the load again. Since another screen can empty the same stored cards, their
 * presence is checked once more whenever this screen regains focus.
 */
import { useCallback, useEffect } from 'react';
import { FlatList, View } from 'react-native';
import { fetchOtherCasino } from '../../../actions/casino';
import { useAppSelector } from '../../../app/store/hooks';
import { getStore } from '../../../app/store/StoreHolder';
import { setAnalyticsState } from '../../../utils/analytics';
import type { NavigationHandle } from '../../../utils/navigation';
import { ContentCard } from '../../../widgets/ContentCard';
import { ListNotice } from '../../../widgets/ListNotice';
import { useListLoad } from '../../../widgets/useListLoad';
import { CasinoStyles } from '../CasinoStyles';
import { OTHER_CASINO, openOtherCasinoCard } from '../cardPresses';
import { useOnRefocus } from '../useOnRefocus';

/** What the casino offers besides its machines. */
export function OtherCasinoLandingScreen({ navigation }: { navigation: NavigationHandle }) {
  const content = useAppSelector((state) => state.casino.otherCasinoLandingData);
  const { status, load: doRequestOtherCasino } = useListLoad(fetchOtherCasino, Boolean(content));
  // The void makes the effect return undefined, since React would take another return value for a
  // cleanup function. The empty list reports the state once for each mount.
  useEffect(() => void setAnalyticsState('solmere_state_other_casino_landing'), []);
  // The promotions list shares these cards, and empties them when it shows none.
  useOnRefocus(
    useCallback(() => {
      // The store is read at the moment of refocusing, not through the rendered content, so the
      // check sees the current cards and the callback needn't change with each load.
      if (!getStore().getState().casino.otherCasinoLandingData) doRequestOtherCasino();
    }, [doRequestOtherCasino]),
  );

  // Until the content arrives the list's data is undefined, which FlatList treats as empty, so the
  // notice shows. The type goes onto a copy of the card, leaving the stored one as it was, and the
  // dividing line is left out above the first card.
  return (
    <View testID="other_casino_container" style={CasinoStyles.casinoContainer}>
      <FlatList
        data={content?.casino_list}
        keyExtractor={(_card, index) => String(index)}
        contentContainerStyle={CasinoStyles.otherCasinoList}
        renderItem={({ item, index }) => (
          <View testID={`other_casino_item_${index}`} style={CasinoStyles.containerOtherCasino}>
            {index > 0 && <View style={CasinoStyles.hotelFeatureContainerBorderLine} />}
            <ContentCard
              data={{ ...item, type: OTHER_CASINO }}
              carouselImage="mobile_hero_image"
              descriptionMaxLine={3}
              navigation={navigation}
              onPressAction={openOtherCasinoCard}
            />
          </View>
        )}
        ListEmptyComponent={
          <ListNotice testID="other_casino" status={status} onRetry={doRequestOtherCasino} />
        }
      />
    </View>
  );
}
