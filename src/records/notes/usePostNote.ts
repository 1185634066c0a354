import { useApolloClient } from '@apollo/client/react';
import { useChange } from '#/screen/useChange';
import { WorkOrderNotesScreenStrings } from '#/strings/WorkOrderNotesScreenStrings';
import { Facility_NotesSection_GetWorkOrderNotesDocument as GetLatestNotes } from './NoteSection.generated';
import { putOnTop, useSendNote } from './useSendNote';
import {
  type Facility_WorkOrderNotesSection_CreateWorkOrderNoteDocument,
  Facility_WorkOrderNotesScreen_GetWorkOrderNotesDocument as GetNotes,
} from './WorkOrderNotesScreen.generated';

/** Sends notes on a work order. Each screen on which users write notes has its own mutation. */
export function usePostNote(
  workOrderId: string,
  mutation: typeof Facility_WorkOrderNotesSection_CreateWorkOrderNoteDocument,
) {
  const client = useApolloClient();
  const { run, isBusy } = useChange();
  const sendNote = useSendNote();

  const post = (message: string) =>
    run(
      async (send) => {
        const note = await sendNote(send, mutation, { workOrderId, message });
        if (note) putOnTop(client.cache, workOrderId, note.id);
        // The lists render the new note from the cache only if their refetch hasn't started yet.
        await new Promise((resolve) => setTimeout(resolve));
      },
      {
        isShownAlready: true,
        shownBy: [GetLatestNotes, GetNotes],
        success: WorkOrderNotesScreenStrings.newNoteSuccessMessage,
      },
    );
  return { post, isPosting: isBusy };
}
