import { useTheme } from '#/theme/ThemeProvider';
import { ChevronRight } from './icons/ChevronRight';
import type { Icon } from './icons/createIcon';
import { Column } from './layout/Column';
import { Row } from './layout/Row';
import { Pressable } from './Pressable';
import { Typography } from './Typography';

type Props = {
  onPress?(): void;
  bannerTitle: string;
  bannerSubtitle: string;
  variant?: 'positive' | 'negative' | 'neutral';
  icon: Icon;
  /** The banner's name in analytics events. Its texts aren't used for this, because they may name people and files. */
  trackingLabel: string;
};

const looks = {
  positive: { surface: 'successSubdued', content: 'onSuccessSubdued' },
  negative: { surface: 'criticalSubdued', content: 'onCriticalSubdued' },
  neutral: { surface: 'subdued', content: 'subdued' },
} as const;

/** A row for something that already exists, such as an attached file. */
export function IconBanner({
  onPress,
  bannerTitle,
  bannerSubtitle,
  variant = 'neutral',
  icon: Icon,
  trackingLabel,
}: Props) {
  const { surface } = useTheme().palette;
  const look = looks[variant];
  const content = (
    <Row alignItems="center" gap={16} backgroundColor={surface.default}>
      <Column
        width={48}
        height={48}
        borderRadius={8}
        alignItems="center"
        justifyContent="center"
        backgroundColor={surface[look.surface]}
      >
        <Icon size={24} color={look.content} />
      </Column>
      <Column flex={1}>
        <Typography role="body-bold">{bannerTitle}</Typography>
        <Typography role="body" color="subdued">
          {bannerSubtitle}
        </Typography>
      </Column>
      {onPress && <ChevronRight size={24} />}
    </Row>
  );
  return onPress ? (
    <Pressable onPress={onPress} trackingLabel={trackingLabel}>
      {content}
    </Pressable>
  ) : (
    content
  );
}
