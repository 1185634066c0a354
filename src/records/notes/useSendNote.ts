import type { TypedDocumentNode } from '@apollo/client';
import { useApolloClient } from '@apollo/client/react';
import { useRef } from 'react';
import { getNodesFromConnection } from '#/graphql/connections';
import type { CreateWorkOrderNoteInput } from '#/graphql/schema.generated';
import type { Once, Send } from '#/screen/changeRequests';
import { isSameText } from '#/screen/isSameText';
import { WorkOrder_NoteCountFragmentDoc } from './useSendNote.generated';
import { Facility_WorkOrderNotesScreen_GetWorkOrderNotesDocument as GetNotes } from './WorkOrderNotesScreen.generated';

/** Each screen on which users write notes has its own mutation. */
type CreateNote = TypedDocumentNode<
  { createWorkOrderNote: { note: { id: string } | null } | null },
  { input: CreateWorkOrderNoteInput }
>;

/**
 * Sends a note on a work order, or a question to its vendor, and updates the number of notes. The note must not be sent
 * twice, because the service notifies everybody concerned of each one.
 *
 * Resolves to the saved note, or to undefined if the app doesn't know its id.
 */
export function useSendNote() {
  const { cache } = useApolloClient();
  // The service had saved this note, but its response got lost.
  const foundNote = useRef<{ id: string }>(undefined);

  return async (send: Send, mutation: CreateNote, input: CreateWorkOrderNoteInput) => {
    const { workOrderId, message } = input;
    const isAlreadySaved: Once['isAlreadySaved'] = async (ask, { isOwn }) => {
      const { workOrderNotes } = await ask(GetNotes, { workOrderId, first: 50 }, [
        'workOrderNotes.edges.node.message',
        'workOrderNotes.edges.node.createdBy.id',
        'workOrderNotes.edges.node.createdAt',
      ]);
      const notes = getNodesFromConnection(workOrderNotes) ?? [];
      foundNote.current = notes.find(
        (note) => isSameText(note.message, message) && isOwn(note.createdBy, note.createdAt),
      );
      return foundNote.current !== undefined;
    };

    const counted = {
      fragment: WorkOrder_NoteCountFragmentDoc,
      from: { __typename: 'WorkOrderNode', id: workOrderId },
    };
    const before = cache.readFragment(counted);
    const answer = await send(mutation, { input }, { isAlreadySaved });
    // `isAlreadySaved` has read the new number together with the notes.
    if (!answer) return foundNote.current;
    // If the number was read after the note was saved, it already includes the note.
    cache.updateFragment(counted, (latest) =>
      latest && latest.noteCount === before?.noteCount
        ? { ...latest, noteCount: latest.noteCount + 1 }
        : latest,
    );
    return answer.createWorkOrderNote.note;
  };
}
