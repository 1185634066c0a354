import { useApi } from '#/api/ApiProvider';
import { pickFile } from '#/media/pickFile';
import { useOpenAttachment } from '#/media/useOpenAttachment';
import { useChange } from '#/screen/useChange';
import { AttachmentsScreenStrings } from '#/strings/AttachmentsScreenStrings';
import {
  Utils_AttachmentsScreen_AddAttachmentDocument as AddAttachment,
  type Utils_AttachmentsScreen_AttachmentFragment as Attachment,
  Utils_AttachmentsScreen_DeleteAttachmentDocument as DeleteAttachment,
  Utils_AttachmentsScreen_GetAttachmentsDocument as GetAttachments,
} from './useAttachments.generated';

/** What can be done with the files of a record. The lists of them that are in sight follow. */
export function useAttachments(attachedToId: string) {
  const { client } = useApi();
  const openPreview = useOpenAttachment();
  const { run: runUpload, isBusy: isUploading } = useChange();
  const { run: runRemoval } = useChange();

  const upload = async () => {
    if (isUploading) return;
    const picked = await pickFile();
    if (!picked?.name) return;
    await runUpload(
      async (send) => {
        const { key, fileType, fileName } = await client.uploadFile(picked.uri, picked.name);
        const file = { file: key, fileContentType: fileType, label: fileName };
        await send(AddAttachment, { attachToId: attachedToId, ...file });
      },
      {
        refetch: [GetAttachments],
        success: AttachmentsScreenStrings.uploadAttachmentSuccess,
        failure: AttachmentsScreenStrings.uploadAttachmentFailed,
      },
    );
  };

  const remove = (attachmentId: string) =>
    runRemoval((send) => send(DeleteAttachment, { attachmentId }), {
      subject: attachmentId,
      refetch: [GetAttachments],
      success: AttachmentsScreenStrings.deleteAttachmentSuccess,
      failure: AttachmentsScreenStrings.deleteAttachmentFailed,
    });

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
