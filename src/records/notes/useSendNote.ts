import type { ApolloCache, Reference, TypedDocumentNode } from '@apollo/client';
import { useApolloClient } from '@apollo/client/react';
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

/** Adds a new note to the cached lists of notes, because on a bad connection it takes long to refetch them. */
export function putOnTop(cache: ApolloCache, workOrderId: string, noteId: string) {
  cache.modify({
    fields: {
      workOrderNotes(list, { storeFieldName, readField, toReference }) {
        if (!list || !storeFieldName.includes(JSON.stringify(workOrderId))) return list;
        // A refetch may already have added the note.
        const isNote = (edge: { node: Reference } | null) => readField('id', edge?.node) === noteId;
        if (list.edges.some(isNote)) return list;
        const node = toReference({ __typename: 'WorkOrderNoteNode', id: noteId });
        return { ...list, edges: [{ __typename: 'WorkOrderNoteNodeEdge', node }, ...list.edges] };
      },
    },
  });
}

/**
 * Sends a note on a work order, or a question to its vendor, and updates the number of notes. The note must not be sent
 * twice, because the service notifies everybody concerned of each one.
 */
export function useSendNote() {
  const { cache } = useApolloClient();

  return async (send: Send, mutation: CreateNote, input: CreateWorkOrderNoteInput) => {
    const { workOrderId, message } = input;
    const isAlreadySaved: Once['isAlreadySaved'] = async (ask, { isOwn }) => {
      const { workOrderNotes } = await ask(GetNotes, { workOrderId, first: 50 }, [
        'workOrderNotes.edges.node.message',
        'workOrderNotes.edges.node.createdBy.id',
        'workOrderNotes.edges.node.createdAt',
      ]);
      const notes = getNodesFromConnection(workOrderNotes) ?? [];
      const saved = notes.find(
        (note) => isSameText(note.message, message) && isOwn(note.createdBy, note.createdAt),
      );
      if (saved) putOnTop(cache, workOrderId, saved.id);
      return saved !== undefined;
    };

    const counted = {
      fragment: WorkOrder_NoteCountFragmentDoc,
      from: { __typename: 'WorkOrderNode', id: workOrderId },
    };
    const before = cache.readFragment(counted);
    const answer = await send(mutation, { input }, { isAlreadySaved });
    // `isAlreadySaved` has read the new number together with the notes.
    if (!answer) return undefined;
    // If the number was read after the note was saved, it already includes the note.
    cache.updateFragment(counted, (latest) =>
      latest && latest.noteCount === before?.noteCount
        ? { ...latest, noteCount: latest.noteCount + 1 }
        : latest,
    );
    return answer.createWorkOrderNote.note;
  };
}
