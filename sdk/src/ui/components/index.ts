export * from './basic';
export { ErrorToast } from './ErrorToast';
export { Pulse } from './Pulse';
export { VButton } from './VButton';
export { Content, Media, VCard, VCardComponent } from './VCard';
export { VContainer } from './VContainer';
export { VDots } from './VDots';
export { VGrid, VGridCol, VGridRow } from './VGrid';
export { VIconButton } from './VIconButton';
export { VMessageCard } from './VMessageCard';
export { VModal } from './VModal';
export { VPaper } from './VPaper';

/** A window less high than this counts as a small screen. */
export const SMALL_SCREEN = 768;
