import { useRef } from 'react';
import { useApi } from '#/api/ApiProvider';
import type { NodeOf } from '#/graphql/usePagedConnection';
import { pickFile } from '#/media/pickFile';
import { useOpenAttachment } from '#/media/useOpenAttachment';
import { type Ask, isRefusal, type Once } from '#/screen/changeRequests';
import { isSameText } from '#/screen/isSameText';
import { readAllPages } from '#/screen/readAllPages';
import { useChange } from '#/screen/useChange';
import { useIsOwn } from '#/screen/useIsOwn';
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
  const isOwn = useIsOwn();
  // The next file may have the name of the last one.
  const addedIds = useRef<string[]>([]);
  const openPreview = useOpenAttachment();
  const { run: runUpload, isBusy: isUploading } = useChange();
  const { run: runRemoval } = useChange();

  const upload = async () => {
    if (isUploading) return;
    const picked = await pickFile();
    if (!picked?.name) return;
    await runUpload(
      async (send) => {
        const { key, fileType, fileName, fileSize } = await client.uploadFile(picked.uri, picked.name);
        const once: Once = {
          // Its key is another one after each upload.
          content: [attachedToId, fileName, fileSize],
          async isAlreadySaved(ask, since) {
            const all = await askForAll(ask, attachedToId);
            const added = all.find(
              ({ id, label, attachedBy, createdAt }) =>
                isSameText(label, fileName) &&
                isOwn(attachedBy, createdAt, since) &&
                !addedIds.current.includes(id),
            );
            if (added) addedIds.current.push(added.id);
            return added !== undefined;
          },
        };
        const file = { file: key, fileContentType: fileType, label: fileName };
        const answer = await send(AddAttachment, { attachToId: attachedToId, ...file }, once);
        const { attachment } = answer?.addAttachment ?? {};
        if (attachment) addedIds.current.push(attachment.id);
      },
      {
        shownBy: [GetAttachments],
        success: AttachmentsScreenStrings.uploadAttachmentSuccess,
        failure: AttachmentsScreenStrings.uploadAttachmentFailed,
      },
    );
  };

  const remove = (attachmentId: string) =>
    runRemoval(
      async (send, ask) => {
        try {
          await send(DeleteAttachment, { attachmentId });
        } catch (error) {
          // A colleague may have deleted the file first, or the response to an earlier attempt got lost.
          if (!isRefusal(error)) throw error;
          const all = await askForAll(ask, attachedToId);
          if (all.some(({ id }) => id === attachmentId)) throw error;
        }
      },
      {
        subject: attachmentId,
        shownBy: [GetAttachments],
        success: AttachmentsScreenStrings.deleteAttachmentSuccess,
        failure: AttachmentsScreenStrings.deleteAttachmentFailed,
      },
    );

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
