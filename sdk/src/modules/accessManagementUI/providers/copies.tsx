/*
 * Lays the host's texts over the English defaults and shares the result through a context.
 */
import { createContext, type PropsWithChildren, useContext, useMemo } from 'react';
import { type Copy, copies } from '../copies';
import { presentValues, useAccessModuleConfig } from './config';

const CopiesContext = createContext<{ copy: Copy }>({ copy: copies.en });

export const useAccessModuleCopies = () => useContext(CopiesContext);

export function AccessModuleCopiesProvider({ children }: PropsWithChildren) {
  const hostCopies = useAccessModuleConfig().copies;
  // The order of the spreads lets the host win. A null cannot erase a default, but an empty string
  // does replace it.
  const value = useMemo(() => ({ copy: { ...copies.en, ...presentValues<Copy>(hostCopies) } }), [hostCopies]);
  return <CopiesContext value={value}>{children}</CopiesContext>;
}
