/*
 * Renders a centred title and, after mounting, dispatches the version it was given. The dispatch
 * is repeated only when the version or the dispatch function changes, not on every render.
 */
import { useEffect } from 'react';
import { Text, View } from 'react-native';
import { updateVersionNumber } from './commonActions';
import { useAppDispatch } from './hooks';

type Props = { appWasTerminated: boolean; version: string };

export function HotelApp({ version }: Props) {
  const dispatch = useAppDispatch();
  useEffect(() => {
    dispatch(updateVersionNumber(version));
  }, [dispatch, version]);
  return (
    <View testID="hotelapp_overlay" style={{ flex: 1, justifyContent: 'center', alignItems: 'center' }}>
      <Text>Solmere Velmora</Text>
    </View>
  );
}
