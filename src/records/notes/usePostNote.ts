import type { ApolloCache, Reference } from '@apollo/client';
import { useApolloClient } from '@apollo/client/react';
import { useChange } from '#/screen/useChange';
import { WorkOrderNotesScreenStrings } from '#/strings/WorkOrderNotesScreenStrings';
import { Facility_NotesSection_GetWorkOrderNotesDocument as GetLatestNotes } from './NoteSection.generated';
import { useSendNote } from './useSendNote';
import {
  type Facility_WorkOrderNotesSection_CreateWorkOrderNoteDocument,
  Facility_WorkOrderNotesScreen_GetWorkOrderNotesDocument as GetNotes,
} from './WorkOrderNotesScreen.generated';

/** Puts a new note first in every list of the work order's notes: on a bad connection it would come late. */
function putOnTop(cache: ApolloCache, workOrderId: string, noteId: string) {
  cache.modify({
    fields: {
      workOrderNotes(list, { storeFieldName, readField, toReference }) {
        if (!list || !storeFieldName.includes(JSON.stringify(workOrderId))) return list;
        // It may have been read before the answer came.
        const isNote = (edge: { node: Reference } | null) => readField('id', edge?.node) === noteId;
        if (list.edges.some(isNote)) return list;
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
  const sendNote = useSendNote();

  const post = (message: string) =>
    run(
      async (send) => {
        const note = await sendNote(send, mutation, { workOrderId, message });
        if (!note) return;
        putOnTop(client.cache, workOrderId, note.id);
        // The lists take it from the cache only before they are read anew.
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
