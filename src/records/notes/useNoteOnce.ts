import { getNodesFromConnection } from '#/graphql/connections';
import type { Once } from '#/screen/changeRequests';
import { isSameText } from '#/screen/isSameText';
import { useIsOwn } from '#/screen/useIsOwn';
import { Facility_WorkOrderNotesScreen_GetWorkOrderNotesDocument as GetNotes } from './WorkOrderNotesScreen.generated';

type Note = { workOrderId: string; message: string };

/** For a note on a work order, questions to its vendor included: everybody concerned is told of each one. */
export function useNoteOnce() {
  const isOwn = useIsOwn();
  return ({ workOrderId, message }: Note): Once => ({
    async isThere(ask, since) {
      const { workOrderNotes } = await ask(GetNotes, { workOrderId, first: 50 }, [
        'workOrderNotes.edges.node.message',
        'workOrderNotes.edges.node.createdBy.id',
        'workOrderNotes.edges.node.createdAt',
      ]);
      const notes = getNodesFromConnection(workOrderNotes) ?? [];
      return notes.some(
        (note) => isSameText(note.message, message) && isOwn(note.createdBy, note.createdAt, since),
      );
    },
  });
}
