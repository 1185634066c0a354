import { AdvertisingMegaphone } from '#/components/icons/AdvertisingMegaphone';
import type { Icon } from '#/components/icons/createIcon';
import { Column } from '#/components/layout/Column';
import { Typography } from '#/components/Typography';
import { DailyMenuStrings } from '#/strings/shared/DailyMenuStrings';
import { OverviewRowFrame } from './OverviewRowFrame';

type Props = {
  title: string;
  icon?: Icon;
  subtitle?: string;
  /** Marks a list that can't be opened yet. */
  comingSoon?: boolean;
  onClick(): void;
};

/** Opens a list of the daily menu. */
export function DailyMenuOverviewRow({ title, icon: Icon, subtitle, comingSoon = false, onClick }: Props) {
  if (comingSoon) {
    return (
      <OverviewRowFrame title={title}>
        <AdvertisingMegaphone size={24} color="highlight" />
        <Column flex={1}>
          <Typography role="body-bold">{title}</Typography>
          <Typography role="body-small-bold" color="highlight">
            {DailyMenuStrings.comingSoon}
          </Typography>
        </Column>
      </OverviewRowFrame>
    );
  }
  return (
    <OverviewRowFrame title={title} onClick={onClick}>
      {Icon && <Icon size={24} />}
      <Column flex={1} gap={4}>
        <Typography role="body-bold">{title}</Typography>
        {subtitle ? (
          <Typography role="body-small" color="subdued">
            {subtitle}
          </Typography>
        ) : null}
      </Column>
    </OverviewRowFrame>
  );
}
