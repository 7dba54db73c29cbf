import { createContext, type PropsWithChildren, useCallback, useContext, useMemo, useState } from 'react';
import { Theme, type ThemeOverride } from './Theme';

const defaultTheme = Theme();

export const UseThemeContext = createContext({ theme: defaultTheme, changeTheme: (_: ThemeOverride) => {} });

export const useTheme = () => useContext(UseThemeContext);

const isRecord = (value: unknown): value is Record<string, unknown> =>
  typeof value === 'object' && value !== null && !Array.isArray(value);

function merged(held: unknown, override: unknown): unknown {
  if (override === undefined) return held;
  if (Array.isArray(override)) {
    const list = Array.isArray(held) ? held : [];
    const length = Math.max(list.length, override.length);
    return Array.from({ length }, (_, index) => merged(list[index], override[index]));
  }
  if (!isRecord(override)) return override;
  const record = isRecord(held) ? held : {};
  const changes = Object.entries(override).map(([key, value]) => [key, merged(record[key], value)]);
  return { ...record, ...Object.fromEntries(changes) };
}

function useThemeManager() {
  const [theme, setTheme] = useState(defaultTheme);
  const changeTheme = useCallback(
    (override: ThemeOverride) => setTheme((held) => merged(held, override) as Theme),
    [],
  );
  return useMemo(() => ({ theme, changeTheme }), [theme, changeTheme]);
}

export function UseThemeProvider({ children }: PropsWithChildren) {
  return <UseThemeContext value={useThemeManager()}>{children}</UseThemeContext>;
}
