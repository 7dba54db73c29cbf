import { useState } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { CachedImage } from '../../../platform/CachedImage';
import { useAppSelector } from '../../app/store/hooks';
import { getDefaultImage } from '../../utils/images';

type Props = {
  uri?: string;
  label: string;
  style: StyleProp<ViewStyle>;
  /** Replaces `style` when there is no picture, or it could not be loaded. */
  defaultStyle?: StyleProp<ViewStyle>;
};

/** Shows the property's placeholder while the picture loads, and if it is missing or fails to load. */
export function PictureOrDefault({ uri, label, style, defaultStyle }: Props) {
  const settings = useAppSelector((state) => state.common.selectedSettingsAction);
  const [outcome, setOutcome] = useState<'loaded' | 'failed' | null>(null);
  const hasPicture = uri && outcome !== 'failed';
  return (
    <View style={[styles.frame, (!hasPicture && defaultStyle) || style]}>
      {outcome !== 'loaded' && (
        <CachedImage
          source={getDefaultImage(settings)}
          style={StyleSheet.absoluteFill}
          accessibilityLabel="defaultImage"
        />
      )}
      {hasPicture ? (
        <CachedImage
          source={{ uri }}
          style={StyleSheet.absoluteFill}
          accessibilityLabel={label}
          onLoad={() => setOutcome('loaded')}
          onError={() => setOutcome('failed')}
        />
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({ frame: { overflow: 'hidden' } });
