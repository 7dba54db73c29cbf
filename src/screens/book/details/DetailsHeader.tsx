/*
 * Builds the top bar of a product page: a back button, the title in capitals, and one button for
 * each entry that getHeaderButtons returns. Both kinds of press stop the playing videos before
 * leaving. Night clubs go through directToWebView, other pages straight to the web view.
 */
import type { ContentCta } from '../../../app/records/content';
import { navigateToPage, useScreenNavigation } from '../../../utils/navigation';
import { setAnalyticAction } from './events';
import { directToWebView, stopVideos } from './handOff';
import { getHeaderButtons, getHeaderTarget } from './headerButtons';
import { HeaderButton, PageHeader } from './PageHeader';
import { getContentTitle, isDiningContext, type ProductPage } from './product';

const testIDs = {
  row: 'book_details_header_container',
  back: 'book_details_back_btn',
  title: 'book_details_header_title',
};

export function DetailsHeader({ page }: { page: ProductPage }) {
  const navigation = useScreenNavigation();
  const title = getContentTitle(page.details);

  const goBack = () => {
    stopVideos();
    navigation.goBack();
  };

  const onPressRightButton = (cta: ContentCta) => {
    stopVideos();
    // Returns early because directToWebView sends its own report and looks up the page's secondary
    // link itself; the pressed `cta` is not used on this path.
    if (page.isFromNightLife) return directToWebView(page, navigation);
    if (isDiningContext(page)) setAnalyticAction(page, { name: 'Menu', type: 'Link', linkName: 'Menu' });
    // Focus is tested when the timer fires, not at the press, so a back press within the 100 ms
    // cancels the opening.
    setTimeout(() => {
      // The guest may have left meanwhile, or pressed twice.
      if (navigation.isFocused())
        navigateToPage(navigation, 'web_view', { headerTitle: title, targetUrl: getHeaderTarget(cta, page) });
    }, 100);
  };

  return (
    <PageHeader title={title.toUpperCase()} onBack={goBack} testIDs={testIDs}>
      {getHeaderButtons(page).map(({ cta, index, label }) => (
        <HeaderButton
          key={index}
          label={label}
          testID={`book_details_header_btn_${index}`}
          textTestID={`book_details_header_btn_text_${index}`}
          onPress={() => onPressRightButton(cta)}
        />
      ))}
    </PageHeader>
  );
}
