/*
 * Shows what the rewards programme is: a header with pictures, a panel that starts open, and the
 * sections of the document. On mount it asks for the tiers and for the document, and it draws from
 * the store, so an earlier copy can show while the request runs. Header and panel have built-in
 * texts and pictures to fall back on, whereas the sections come from the document alone. People
 * without an access token also get a teaser that leads to the benefits screen.
 */
import { useEffect } from 'react';
import { ScrollView, StyleSheet, Text, TouchableOpacity, View } from 'react-native';
import { CachedImage } from '../../../../platform/CachedImage';
import { fetchLearnMoreDetails, loadMissingTiers } from '../../../actions/wallet';
import { ANALYTICS_EVENT_NAME, ANALYTICS_PAGE_NAME } from '../../../app/analytics/names';
import { AppConstants } from '../../../app/constants/AppConstants';
import type { RewardsProgramme } from '../../../app/records/rewards';
import type { ScreenProps } from '../../../app/routes/RouteParams';
import { useAppDispatch, useAppSelector } from '../../../app/store/hooks';
import { images } from '../../../assets/images';
import { setAnalyticsAction } from '../../../utils/analytics';
import { navigateToPage, useScreenNavigation } from '../../../utils/navigation';
import { getImage } from '../../../utils/url';
import { useBackHeader } from '../../../utils/useBackHeader';
import { CreditText } from '../CreditText';
import { RewardsSummaryStyles as shared } from '../RewardsSummaryStyles';
import { Panel, ProgramSections } from './ProgramSections';

const ID = 'rewardprogram_detail';
const TEXTS = AppConstants.REWARD_PROGRAM_DETAIL_SCREEN;

/** An empty string or a missing group falls back to the built-in text; a field missing from its group is not shown. */
const textOf = <Name extends string>(
  group: { [Key in Name]?: string } | null | undefined,
  name: Name,
  builtIn: string,
) => (!group || group[name] === '' ? builtIn : group[name]);

/** Presents the rewards programme. The top section is shown even if the document fails to load. */
export function RewardProgramDetails(screen: ScreenProps<'reward_program_details'>) {
  const dispatch = useAppDispatch();
  const programme = useAppSelector((state) => state.wallet.learnMoreRewardsDetails);
  // The teaser depends on the token itself and not on the login status. The selector returns a
  // boolean, so a renewed token does not render the screen again.
  const hasToken = useAppSelector((state) => Boolean(state.auth.login.access_token));
  // Undefined while there is no document, which textOf treats as a missing group and answers with
  // the built-in text.
  const panel = programme?.highlyRewarding;

  useBackHeader(screen, TEXTS.SOLMERE_REWARDS_HEADER_TITLE);
  // Runs once per mount, since dispatch stays the same. The two requests do not wait for each
  // other. The first thunk is passed as it is, while the second is made by a call.
  useEffect(() => {
    dispatch(loadMissingTiers);
    dispatch(fetchLearnMoreDetails());
  }, [dispatch]);

  // The panel's title falls back with ||, so a missing title gets the built-in text as well. Its
  // content goes through textOf and follows the stricter rule: a group of { title: 'Old' } shows
  // "Old" and no description, while no group at all shows both built-in texts.
  return (
    <ScrollView testID={`${ID}_container`} style={shared.page}>
      <Header header={programme?.header} />
      <View style={styles.column}>
        <View style={shared.divider} />
        <View testID={`${ID}_isloggedpanel_container`}>
          <Panel
            startsOpen
            title={panel?.title || TEXTS.LOGGEDIN_NON_LOGGEDIN_PANEL_TITLE}
            titleTestID={`${ID}_isloggedpanel_title`}
            toggleTestID={`${ID}_isloggedpanel_toggle`}
          >
            <CreditText
              text={textOf(panel, 'content', TEXTS.LOGGEDIN_NON_LOGGEDIN_PANEL_DESCRIPTION)}
              testID={`${ID}_isloggedpanel_description`}
              style={[shared.paragraph, styles.panelText]}
            />
            {!hasToken && <BenefitsTeaser />}
          </Panel>
        </View>
        <View style={shared.divider} />
        <ProgramSections sections={programme?.sections} />
      </View>
    </ScrollView>
  );
}

