/*
 * A button that waits ten seconds before it acts, and can be cancelled until then. A press, the
 * ref handle or `startCountingDown` leads to `start`, which sets two hooks going side by side: one
 * counts the seconds, the other shrinks the bar. Both `cancel` and the count's end go through
 * `stop`, so a run finishes in just one of the two ways. The button takes a new start only when
 * the bar has returned to full width.
 */
import { type Ref, useEffect, useEffectEvent, useImperativeHandle, useRef } from 'react';
import { Animated, Pressable, type PressableProps, StyleSheet, Text, View } from 'react-native';
import { isIOS } from '../../../../../../platform/system';
import { cornerRadius } from '../../../../ui/components/VButton';
import { scale, type Theme } from '../../../../ui/theme/Theme';
import { useTheme } from '../../../../ui/theme/useTheme';
import { ENCopy } from '../../copies';
import { darken } from './darken';
import { useCountDown } from './useCountDown';
import { useCountDownAnimation } from './useCountDownAnimation';

/**
 * Feeds both the counter and the bar, so that they run out together: 10 ticks of a second, and 10
 * * 1000 ms of shrinking.
 */
const SECONDS = 10;
const COUNT_DOWN_BUTTON_STYLES = { SLIDE_WIDTH: scale.scale(45) };
const buttonDefaultProps = { minHeight: scale.moderateScale(50), justifyContent: 'center' } as const;
const RIPPLE = { color: 'rgba(255, 255, 255, 0.24)' };

type Looks = {
  customColor?: string;
  customTextColor?: string;
  customBorderRadius?: number;
  disabled?: boolean;
};

/**
 * The frame carries the darkened colour and the bar the plain one on top, so the shrinking bar
 * uncovers the darker shade: #0062cc behind #007AFF, for example.
 */
export function makeStyles(
  theme: Theme,
  { customColor, customTextColor, customBorderRadius, disabled }: Looks,
) {
  const { palette, spacing } = theme;
  const color = customColor ?? palette.primary.main;
  return {
    frame: {
      width: '100%',
      minHeight: theme.mixins.button.minHeight,
      overflow: 'hidden',
      borderRadius: cornerRadius(theme, customBorderRadius),
      backgroundColor: darken(color, 0.1),
    },
    bar: { backgroundColor: disabled ? palette.gray.scale400 : color },
    area: {
      ...buttonDefaultProps,
      flexGrow: 1,
      paddingHorizontal: spacing(1),
    },
    cancelArea: {
      flexDirection: 'row',
      alignItems: 'center',
      justifyContent: 'space-between',
      paddingLeft: spacing(2),
    },
    dimmed: { opacity: 0.2 },
    // A disabled button's title says why, and has to be legible on the grey.
    disabledTitle: { color: palette.gray.scale900 },
    counter: { width: COUNT_DOWN_BUTTON_STYLES.SLIDE_WIDTH },
    text: {
      color: customTextColor ?? palette.primary.contrastText,
      fontSize: theme.typography.fontSize.md,
      fontWeight: 'bold',
      textAlign: 'center',
    },
  } as const;
}

/**
 * Both calls work while the button is disabled, since that only blocks presses. A call that does
 * not fit the current state is ignored.
 */
export type CountDownButtonHandle = { start: () => void; cancel: () => void };

type Props = Omit<PressableProps, 'disabled'> &
  Looks & {
    ref?: Ref<CountDownButtonHandle>;
    title?: string;
    cancelText?: string;
    /** Starts without a press, also while disabled. */
    startCountingDown?: boolean;
    /** Keeps the count at its start; it can be cancelled meanwhile. */
    isHeld?: boolean;
    onStart?: () => void;
    onCancel?: () => void;
    /**
     * Runs just before `onEnd` when the count reaches zero. After a cancel, neither of them runs.
     */
    onCountDownEnds?: () => void;
    onEnd?: () => void;
  };

