import { type ReactNode, useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';

/** The second touch of an impatient guest comes within this time. */
const SECOND_TOUCH = 350;

type Props = {
  /** The number of stacked screens, counting the open drawer. */
  layers: number;
  children: ReactNode;
};

/**
 * Blocks touches for a moment after a screen or the drawer has opened or closed. Otherwise the second tap of a double
 * tap would hit whatever has appeared in that spot.
 */
export function SecondTouchGuard({ layers, children }: Props) {
  const [settledLayers, setSettledLayers] = useState(layers);

  useEffect(() => {
    const timer = setTimeout(() => setSettledLayers(layers), SECOND_TOUCH);
    return () => clearTimeout(timer);
  }, [layers]);

  return (
    <>
      {children}
      {settledLayers !== layers && <View style={StyleSheet.absoluteFill} />}
    </>
  );
}
