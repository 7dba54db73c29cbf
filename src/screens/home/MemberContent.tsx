import { StyleSheet, Text, TouchableOpacity, View } from 'react-native';
import { AppConstants } from '../../app/constants/AppConstants';
import { useAppSelector } from '../../app/store/hooks';
import { selectIsSignedIn } from '../../config/selectors';
import { Colors } from '../../styles/Colors';
import { homeStyles } from '../../styles/homeStyles';
import { navigateToPage, useScreenNavigation } from '../../utils/navigation';
import { NotificationSettingsPrompt } from '../../widgets/NotificationSettingsPrompt';
import { RewardsBalanceCard } from '../../widgets/RewardsBalanceCard';
import { type CarouselContent, ReservationCarousel, useCarouselContent } from './ReservationCarousel';

const { HOME_SCREEN } = AppConstants;
const SOURCE = 'Home Personalized Banner';

/** What only a signed-in guest sees of the banner; nobody else loads it. */
export function MemberContent({ hasReservation }: { hasReservation: boolean }) {
  const carousel = useCarouselContent();
  return hasReservation ? <WithReservations carousel={carousel} /> : <BalanceAlone />;
}

function WithReservations({ carousel }: { carousel: CarouselContent }) {
  const texts = useAppSelector((state) => state.common.selectedSettingsAction?.homeBanner);
  return (
    <>
      <RewardsBalanceCard
        title="Rewards Balance Card"
        sourceScreen={SOURCE}
        containerStyle={styles.line}
        hasReservation
      />
      <View testID="homepersonalized_banner_reservation_list">
        <ReservationCarousel {...carousel} />
        <FindReservation
          question={texts?.missingAReservation || HOME_SCREEN.MISSING_A_RESERVATION}
          questionID="homepersonalized_banner_reservation_list_missing_reservation_text"
          linkID="find_reservation_goto"
          labelID="find_reservation_text"
          isUnderCard={carousel.entries.length === 1}
        />
        <NotificationSettingsPrompt
          screenName="homescreen"
          pageName="HomePage"
          containerStyle={styles.prompt}
        />
      </View>
    </>
  );
}

function BalanceAlone() {
  const isSignedIn = useAppSelector(selectIsSignedIn);
  const texts = useAppSelector((state) => state.common.selectedSettingsAction?.homeBanner);
  const title = useAppSelector((state) => state.home.homeReservations?.coralcard_summary_carousel?.title);
  return (
    <>
      <RewardsBalanceCard
        title={title || 'Your point balance'}
        sourceScreen={SOURCE}
        containerStyle={styles.card}
      />
      {isSignedIn && (
        <FindReservation
          question={texts?.cantFindReservation || HOME_SCREEN.CANT_FIND_RESERVATION}
          questionID="homepersonalized_banner_view_cant_find_reservation"
          linkID="homepersonalized_banner_findreservation_goto_btn"
          labelID="homepersonalized_banner_findreservation_text"
        />
      )}
    </>
  );
}

type FindReservationProps = Record<'question' | 'questionID' | 'linkID' | 'labelID', string> & {
  /** Rather than under the dots: the card has a margin of its own. */
  isUnderCard?: boolean;
};

function FindReservation({ question, questionID, linkID, labelID, isUnderCard }: FindReservationProps) {
  const navigation = useScreenNavigation();
  return (
    <View style={[homeStyles.containerFindReservationZeroReservation, isUnderCard && styles.underCard]}>
      <Text testID={questionID} style={[homeStyles.textFont14, styles.question]}>
        {question}
      </Text>
      <TouchableOpacity
        testID={linkID}
        accessibilityRole="button"
        hitSlop={12}
        onPress={() => navigateToPage(navigation, 'find_reservation', { isFromDrawerScreen: true })}
      >
        <Text testID={labelID} style={[homeStyles.textFont14, homeStyles.textFontSemiBold, styles.link]}>
          Find my reservation
        </Text>
      </TouchableOpacity>
    </View>
  );
}

const styles = StyleSheet.create({
  line: { marginTop: 1 },
  card: { marginTop: 10 },
  prompt: { marginVertical: 12 },
  underCard: { marginTop: 0 },
  question: { lineHeight: 20, textAlign: 'center', color: Colors.MONOCHROME_3 },
  link: { lineHeight: 20, textTransform: 'uppercase', color: Colors.POLYCHROME_1 },
});
