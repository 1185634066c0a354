import { useRef } from 'react';
import { useApi } from '#/api/ApiProvider';
import type { NodeOf } from '#/graphql/usePagedConnection';
import { pickFile } from '#/media/pickFile';
import { useOpenAttachment } from '#/media/useOpenAttachment';
import { type Ask, acceptIfDone, type Once } from '#/screen/changeRequests';
import { isSameText } from '#/screen/isSameText';
import { readAllPages } from '#/screen/readAllPages';
import { useChange } from '#/screen/useChange';
import { AttachmentsScreenStrings } from '#/strings/AttachmentsScreenStrings';
import {
  Utils_AttachmentsScreen_AddAttachmentDocument as AddAttachment,
  Utils_AttachmentsScreen_DeleteAttachmentDocument as DeleteAttachment,
  Utils_AttachmentsScreen_GetAttachmentsDocument as GetAttachments,
  type Utils_AttachmentsScreen_GetAttachmentsQuery,
} from './useAttachments.generated';

export type Attachment = NodeOf<Utils_AttachmentsScreen_GetAttachmentsQuery, 'attachments'>;

const askForAll = (ask: Ask, attachedTo: string): Promise<Attachment[]> =>
  readAllPages(async (after) => {
    const { attachments } = await ask(GetAttachments, { attachedTo, first: 100, after }, [
      'attachments.pageInfo',
      'attachments.edges.node.id',
      'attachments.edges.node.label',
      'attachments.edges.node.createdAt',
      'attachments.edges.node.attachedBy.id',
    ]);
    if (!attachments) throw new Error('The attachments could not be read');
    return attachments;
  });

/** Functions to upload, open and delete the files of a record. They also refetch all visible lists of these files. */
export function useAttachments(attachedToId: string) {
  const { client } = useApi();
  const openPreview = useOpenAttachment();
  const { run: runUpload, isBusy: isUploading, dismissFailure } = useChange();
  const { run: runRemoval } = useChange();
  /** The latest upload for each file name. */
  const uploads = useRef(new Map<string, { uri: string; end: Promise<unknown> }>());

  const upload = async () => {
    const picked = await pickFile();
    if (!picked?.name) return;
    const { uri, name } = picked;
    const earlier = uploads.current.get(name);
    // If the earlier upload failed, its toast is outdated, because the user is probably repeating it.
    dismissFailure(earlier?.uri);
    const end = runUpload(
      async (send) => {
        const { key, fileType, fileName, fileSize } = await client.uploadFile(uri, name);
        // If two files with the same name and size were added at once, the second would count as a repetition of the first.
        await earlier?.end;
        const once: Once = {
          // The file gets another key with each upload.
          content: [attachedToId, fileName, fileSize],
          // The user may have attached another file with this name a moment ago.
          readExisting: (ask) => askForAll(ask, attachedToId),
          async isAlreadySaved(ask, { isOwn, existingIds }) {
            const all = await askForAll(ask, attachedToId);
            return all.some(
              ({ id, label, attachedBy, createdAt }) =>
                !existingIds.includes(id) && isSameText(label, fileName) && isOwn(attachedBy, createdAt),
            );
          },
        };
        const file = { file: key, fileContentType: fileType, label: fileName };
        await send(AddAttachment, { attachToId: attachedToId, ...file }, once);
      },
      {
        // Several uploads can run at the same time, because each picked file has another address.
        subject: uri,
        shownBy: [GetAttachments],
        success: AttachmentsScreenStrings.uploadAttachmentSuccess,
        failure: AttachmentsScreenStrings.uploadAttachmentFailed,
      },
    );
    uploads.current.set(name, { uri, end });
  };

  const remove = (attachmentId: string) => {
    const isAlreadySaved = async (ask: Ask) => {
      const all = await askForAll(ask, attachedToId);
      return !all.some(({ id }) => id === attachmentId);
    };
    return runRemoval(
      (send, ask) =>
        send(DeleteAttachment, { attachmentId }, { isAlreadySaved }).catch(
          acceptIfDone(() => isAlreadySaved(ask)),
        ),
      {
        subject: attachmentId,
        shownBy: [GetAttachments],
        success: AttachmentsScreenStrings.deleteAttachmentSuccess,
        failure: AttachmentsScreenStrings.deleteAttachmentFailed,
      },
    );
  };

  const open = ({ id, url, label, fileContentType, canDelete }: Attachment) => {
    const removeAndClose = async (close: () => void) => {
      const isRemoved = await remove(id);
      if (isRemoved) close();
      return isRemoved;
    };
    openPreview({ url, label, mimeType: fileContentType }, canDelete ? removeAndClose : undefined);
  };

  return { upload, isUploading, open };
}
