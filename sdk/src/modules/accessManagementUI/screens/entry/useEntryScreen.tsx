/*
 * Gives the parts of the entry screen one shared state, merged from the front desk hook and the
 * lock hook.
 */
import { createContext, type PropsWithChildren, useContext } from 'react';
import { useEntryScreenLockerHandle } from './useEntryScreenLockerHandle';
import { useFrontDesk } from './useFrontDesk';

type EntryScreenState = ReturnType<typeof useFrontDesk> & ReturnType<typeof useEntryScreenLockerHandle>;

/**
 * Outside the provider the fields are undefined instead of the hook throwing.
 */
export const UseEntryScreenContext = createContext({} as EntryScreenState);

export const useEntryScreen = () => useContext(UseEntryScreenContext);

export function UseEntryScreenProvider({ children }: PropsWithChildren) {
  const value = { ...useFrontDesk(), ...useEntryScreenLockerHandle() };
  return <UseEntryScreenContext value={value}>{children}</UseEntryScreenContext>;
}
