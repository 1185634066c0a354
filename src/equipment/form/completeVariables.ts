import { type Ask, ChangeRefused } from '#/screen/changeRequests';
import { Facility_Equipment_GetEquipmentDocument } from '../equipmentDetails.generated';
import { type EquipmentVariables, getStoredVariables } from './equipmentDetails';

/** All fields of a piece of equipment as they are now, with the user's changes laid over them. */
export async function completeVariables(
  ask: Ask,
  equipmentId: string,
  changes: Partial<EquipmentVariables>,
): Promise<EquipmentVariables & { equipmentId: string }> {
  const { equipment } = await ask(Facility_Equipment_GetEquipmentDocument, { id: equipmentId });
  if (!equipment) throw new ChangeRefused();
  return { ...getStoredVariables(equipment), ...changes, equipmentId };
}
