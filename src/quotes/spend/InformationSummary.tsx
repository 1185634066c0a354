import type { Icon } from '#/components/icons/createIcon';
import { LinkText } from '#/components/LinkText';
import { Column } from '#/components/layout/Column';
import { Row } from '#/components/layout/Row';
import { Typography } from '#/components/Typography';

type Props = {
  title: string;
  caption: string;
  /** Makes the caption a link. */
  onPress?(): void;
  icon?: Icon;
  iconHeight?: number;
};

export const InformationSummary = ({ title, caption, onPress, icon: Icon, iconHeight = 24 }: Props) => (
  <Row gap={16}>
    {Icon && <Icon size={iconHeight} />}
    <Column flex={1} gap={4}>
      <Typography role="body-bold">{title}</Typography>
      {onPress ? (
        <LinkText onPress={onPress}>{caption}</LinkText>
      ) : (
        <Typography role="body-small" color="subdued">
          {caption}
        </Typography>
      )}
    </Column>
  </Row>
);
