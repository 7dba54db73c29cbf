import { useFocusEffect } from '@react-navigation/native';
import { useCallback } from 'react';
import type { ScreenNavigation } from '../app/routes/RouteParams';
import { useAppDispatch, useAppSelector } from '../app/store/hooks';
import { fetchLogin } from './account';

/** For a tab that only members see: at every focus the others are asked to sign in, or go back. */
export function useSignInGate(navigation: ScreenNavigation, screenName: string) {
  const dispatch = useAppDispatch();
  const isSignedIn = useAppSelector((state) => Boolean(state.auth.login.access_token));

  useFocusEffect(
    useCallback(() => {
      if (isSignedIn) return;
      let isInFront = true;
      const loginCancelCallback = () => isInFront && navigation.goBack();
      dispatch(fetchLogin(null, loginCancelCallback, null, { screenName })).catch(() => {});
      return () => {
        isInFront = false;
      };
    }, [dispatch, navigation, isSignedIn, screenName]),
  );
  return isSignedIn;
}
