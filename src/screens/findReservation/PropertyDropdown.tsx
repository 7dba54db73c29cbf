/*
 * Shows the chosen location in a box and the list of all beneath it. The list closes on a choice,
 * on another press of the box or on a press outside. Whether it is open and whether it is still
 * drawn are kept apart, so that it can fade out before it is removed. The choice belongs to the
 * parent, which gets the id and passes it back as chosen.
 */
import { useEffect, useState } from 'react';
import { Animated, Image, Pressable, StyleSheet, Text, TouchableOpacity, View } from 'react-native';
import { NATIVE_DRIVER } from '../../../platform/nativeDriver';
import { images } from '../../assets/images';
import { Colors } from '../../styles/Colors';

type Props = {
  locations: { id: string; label: string }[];
  chosen: string;
  /**
   * Called when the box is pressed, to open or to close, but not when the list closes by a choice
   * or by a press outside.
   */
  onToggle: () => void;
  /** Not called for the one that is chosen already. */
  onChoose: (siteCode: string) => void;
};

/** The chosen property in a box, under which the list of all opens. */
export function PropertyDropdown({ locations, chosen, onToggle, onChoose }: Props) {
  const [isOpen, setOpen] = useState(false);
  // The list stays while it fades away.
  const [isDrawn, setDrawn] = useState(false);
  // Held in state so that one animated value lasts through all renders; a new one each time would
  // break the fade.
  const [opacity] = useState(() => new Animated.Value(0));
  // Setting state during render makes React render again before it paints, so the list is mounted
  // when the fade-in starts. The condition ends this after one extra round.
  if (isOpen && !isDrawn) setDrawn(true);

  useEffect(() => {
    const fade = Animated.timing(opacity, {
      toValue: Number(isOpen),
      duration: 200,
      useNativeDriver: NATIVE_DRIVER,
    });
    // A fade that is cut short reports finished as false. If the guest reopens the list 100 ms
    // into the fade-out, the old fade is stopped and cannot remove the list; the new one goes on
    // from the current opacity.
    fade.start(({ finished }) => finished && setDrawn(isOpen));
    return () => fade.stop();
  }, [isOpen, opacity]);

  return (
    <>
      {isOpen && (
        <Pressable
          testID="findreservation_dropdown_location_close_btn"
          accessible={false}
          tabIndex={-1}
          style={styles.mask}
          onPress={() => setOpen(false)}
        />
      )}
      <View style={styles.dropdown}>
        <TouchableOpacity
          testID="findreservation_dropdown_location_toggle"
          accessibilityRole="button"
          aria-expanded={isOpen}
          style={[styles.row, styles.box]}
          onPress={() => {
            setOpen(!isOpen);
            onToggle();
          }}
        >
          <Text style={styles.label}>{locations.find(({ id }) => id === chosen)?.label}</Text>
          <Image source={isOpen ? images.dropdown_expanded : images.dropdown} style={styles.arrow} />
        </TouchableOpacity>
        {isDrawn && (
          <Animated.View style={[styles.list, { opacity, pointerEvents: isOpen ? 'auto' : 'none' }]}>
            {locations.map(({ id, label }, index) => (
              <TouchableOpacity
                key={id}
                testID={`findreservation_dropdown_location_${index}`}
                accessibilityRole="button"
                style={styles.row}
                onPress={() => {
                  // Closes even when the chosen location is pressed again, in which case the
                  // parent hears nothing.
                  setOpen(false);
                  if (id !== chosen) onChoose(id);
                }}
              >
                <Text style={[styles.label, id === chosen && styles.chosen]}>{label}</Text>
              </TouchableOpacity>
            ))}
          </Animated.View>
        )}
      </View>
    </>
  );
}

/**
 * The mask lies above its siblings but below the dropdown, so a press outside closes the list
 * while the box and the list still take their own presses. The list is positioned absolutely
 * beneath the box and covers the form instead of pushing it down.
 */
const styles = StyleSheet.create({
  mask: { ...StyleSheet.absoluteFill, zIndex: 1 },
  dropdown: { zIndex: 2 },
  row: { minHeight: 52, flexDirection: 'row', alignItems: 'center', paddingHorizontal: 12 },
  box: { borderWidth: 1, borderRadius: 2, borderColor: Colors.MONOCHROME_11 },
  label: { flex: 1, fontSize: 16, color: Colors.MONOCHROME_1 },
  chosen: { fontWeight: '600', color: Colors.POLYCHROME_1 },
  arrow: { width: 14, height: 8, marginLeft: 12 },
  list: {
    position: 'absolute',
    top: '100%',
    left: 0,
    right: 0,
    backgroundColor: Colors.MONOCHROME_7,
    boxShadow: '0 4px 14px rgba(0, 0, 0, 0.2)',
  },
});
