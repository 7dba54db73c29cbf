/*
 * Loads one promotion's standings and shows the board, a failure screen with a retry, or a notice
 * that the guest is away from the property. Mounting, the refresh button and the retry share one
 * load function, which clears the failure, asks the service and stores the outcome. Overlapping
 * loads are told apart by a check taken at the start, so an older answer can't replace a newer
 * one.
 */
import { useCallback, useEffect, useRef, useState } from 'react';
import { Image, Text, TouchableOpacity, View } from 'react-native';
import { fetchLeaderboardData } from '../../../actions/offers';
import { ANALYTICS_EVENT_NAME } from '../../../app/analytics/names';
import { AppConstants } from '../../../app/constants/AppConstants';
import type { LeaderboardData } from '../../../app/records/offers';
import type { ScreenProps } from '../../../app/routes/RouteParams';
import { useAppDispatch, useAppSelector } from '../../../app/store/hooks';
import { getStore } from '../../../app/store/StoreHolder';
import { images } from '../../../assets/images';
import { authorizationOf } from '../../../services/session';
import { OffersStyles } from '../../../styles/OffersStyles';
import { triggerAnalytics } from '../../../utils/analytics';
import { createLatest } from '../../../utils/latest';
import { useBackHeader } from '../../../utils/useBackHeader';
import { PromoErrorScreen, PromoServerError } from '../PromoErrorScreen';
import { Board, type BoardList } from './Board';

/** The standings of one promotion. */
export function LeaderBoardScreen(props: ScreenProps<'leaderboard_screen'>) {
  const { promotionId, hasGeofence, region } = props.route.params.extra;
  const dispatch = useAppDispatch();
  const locationName = useAppSelector((state) => state.common.selectedSettingsAction?.locationName);
  const [leaderboardData, setLeaderboardData] = useState<LeaderboardData | null>(null);
  const [hasFailed, setHasFailed] = useState(false);
  // The initializer creates one tracker for each mounted screen; a new one in each render would
  // not know about loads started earlier.
  const [startRead] = useState(createLatest);
  const list = useRef<BoardList>(null);

  const getLeaderboardData = useCallback(async () => {
    // The check must be taken before the request goes out, because taking it is what marks this
    // load as the latest.
    const isLast = startRead();
    // After a failure the board isn't mounted, so a retry finds no list to scroll and passes over
    // this step.
    list.current?.scrollToOffset({ offset: 0 });
    setHasFailed(false);
    const request = fetchLeaderboardData({
      authToken: authorizationOf(getStore().getState().auth.login),
      promotionId,
      hasGeofence,
      deviceLatitude: region.latitude,
      deviceLongitude: region.longitude,
    });
    // A rejected request and an empty answer both end as a failure, and the old standings are
    // cleared with it, so a retry starts from an empty board.
    const answer = await dispatch(request).catch(() => null);
    // If refresh is pressed twice, the first answer is dropped here even when it comes in last.
    if (!isLast()) return;
    setLeaderboardData(answer ?? null);
    setHasFailed(!answer);
  }, [dispatch, startRead, promotionId, hasGeofence, region]);

  useBackHeader(props, 'LEADERBOARD');
  useEffect(() => void getLeaderboardData(), [getLeaderboardData]);

  // The event belongs to the button; a retry after a failure calls the load directly and reports
  // nothing here.
  const handleRefresh = () => {
    triggerAnalytics(ANALYTICS_EVENT_NAME.LEADERBOARD_REFRESH, {
      PromotionID: promotionId,
      Location: locationName,
    });
    getLeaderboardData();
  };

  if (hasFailed) return <PromoServerError onRetry={getLeaderboardData} />;
  // The comparison is strict, so a null or missing value, as before the first answer, still leads
  // to the board.
  if (leaderboardData?.onProperty === false)
    return (
      <PromoErrorScreen
        imageSrc={images.marivel_location}
        imageStyles={OffersStyles.marivelLocImgSize}
        heading={AppConstants.MARIVEL_PROPERTY_AVAILABLE_TITLE}
        description={AppConstants.MARIVEL_PROPERTY_AVAILABLE_MSG}
      />
    );
  return (
    <View testID="leaderboard_container" style={OffersStyles.container}>
      <TouchableOpacity
        testID="leaderboard_getleaderboard_btn"
        accessibilityRole="button"
        hitSlop={10}
        style={OffersStyles.leaderboardRefreshButton}
        onPress={handleRefresh}
      >
        <Image
          source={images['Leaderboard-refresh-icon']}
          style={OffersStyles.leaderboardRefreshbuttonImage}
        />
        <Text testID="leaderboard_getleaderboard_text" style={OffersStyles.leaderboardRefreshbuttonText}>
          {AppConstants.REFRESH_LEADERBOARD_TEXT}
        </Text>
      </TouchableOpacity>
      <Board data={leaderboardData} listRef={list} />
    </View>
  );
}
