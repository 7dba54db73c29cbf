import { createContext } from 'react';
import type { NavigationMenuEntry } from '../app/records/settings';

/** The footer entries that the tabs are made of. */
export const TabContext = createContext<NavigationMenuEntry[]>([]);