export function CountDownButton({
  ref,
  title = ENCopy.openLockerButton,
  cancelText = ENCopy.openLockerCancelButton,
  startCountingDown = false,
  isHeld,
  onStart,
  onCancel,
  onCountDownEnds,
  onEnd,
  customColor,
  customTextColor,
  customBorderRadius,
  disabled = false,
  ...pressableProps
}: Props) {
  const styles = makeStyles(useTheme().theme, { customColor, customTextColor, customBorderRadius, disabled });
  const { animatedStyles, isAnimating, startAnimation, stopAnimation } = useCountDownAnimation({
    duration: SECONDS * 1000,
    isHeld,
  });
  // `end` is called from an effect after a render, so it may use `stop` and `stopAnimation` as
  // they are defined in this component.
  const { counter, countDown, reset } = useCountDown({ startTime: SECONDS, isHeld, onCountDownEnds: end });

  // Refs, because a start and its cancel can both happen before the next render.
  const isIdle = useRef(true);
  // Set only while a count is running. During the bar's return it is already empty but `isIdle` is
  // still false, so neither a start nor a cancel gets through.
  const stopTicks = useRef<() => void>(undefined);

  // The refs change at once, so a second call in the same tick returns early and `onStart` runs
  // once per run. The ticks are stored before `onStart`, so a cancel made from inside that
  // callback works.
  function start() {
    if (!isIdle.current) return;
    isIdle.current = false;
    startAnimation();
    stopTicks.current = countDown();
    onStart?.();
  }

  /** False when nothing was counting. */
  function stop() {
    if (!stopTicks.current) return false;
    stopTicks.current();
    // Cleared before any callback runs, so whichever of `cancel` and `end` comes second finds
    // nothing to stop and tells the owner nothing.
    stopTicks.current = undefined;
    // The counter keeps its last number while the bar returns. Only then is it set back to 10 and
    // the button freed for the next start.
    stopAnimation(() => {
      reset();
      isIdle.current = true;
    });
    return true;
  }

  function cancel() {
    if (stop()) onCancel?.();
  }

  function end() {
    if (!stop()) return;
    onCountDownEnds?.();
    onEnd?.();
  }

  // Without a dependency list the handle is renewed at each render, so it calls the owner's latest
  // callbacks.
  useImperativeHandle(ref, () => ({ start, cancel }));

  const startByItself = useEffectEvent(start);
  // Reacts to the change of the prop alone. Leaving it true does not start a second run after the
  // first, and setting it to false does not cancel one.
  useEffect(() => {
    if (startCountingDown) startByItself();
  }, [startCountingDown]);

  // The title's area stays mounted during the count, without text, so the frame keeps its height
  // under the cancel area that covers it. `pressableProps` are spread before `disabled`, `style`
  // and `onPress`, so the owner cannot override these.
  return (
    <View style={styles.frame}>
      <Animated.View style={[StyleSheet.absoluteFill, styles.bar, animatedStyles]} />
      <Pressable
        accessibilityRole="button"
        android_ripple={RIPPLE}
        {...pressableProps}
        aria-hidden={isAnimating}
        disabled={disabled || isAnimating}
        style={styles.area}
        onPress={start}
      >
        <Text style={[styles.text, disabled && styles.disabledTitle]}>{isAnimating ? '' : title}</Text>
      </Pressable>
      {isAnimating && (
        <Pressable
          accessibilityRole="button"
          accessibilityLabel={cancelText}
          android_ripple={RIPPLE}
          style={({ pressed }) => [
            StyleSheet.absoluteFill,
            styles.cancelArea,
            pressed && isIOS() && styles.dimmed,
          ]}
          onPress={cancel}
        >
          <Text style={styles.text}>{cancelText}</Text>
          <Text style={[styles.text, styles.counter]}>{counter}</Text>
        </Pressable>
      )}
    </View>
  );
}
