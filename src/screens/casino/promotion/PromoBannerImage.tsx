/*
 * Draws a promotion's picture from its path, resolved with the property's settings, and falls back
 * to the property's default image. The fallback serves both as the placeholder during loading and
 * as the whole picture.
 */
import { Image } from 'expo-image';
import { memo, useState } from 'react';
import { useAppSelector } from '../../../app/store/hooks';
import { OffersStyles } from '../../../styles/OffersStyles';
import { getDefaultImage } from '../../../utils/images';
import { getImage } from '../../../utils/url';

/** A promotion's picture. Shows the property's placeholder while it loads, or if there is none. */
export const PromoBannerImage = memo(function PromoBannerImage({ path }: { path?: string | null }) {
  const settings = useAppSelector((state) => state.common.selectedSettingsAction);
  // Set when the image reports an error; the next render then takes the same branch as a missing
  // path.
  const [hasFailed, setHasFailed] = useState(false);
  const standIn = getDefaultImage(settings);

  if (!path || hasFailed)
    return <Image source={standIn} style={OffersStyles.imageDefault} accessibilityLabel="defaultImage" />;
  return (
    <Image
      source={{ uri: getImage(path, settings) }}
      placeholder={standIn}
      placeholderContentFit="cover"
      style={OffersStyles.imagePromotionDet}
      onError={() => setHasFailed(true)}
    />
  );
});
