import { useEffect } from 'react';
import { AppState, View } from 'react-native';
import { recording } from '#/platform/recording';
import { useShadows } from '#/theme/shadows';
import { useTheme } from '#/theme/ThemeProvider';
import { AlertCircle } from '../icons/AlertCircle';
import { AlertTriangle } from '../icons/AlertTriangle';
import { CheckCircle1 } from '../icons/CheckCircle1';
import { InformationCircle } from '../icons/InformationCircle';
import { Text, type TextProps } from '../Text';
import { TouchableOpacity } from '../Touchable';
import { slopAround } from '../touchArea';
import { useAnnouncement } from '../useAnnouncement';

export type ToastVariant = 'info' | 'critical' | 'warning' | 'success';

export type ToastRecord = {
  id: string;
  message: string;
  variant: ToastVariant;
  /** In milliseconds. Null if the toast stays until it is dismissed. */
  duration: number | null;
  actionLabel?: string;
  onPressAction?(toast: ToastRecord): void;
};

const looks = {
  info: { Icon: InformationCircle, surface: 'highlight', content: 'onHighlight', weight: '600' },
  critical: { Icon: AlertCircle, surface: 'critical', content: 'onCritical', weight: '600' },
  warning: { Icon: AlertTriangle, surface: 'warning', content: 'onWarning', weight: '500' },
  success: { Icon: CheckCircle1, surface: 'success', content: 'onSuccess', weight: '600' },
} as const;

type Props = { toast: ToastRecord; onTimeout(): void };

/** One of the toasts that `ToastProvider` shows. */
export function Toast({ toast, onTimeout }: Props) {
  const { palette } = useTheme();
  const { makeShadow } = useShadows();
  const { message, variant, duration, actionLabel, onPressAction } = toast;
  const { Icon, surface, content, weight } = looks[variant] ?? looks.info;

  useAnnouncement(message);

  useEffect(() => {
    if (duration === null) return;
    let timer: ReturnType<typeof setTimeout> | undefined;
    // While the user is away, the toast waits. Each time that they return, they have the full time to read it.
    const restart = (state: typeof AppState.currentState) => {
      clearTimeout(timer);
      if (state !== 'background' && state !== 'inactive') timer = setTimeout(onTimeout, duration);
    };
    restart(AppState.currentState);
    const subscription = AppState.addEventListener('change', restart);
    return () => {
      clearTimeout(timer);
      subscription.remove();
    };
  }, []);

  return (
    <View
      accessibilityRole="alert"
      accessibilityLiveRegion="polite"
      style={[
        {
          flexDirection: 'row',
          marginHorizontal: 24,
          marginTop: 8,
          padding: 16,
          borderRadius: 4,
          backgroundColor: palette.surface[surface],
        },
        makeShadow(6),
      ]}
      {...recording.unmask}
    >
      <Icon size={18} color={content} />
      <View style={{ flex: 1, flexDirection: 'row', flexWrap: 'wrap', rowGap: 12, marginLeft: 8 }}>
        <Text color={content} fontWeight={weight} style={{ marginRight: 8 }}>
          {message}
        </Text>
        {actionLabel ? (
          <ToastTextButton color={content} fontWeight={weight} onPress={() => onPressAction?.(toast)}>
            {actionLabel}
          </ToastTextButton>
        ) : null}
      </View>
    </View>
  );
}

type ButtonProps = Pick<TextProps, 'color' | 'fontWeight' | 'children'> & { onPress(): void };

function ToastTextButton({ onPress, ...text }: ButtonProps) {
  return (
    <TouchableOpacity
      accessibilityRole="button"
      hitSlop={slopAround(17)}
      onPress={onPress}
      style={{ marginLeft: 'auto' }}
    >
      <Text {...text} />
    </TouchableOpacity>
  );
}
