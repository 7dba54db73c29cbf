import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { CachedImage } from '../../platform/CachedImage';
import { isAndroid } from '../../platform/system';
import { useAppSelector } from '../app/store/hooks';
import { SharedStyles } from '../styles/SharedStyles';
import { getDefaultImage } from '../utils/images';
import { getImage } from '../utils/url';

type Props = {
  /** An absolute URL, or a path on the property's asset host. */
  path?: string | null;
  label: string;
  /** The property whose placeholder is used; defaults to the current one. */
  siteId?: string;
};

/** A picture from the content system. Shows the property's placeholder while it loads, or if there is none. */
export function Picture({ path, label, siteId }: Props) {
  const settings = useAppSelector((state) => state.common.selectedSettingsAction);
  const properties = useAppSelector((state) => state.common.appSettingsAction);
  const [outcome, setOutcome] = useState<'loaded' | 'failed' | null>(null);
  const standIn = getDefaultImage(settings, properties, siteId);
  const frame = isAndroid() ? SharedStyles.imageDefaultAndroid : SharedStyles.imageDefaultIos;
  const hasFailed = outcome === 'failed';

  if (!path) return <CachedImage source={standIn} style={frame} accessibilityLabel="defaultImage" />;
  return (
    <View style={hasFailed ? [SharedStyles.imageHotelFeatureBig, styles.failed] : frame}>
      <CachedImage
        source={{ uri: getImage(path, settings) }}
        style={[SharedStyles.imageHotelFeature, hasFailed && styles.rounded]}
        accessibilityLabel={label}
        onLoad={() => setOutcome('loaded')}
        onError={() => setOutcome('failed')}
      />
      {outcome !== 'loaded' && (
        <CachedImage
          source={standIn}
          style={[StyleSheet.absoluteFill, hasFailed && styles.rounded]}
          accessibilityLabel="activityIndicator"
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  failed: { marginBottom: 10 },
  // The large frame can't clip its picture: on iOS that would cut off its shadow.
  rounded: { borderRadius: SharedStyles.imageHotelFeatureBig.borderRadius },
});
