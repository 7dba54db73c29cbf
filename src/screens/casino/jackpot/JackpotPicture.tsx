import { Image } from 'expo-image';
import type { ReactNode } from 'react';
import { Easing, StyleSheet } from 'react-native';
import { isAndroid } from '../../../../platform/system';
import { useAppSelector } from '../../../app/store/hooks';
import { SharedStyles } from '../../../styles/SharedStyles';
import { getDefaultImage } from '../../../utils/images';
import type { NavigationHandle } from '../../../utils/navigation';
import { getImage } from '../../../utils/url';
import type { CardPress, CardProduct } from '../../../widgets/cardProduct';
import { ShrinkingButton } from '../../../widgets/ShrinkingButton';

export type JackpotCardProps = {
  data: CardProduct;
  /** A card of a carousel; else the picture at the head of a page. */
  isCard?: boolean;
  /** The field of `data` that holds the card's picture. */
  carouselImage?: string;
  /** The header's picture. */
  uri?: string;
  /**
   * Optional: without it the card still reacts to the touch, but nothing opens.
   */
  onPressAction?: CardPress;
  navigation: NavigationHandle;
};

/**
 * An empty or null field falls back to desktop_hero_image just as a missing one does. The result
 * may still be undefined, which CardPicture handles.
 */
export const picturePathOf = (data: CardProduct, field = 'hero_image') =>
  (data[field as keyof CardProduct] as string | null | undefined) || data.desktop_hero_image;

type PictureProps = { data: CardProduct; path?: string; siteId?: string; standInLabel: string };

export function CardPicture({ data, path, siteId, standInLabel }: PictureProps) {
  const settings = useAppSelector((state) => state.common.selectedSettingsAction);
  const properties = useAppSelector((state) => state.common.appSettingsAction);
  const standIn = getDefaultImage(settings, properties, siteId);

  if (!path) {
    const style = isAndroid() ? SharedStyles.imageDefaultAndroidBig : SharedStyles.imageDefaultIosBig;
    return <Image source={standIn} style={[style, styles.standIn]} accessibilityLabel={standInLabel} />;
  }
  return (
    <Image
      source={{ uri: getImage(path, settings) }}
      placeholder={standIn}
      placeholderContentFit="cover"
      style={[SharedStyles.imageHotelFeatureBig, styles.picture]}
      accessibilityLabel={data.mobile_page_title || data.title || ''}
    />
  );
}

export const HeaderPicture = ({ uri }: { uri?: string }) => (
  <Image source={{ uri }} style={styles.header} accessibilityLabel="tidewell bonus image" />
);

/**
 * Kept outside the component, so each render passes the same object.
 */
const QUICK = { duration: 100, easing: Easing.linear };

export const CardButton = ({
  data,
  navigation,
  onPressAction,
  children,
}: JackpotCardProps & { children: ReactNode }) => (
  <ShrinkingButton testID="jackpot_card_btn" timing={QUICK} onPress={() => onPressAction?.(data, navigation)}>
    {children}
  </ShrinkingButton>
);

const styles = StyleSheet.create({
  standIn: { marginRight: 0, marginBottom: 0 },
  picture: { borderColor: 'transparent' },
  header: { width: '100%', height: 300 },
});
