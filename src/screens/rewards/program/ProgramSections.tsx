/*
 * Draws the sections of the rewards programme document as panels that open and close on their own.
 * Each section holds entries, and each entry holds paragraphs that may end in a link. The open
 * state lives inside the panel, so the lists above it keep none. Pressing a link records an
 * analytics event and then opens the address in the web view screen.
 */
import { type ReactNode, useState } from 'react';
import { Image, StyleSheet, Text, TouchableOpacity, View } from 'react-native';
import { ANALYTICS_EVENT_NAME, ANALYTICS_PAGE_NAME } from '../../../app/analytics/names';
import type { RewardsProgramme, RewardsProgrammeItem } from '../../../app/records/rewards';
import { images } from '../../../assets/images';
import { setAnalyticsAction } from '../../../utils/analytics';
import { getViewableUrl } from '../../../utils/documentViewer';
import { navigateToPage, useScreenNavigation } from '../../../utils/navigation';
import { CreditText } from '../CreditText';
import { RewardsSummaryStyles as shared } from '../RewardsSummaryStyles';

const ID = 'rewardprogram_detail_section';

type PanelProps = {
  title: string | undefined;
  titleTestID: string;
  toggleTestID: string;
  /**
   * Read at the first render alone, as the initial state. Changing it later does not open or close
   * a panel that is already mounted.
   */
  startsOpen?: boolean;
  children: ReactNode;
};

/** A title, and under it what its toggle shows and hides. */
export function Panel({ title, titleTestID, toggleTestID, startsOpen = false, children }: PanelProps) {
  // Each panel has its own state, so opening one section leaves the others as they are.
  const [isOpen, setIsOpen] = useState(startsOpen);
  // The children are mounted while the panel is open and unmounted when it closes, so any state
  // kept inside them is lost on closing.
  return (
    <>
      <View style={[shared.row, styles.titleRow]}>
        <CreditText
          text={title}
          testID={titleTestID}
          accessibilityRole="header"
          style={[shared.title, shared.rest]}
        />
        <TouchableOpacity
          testID={toggleTestID}
          accessibilityLabel={isOpen ? 'Hide section' : 'Show section'}
          accessibilityRole="button"
          aria-expanded={isOpen}
          hitSlop={18}
          onPress={() => setIsOpen(!isOpen)}
        >
          <Image
            source={isOpen ? images.circle_cheveron_up : images.circle_cheveron_down}
            accessibilityLabel="hide highly rewarding section"
            style={styles.toggle}
          />
        </TouchableOpacity>
      </View>
      {isOpen && children}
    </>
  );
}

// biome-ignore-start lint/suspicious/noArrayIndexKey: the parts of the document have nothing but their places.
export const ProgramSections = ({ sections }: Pick<RewardsProgramme, 'sections'>) => (
  <View testID="rewardprogram_detail_sections">
    {sections?.map(({ title, sectionDetails }, i) => (
      <View key={i}>
        {i > 0 && <View style={shared.divider} />}
        <Panel title={title} titleTestID={`${ID}_title_${i}`} toggleTestID={`${ID}_${i}`}>
          {sectionDetails?.map((entry, j) => (
            <View key={j} testID={`${ID}_details_${j}`} style={styles.entry}>
              <CreditText text={entry.title} testID={`${ID}_details_title_${j}`} style={styles.entryTitle} />
              {entry.sectionDetailsContent?.map((item, k) => (
                <Paragraph key={k} item={item} position={k} />
              ))}
            </View>
          ))}
        </Panel>
      </View>
    ))}
  </View>
);
// biome-ignore-end lint/suspicious/noArrayIndexKey: see above.

function Paragraph({ item, position }: { item: RewardsProgrammeItem; position: number }) {
  const navigation = useScreenNavigation();
  const { type, content, ctaText, ctaUrl, ctaViewTitle } = item;
  // This match is exact, so "Bullet" with a capital gets no dot, whereas the check for "TEXT"
  // below accepts any case.
  const isBullet = type === 'bullet';
  // The first paragraph of an entry gets the block margins whatever its type. A bullet in first
  // place gets both styles: 8 above, and 30 below, because marginBottom outranks marginVertical.
  const isBlock = type?.toUpperCase() === 'TEXT' || position === 0;

  // The analytics event carries the address as the document gives it, while the web view gets the
  // form that getViewableUrl makes of it.
  const open = (url: string) => {
    setAnalyticsAction(
      {
        name: 'Comp Dollar Redemption List',
        type: 'Link',
        linkName: 'Comp Dollar Redemption',
        linkId: url,
        page: ANALYTICS_PAGE_NAME.REWARD_PROGRAM_DETAIL,
      },
      ANALYTICS_EVENT_NAME.REWARD_PROGRAM_DETAIL_LEARN_MORE_DOLLAR_REDEMPTION,
    );
    navigateToPage(navigation, 'web_view', {
      headerTitle: ctaViewTitle,
      targetUrl: getViewableUrl(url),
      noInterceptedLoginUrl: true,
    });
  };

  // Text and link are nested in one Text so that they wrap as one paragraph. The link needs both a
  // text and an address; with one of them missing, neither is shown. The space before the link and
  // the full stop after it are added here, so "See the" and "list" read as "See the list." and the
  // document should bring neither.
  return (
    <View
      testID={`${ID}_details_content_${position}`}
      style={[isBlock && styles.block, isBullet && styles.bullet]}
    >
      <Text testID={`${ID}_details_title_${position}`} style={shared.paragraph}>
        <Text testID={`${ID}_details_${isBullet ? 'bullet' : 'description'}_${position}`}>
          {isBullet && <Text style={styles.dot}>{'• '}</Text>}
          <CreditText text={content} />
        </Text>
        {ctaText && ctaUrl ? (
          <Text
            testID={`${ID}_details_content_${position}_btn`}
            accessibilityRole="link"
            onPress={() => open(ctaUrl)}
          >
            {' '}
            <CreditText text={ctaText} style={shared.link} />.
          </Text>
        ) : null}
      </Text>
    </View>
  );
}

/**
 * The entry title copies the shared title and then sets its weight. The order matters, as a spread
 * placed last would bring the shared weight back.
 */
const styles = StyleSheet.create({
  titleRow: { gap: 16, paddingVertical: 18 },
  toggle: { width: 26, height: 26 },
  entry: { marginBottom: 10 },
  entryTitle: { ...shared.title, fontWeight: 'normal' },
  block: { marginVertical: 8 },
  bullet: { marginBottom: 30 },
  dot: { fontWeight: 'bold' },
});
