/*
 * Shows the experiences held in the store as a vertical list of horizontal rails, one for each
 * category. `useListLoad` is given the fetch action and whether a record is already there, and
 * hands back a status and a `load` function. Both the retry in the empty notice and the pull
 * gesture call that same `load`, and the rails follow from the store once a new record arrives.
 */
import { useEffect } from 'react';
import { FlatList, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { fetchExperienceList } from '../../../actions/venues';
import { AppConstants } from '../../../app/constants/AppConstants';
import type { ScreenProps } from '../../../app/routes/RouteParams';
import { useAppSelector } from '../../../app/store/hooks';
import { SharedStyles } from '../../../styles/SharedStyles';
import { setAnalyticsState } from '../../../utils/analytics';
import { useBackHeader } from '../../../utils/useBackHeader';
import { ContentCarousel } from '../../../widgets/ContentCarousel';
import { ListNotice } from '../../../widgets/ListNotice';
import { PullToRefresh } from '../../../widgets/PullToRefresh';
import { useListLoad } from '../../../widgets/useListLoad';
import { openExperience } from './cardPresses';

/** What there is to do at the property, a rail for each kind. */
export function ExperiencesLandingScreen({ route, navigation }: ScreenProps<'experience'>) {
  // Null means that nothing has been read yet, which differs from a record without categories.
  // Both give an empty list below, and `status` tells the notice which text fits.
  const record = useAppSelector((state) => state.experiences.experienceListAction);
  const categories = record?.products_by_category ?? [];
  const { bottom } = useSafeAreaInsets();
  const { status, load } = useListLoad(fetchExperienceList, record !== null);
  // `void` makes the effect return undefined, since React would take another result for a cleanup
  // function. The empty list reports the state once per mount.
  useEffect(() => void setAnalyticsState('solmere_state_experiences_landing'), []);
  useBackHeader({ route, navigation }, AppConstants.HEADER_TITLE.EXPERIENCES);

  // The line under a rail separates it from the next: with three categories, rails 0 and 1 have
  // one and rail 2 does not.
  return (
    <View testID="experiencelanding_container" style={SharedStyles.container}>
      <FlatList
        data={categories}
        keyExtractor={(_category, index) => String(index)}
        initialNumToRender={3}
        contentContainerStyle={{ paddingBottom: bottom }}
        renderItem={({ item: category, index }) => (
          <ContentCarousel
            item={category.products_list}
            titles={category.category_title}
            type="Experiences"
            isLineVisible={index < categories.length - 1}
            navigation={navigation}
            isfavoriteButtonShown
            onPressAction={openExperience}
            carouselImage="mobile_image_source"
            eventName="solmere_action_experiences_landing_favorite"
          />
        )}
        ListEmptyComponent={<ListNotice testID="experiencelanding" status={status} onRetry={load} />}
        refreshControl={<PullToRefresh onRefresh={load} />}
      />
    </View>
  );
}
