import { type ReactNode, useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';

/** The second touch of an impatient guest comes within this time. */
const SECOND_TOUCH = 350;

type Props = {
  /** How many screens lie upon each other, the open menu included. */
  layers: number;
  children: ReactNode;
};

/**
 * Takes the touches for a moment after a screen or the menu has opened or closed: a second one on the same button
 * would hit what has come up there.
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
