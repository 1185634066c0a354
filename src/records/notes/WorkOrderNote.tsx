import { Avatar } from '#/components/Avatar';
import { Column } from '#/components/layout/Column';
import { InlineList } from '#/components/layout/InlineList';
import { Row } from '#/components/layout/Row';
import { Typography } from '#/components/Typography';
import { formatTimestamp, TimestampFormat } from '#/formatting/dates';
import { NoteSource } from '#/graphql/schema.generated';
import { getFullName } from '#/session/getFullName';
import { WorkOrderNoteStrings } from '#/strings/WorkOrderNoteStrings';
import type { TextColor } from '#/theme/theme';
import type { Facility_WorkOrderNotesScreen_WorkOrderNoteFragment } from './WorkOrderNote.generated';

const tags: Record<NoteSource, { label: string; color: TextColor }> = {
  [NoteSource.Tavo]: { label: WorkOrderNoteStrings.tavoTagLabel, color: 'decorative4' },
  [NoteSource.Client]: { label: WorkOrderNoteStrings.customerTagLabel, color: 'onDecorative1Subdued' },
  [NoteSource.Vendor]: { label: WorkOrderNoteStrings.vendorTagLabel, color: 'onDecorative2Subdued' },
};

type Props = {
  note: Facility_WorkOrderNotesScreen_WorkOrderNoteFragment;
  /** The user's own side. Notes from this side have no tag. */
  contextUserType?: NoteSource;
};

/** A note with its author and time. A tag names the author's side, such as the vendor. */
export function WorkOrderNote({ note, contextUserType = NoteSource.Client }: Props) {
  const { createdBy, createdAt, message, sourceUserType } = note;
  const tag = sourceUserType && sourceUserType !== contextUserType ? tags[sourceUserType] : undefined;

  return (
    <Row gap={16}>
      <Avatar user={createdBy} size={24} />
      <Column flex={1} gap={4}>
        <Typography role="body-small-bold">{getFullName(createdBy)}</Typography>
        <Typography role="body-small">{message}</Typography>
        <InlineList>
          <Typography role="label-small" color="subdued">
            {formatTimestamp(createdAt, TimestampFormat.DATE_TIME_ZONED)}
          </Typography>
          {tag && (
            <Typography role="label-small-colour" color={tag.color}>
              {tag.label}
            </Typography>
          )}
        </InlineList>
      </Column>
    </Row>
  );
}
