import type { ReactElement, ReactNode } from 'react';

/** Covers the whole window while it is mounted, open modals included. The back key does not close it. */
export type TopLayerComponent = (props: { children: ReactNode }) => ReactElement;
