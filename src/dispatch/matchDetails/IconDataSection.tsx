import type { ReactNode } from 'react';
import type { Icon } from '#/components/icons/createIcon';
import { isEmptyContent } from '#/components/isEmptyContent';
import { Column } from '#/components/layout/Column';
import { Row } from '#/components/layout/Row';
import { TextOrView } from '#/components/layout/TextOrView';
import { Typography } from '#/components/Typography';
import { NewMatchDetailsScreenStrings } from '#/strings/NewMatchDetailsScreenStrings';

type Props = { icon: Icon; title: string; value?: ReactNode };

/** Shows a fact about a vendor, or that it isn't available. */
export function IconDataSection({ icon: Icon, title, value }: Props) {
  return (
    <Row gap={16}>
      <Icon size={24} />
      <Column flex={1} gap={4}>
        <Typography role="body-bold">{title}</Typography>
        <TextOrView role="body" color="subdued">
          {isEmptyContent(value) ? NewMatchDetailsScreenStrings.notAvailable : value}
        </TextOrView>
      </Column>
    </Row>
  );
}
