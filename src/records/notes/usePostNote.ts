import type { ApolloCache } from '@apollo/client';
import { useApolloClient } from '@apollo/client/react';
import { useChange } from '#/screen/useChange';
import { WorkOrderNotesScreenStrings } from '#/strings/WorkOrderNotesScreenStrings';
import { Facility_NotesSection_GetWorkOrderNotesDocument } from './NoteSection.generated';
import {
  Facility_WorkOrderNotesScreen_GetWorkOrderNotesDocument,
  type Facility_WorkOrderNotesSection_CreateWorkOrderNoteDocument,
} from './WorkOrderNotesScreen.generated';

const notesQueries = [
  Facility_NotesSection_GetWorkOrderNotesDocument,
  Facility_WorkOrderNotesScreen_GetWorkOrderNotesDocument,
];

/** Puts a new note first in every list of the work order's notes: on a bad connection it would come late. */
function putOnTop(cache: ApolloCache, workOrderId: string, noteId: string) {
  cache.modify({
    fields: {
      workOrderNotes(list, { storeFieldName, toReference }) {
        if (!list || !storeFieldName.includes(JSON.stringify(workOrderId))) return list;
        const node = toReference({ __typename: 'WorkOrderNoteNode', id: noteId });
        return { ...list, edges: [{ __typename: 'WorkOrderNoteNodeEdge', node }, ...list.edges] };
      },
    },
  });
}

/** Posts notes on a work order, through the mutation of the place where they are written. */
export function usePostNote(
  workOrderId: string,
  mutation: typeof Facility_WorkOrderNotesSection_CreateWorkOrderNoteDocument,
) {
  const client = useApolloClient();
  const { run, isBusy } = useChange();

  const post = (message: string) =>
    run(
      async (send) => {
        const { createWorkOrderNote } = await send(mutation, { input: { workOrderId, message } });
        if (createWorkOrderNote.note) putOnTop(client.cache, workOrderId, createWorkOrderNote.note.id);
      },
      // A list that is on its way may have been read before the note was there.
      {
        refetch: notesQueries,
        isInSight: true,
        success: WorkOrderNotesScreenStrings.newNoteSuccessMessage,
      },
    );
  return { post, isPosting: isBusy };
}
