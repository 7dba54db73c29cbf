import { StyleSheet, View } from 'react-native';
import type { CachedImageView } from './types';

/** The browser caches images itself, so a plain `<img>` is enough and the image library stays out of the web bundle. */
export const CachedImage: CachedImageView = (props) => {
  const { source, contentFit = 'cover', onLoad, onError, onLoadEnd } = props;
  // In the browser, bundled images have a `uri` too.
  const uri = (source as { uri?: string } | null | undefined)?.uri;
  return (
    <View testID={props.testID} style={[styles.frame, props.style]}>
      {uri ? (
        <img
          src={uri}
          alt={props.accessibilityLabel ?? ''}
          loading={props.loading ?? 'lazy'}
          draggable={false}
          style={{ position: 'absolute', width: '100%', height: '100%', objectFit: contentFit }}
          onLoad={() => {
            onLoad?.();
            onLoadEnd?.();
          }}
          onError={() => {
            onError?.({ error: `Failed to load image from url: ${uri}` });
            onLoadEnd?.();
          }}
        />
      ) : null}
    </View>
  );
};

const styles = StyleSheet.create({ frame: { overflow: 'hidden' } });
