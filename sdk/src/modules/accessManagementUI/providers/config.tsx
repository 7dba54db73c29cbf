/*
 * Declares the settings a host may pass and shares them through a context. The provider drops null
 * and missing values once, so readers can apply their defaults by plain destructuring, as in
 * `showMeHowSteps = []`.
 */
import { createContext, type PropsWithChildren, useContext, useMemo } from 'react';
import type { TypographyText } from '../../../ui/components/basic/typographyText';
import type { DynamicImage } from '../../../ui/components/basic/VDynamicImage';
import type { ThemeOverride } from '../../../ui/theme/Theme';
import type { Copy } from '../copies';

export type TutorialStep = {
  /**
   * Used only for order: the tutorial sorts by it and renumbers from 0, so gaps do no harm.
   */
  index: number;
  title?: TypographyText;
  description: TypographyText;
  image: DynamicImage;
};

/** A value that is missing or null takes the default; an empty string or a zero does not. */
type HostValues<Values> = { [Key in keyof Values]?: Values[Key] | null };

type Settings = {
  /**
   * Applied by `useBoot`, which passes an empty override when it is absent.
   */
  theme: ThemeOverride;
  /**
   * Nulls inside this object survive the config provider, which filters only the top level; the
   * copies provider drops them.
   */
  copies: HostValues<Copy>;
  closeHeaderIconSize: number;
  hideInfoIcon: boolean;

  /** Called `goBackTimeAfterSuccess` milliseconds after the door has opened. */
  goBack: () => void;
  goBackTimeAfterSuccess: number;

  openLockerButtonColor: string;
  openLockerButtonBackgroundColor: string;
  openLockerButtonBorderRadius: number;

  errorContainerTextColor: string;
  errorContainerBackgroundColor: string;
  errorContainerTitleColor: string;
  errorContainerIcon: DynamicImage;

  /** Failed openings before the front desk is offered. */
  frontDeskCtaThreshold: number;
  frontDeskNumber: string;
  frontDeskButtonBackgroundColor: string;
  frontDeskButtonTextColor: string;
  frontDeskButtonBorderRadius: number;
  frontDeskButtonBorderColor: string;

  digitalKeyImage: DynamicImage;
  digitalKeyImageOnUnlocking: DynamicImage;
  digitalKeyImageOnUnlocked: DynamicImage;
  unlockingImage: DynamicImage;
  unlockedImage: DynamicImage;

  pulseAnimationBackgroundColor: string;
  pulseAnimationDiameter: number;
  pulseAnimationDuration: number;
  pulseAnimationNumberOfPulses: number;
  pulseAnimationSpeed: number;

  /**
   * Without steps the tutorial renders nothing.
   */
  showMeHowSteps: TutorialStep[];
  disableShowMeHowSteps: boolean;
  showMeHowRouteButtonColor: string;
  showMeHowButtonBackgroundColor: string;
  showMeHowButtonColor: string;
  showMeHowButtonBorderRadius: number;
  stepDotsColor: string;
  stepDotsSelectedColor: string;
  stepDotsSize: number;
  stepDotsGab: number;
  replayStepsButtonTextColor: string;
};

export type MobileKeyConfig = HostValues<Settings>;

/** Drops what is missing or null, so that a default applies to both. */
export const presentValues = <Values extends object>(values: HostValues<Values> | null | undefined) =>
  Object.fromEntries(Object.entries(values ?? {}).filter(([, value]) => value != null)) as Partial<Values>;

/**
 * Outside a provider each setting is undefined, so the readers' defaults apply.
 */
const ConfigContext = createContext<Partial<Settings> & { onUnmount?: () => void }>({});

export const useAccessModuleConfig = () => useContext(ConfigContext);

type Props = PropsWithChildren<{ config?: MobileKeyConfig | null; onUnmount?: () => void }>;

export function AccessModuleConfigProvider({ config, onUnmount, children }: Props) {
  // For example, `{ closeHeaderIconSize: null, frontDeskNumber: '' }` keeps only the empty number,
  // and the icon falls back to 24. `onUnmount` comes last and so wins over a config key of that
  // name. A host that passes a new config object on each render makes all readers render again.
  const value = useMemo(() => ({ ...presentValues<Settings>(config), onUnmount }), [config, onUnmount]);
  return <ConfigContext value={value}>{children}</ConfigContext>;
}
