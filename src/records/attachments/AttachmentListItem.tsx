import { FolderEmpty } from '#/components/icons/FolderEmpty';
import { ListItem } from '#/components/ListItem';
import { Typography } from '#/components/Typography';
import { formatTimestamp, TimestampFormat } from '#/formatting/dates';
import { getFullName } from '#/session/getFullName';
import { AttachmentsScreenStrings } from '#/strings/AttachmentsScreenStrings';
import { format } from '#/strings/StringTable';
import type { Attachment } from './useAttachments';

type Props = { attachment: Attachment; onPress(): void };

/** A file, with the user who attached it and the date. */
export const AttachmentListItem = ({ attachment: { label, attachedBy, createdAt }, onPress }: Props) => (
  <ListItem role="navigation" iconStyle="icon-contained" icon={FolderEmpty} onPress={onPress}>
    <Typography role="body-small-bold" numberOfLines={1}>
      {label}
    </Typography>
    <Typography role="body-small" color="subdued">
      {format(
        AttachmentsScreenStrings.listItemSubtitle,
        getFullName(attachedBy),
        formatTimestamp(createdAt, TimestampFormat.DATE),
      )}
    </Typography>
  </ListItem>
);
