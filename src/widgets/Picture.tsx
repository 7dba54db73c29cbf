import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { CachedImage } from '../../platform/CachedImage';
import { isAndroid } from '../../platform/system';
import { PHONE_WIDTH } from '../../platform/window';
import { AppConstants } from '../app/constants/AppConstants';
import { useAppSelector } from '../app/store/hooks';
import { Colors } from '../styles/Colors';
import { getDefaultImage } from '../utils/images';
import { getImage } from '../utils/url';

type Props = {
  /** A complete address, or a path at the property's asset host. */
  path?: string | null;
  label: string;
  /** Whose own picture stands in; else that of the current property. */
  siteId?: string;
};

/** A picture of the content system. Until it is there, and without one, the property's own is shown. */
export function Picture({ path, label, siteId }: Props) {
  const settings = useAppSelector((state) => state.common.selectedSettingsAction);
  const properties = useAppSelector((state) => state.common.appSettingsAction);
  const [outcome, setOutcome] = useState<'loaded' | 'failed' | null>(null);
  const standIn = getDefaultImage(settings, properties, siteId);

  if (!path) return <CachedImage source={standIn} style={styles.box} accessibilityLabel="defaultImage" />;
  return (
    <View style={[styles.box, outcome === 'failed' && styles.failed]}>
      <CachedImage
        source={{ uri: getImage(path, settings) }}
        style={StyleSheet.absoluteFill}
        accessibilityLabel={label}
        onLoad={() => setOutcome('loaded')}
        onError={() => setOutcome('failed')}
      />
      {outcome !== 'loaded' && (
        <CachedImage
          source={standIn}
          style={StyleSheet.absoluteFill}
          accessibilityLabel="activityIndicator"
        />
      )}
    </View>
  );
}

const width = PHONE_WIDTH - 48;

const styles = StyleSheet.create({
  box: {
    width: '100%',
    height: width * AppConstants.IMAGE_RATIO,
    overflow: 'hidden',
    borderRadius: 10,
    borderWidth: isAndroid() ? 1 : 0.3,
    borderColor: Colors.MONOCHROME_5,
  },
  failed: {
    height: width * AppConstants.IMAGE_RATIO_BIG,
    borderRadius: 20,
    boxShadow: '0 2px 10px rgba(60, 60, 60, 0.2)',
  },
});
