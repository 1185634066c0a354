import { getTime } from '#/formatting/dates';
import { getNodesFromConnection } from '#/graphql/connections';
import type { Once } from '#/screen/useChange';
import { useMe } from '#/session/MeProvider';
import { Facility_WorkOrderNotesScreen_GetWorkOrderNotesDocument as GetNotes } from './WorkOrderNotesScreen.generated';

type Note = { workOrderId: string; message: string };

/** For a note on a work order, questions to its vendor included: everybody concerned is told of each one. */
export function useNoteOnce() {
  const { me } = useMe();
  return ({ workOrderId, message }: Note): Once => ({
    async isThere(ask, since) {
      const { workOrderNotes } = await ask(GetNotes, { workOrderId, first: 50 });
      const notes = getNodesFromConnection(workOrderNotes) ?? [];
      return notes.some(
        (note) =>
          note.createdBy?.id === me?.id &&
          getTime(note.createdAt) >= since.getTime() &&
          note.message === message,
      );
    },
  });
}