function Header({ header }: Pick<RewardsProgramme, 'header'>) {
  const settings = useAppSelector((state) => state.common.selectedSettingsAction);
  // Gives null for a missing or empty path, so that the ?? at both pictures can choose the bundled
  // image. Building an address from an empty path would give an object, and the fallback would not
  // be reached.
  const pictureAt = (path: string | undefined) => (path ? { uri: getImage(path, settings) } : null);
  // Each text and picture falls back by itself, so a document with a title but no pictures shows
  // its own title between the two bundled images.
  return (
    <View testID={`${ID}_header`} style={styles.header}>
      <CachedImage
        source={pictureAt(header?.headerImage?.Url) ?? images.reward_program_details_header}
        accessibilityLabel="Reward Program Details Header Image"
        style={styles.picture}
      />
      <CreditText
        text={textOf(header, 'title', TEXTS.SOLMERE_REWARDS_HEADER_TITLE)}
        testID={`${ID}_header_title`}
        accessibilityLabel="LEARN_MORE_TITLE"
        style={[shared.title, styles.centred, styles.title]}
      />
      <CreditText
        text={textOf(header, 'description', TEXTS.SOLMERE_REWARDS_HEADER_TEXT)}
        testID={`${ID}_header_description`}
        style={[shared.paragraph, styles.centred]}
      />
      <CachedImage
        source={pictureAt(header?.secondaryImage?.Url) ?? images.reward_logo_and_tiers}
        accessibilityLabel="Reward Program Details Header Logo And Tier Cards Image"
        contentFit="contain"
        style={styles.cards}
      />
    </View>
  );
}

function BenefitsTeaser() {
  const navigation = useScreenNavigation();
  // Records the press first and then moves to the benefits screen.
  const open = () => {
    setAnalyticsAction(
      {
        name: 'Reward Program Details',
        type: AppConstants.GENERAL_ANALYTICS.TEASER_CARD,
        linkName: 'Learn More About Our Benefits',
        page: ANALYTICS_PAGE_NAME.REWARD_PROGRAM_DETAIL,
      },
      ANALYTICS_EVENT_NAME.REWARD_PROGRAM_MORE_BENEFITS,
    );
    navigateToPage(navigation, 'rewards_benefits', { headerTitle: 'BENEFITS' }, false, 1);
  };
  // This stands inside the panel's children, so closing the panel hides the teaser along with the
  // description.
  return (
    <View testID={`${ID}_nonlogged_container`}>
      <View testID={`${ID}_learmore`} style={[shared.card, styles.teaser]}>
        <Text testID={`${ID}_learnmore_text`} style={[shared.paragraph, styles.centred]}>
          {TEXTS.LEARN_MORE_ABOUT_BENEFITS}
        </Text>
        <TouchableOpacity
          testID={`${ID}_rewardsbenefits_goto`}
          accessibilityRole="button"
          hitSlop={14}
          onPress={open}
        >
          <Text testID={`${ID}_rewardsbenefits_text`} style={shared.link}>
            BENEFITS
          </Text>
        </TouchableOpacity>
      </View>
    </View>
  );
}

/**
 * The header has no side padding, which lets its picture fill the full width. The texts bring
 * their own padding of 20, equal to the side margin of the column below, so both parts keep the
 * same edges.
 */
const styles = StyleSheet.create({
  header: { alignItems: 'center', marginBottom: 20 },
  picture: { width: '100%', height: 220 },
  title: { marginTop: 20, marginBottom: 8 },
  centred: { paddingHorizontal: 20, textAlign: 'center' },
  cards: { width: 255, height: 113, marginTop: 20 },
  column: { marginTop: 15, marginHorizontal: 20, marginBottom: 50 },
  panelText: { marginBottom: 20 },
  teaser: { alignItems: 'center', gap: 12, marginTop: 5, marginBottom: 25, paddingVertical: 20 },
});
