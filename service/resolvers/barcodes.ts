import { AddEquipmentStrings } from '#/strings/AddEquipmentStrings';
import { getNow } from '../clock';
import { sort, toConnection } from '../connections';
import type { Context } from '../context';
import type { Barcode } from '../data/barcodes';
import type { Equipment } from '../data/equipment';
import type { Facility } from '../data/organizations';
import { isMember } from '../filters';
import { canAtFacility } from '../permissions';
import type { Resolvers } from '../schema.generated';
import { ValidationError } from '../ValidationError';

const getOrganization = (holder: Facility | Equipment) =>
  'facility' in holder ? holder.facility.clientOrganization : holder.clientOrganization;

const findHolder = (id: string, { records, user }: Context) =>
  [...records.organizations.flatMap(({ facilities }) => facilities), ...records.equipment].find(
    (holder) => holder.id === id && isMember(user, getOrganization(holder)),
  );

/** Returns the code on a piece of equipment, which has one at most. */
export const findCode = (item: Equipment, { records }: Context): Barcode | undefined =>
  records.barcodes.find(({ attachedTo }) => attachedTo === item);

/**
 * Attaches a free code to a facility or a piece of equipment. Refuses unknown and used codes with an error
 * for `field`.
 */
function takeCode(code: string, holder: Facility | Equipment, field: string, { records }: Context): Barcode {
  const barcode = records.barcodes.find((barcode) => barcode.code === code);
  if (!barcode) throw new ValidationError({ [field]: AddEquipmentStrings.barCodeInvalid });
  if (barcode.attachedTo) throw new ValidationError({ [field]: AddEquipmentStrings.barCodeInUse });
  return Object.assign(barcode, { attachedTo: holder, createdAt: getNow() });
}

/** Replaces the code on a piece of equipment. An empty text only removes the old code. */
export function attachCode(code: string, item: Equipment, field: string, context: Context): void {
  const current = findCode(item, context);
  if (code === (current?.code ?? '')) return;
  if (code) takeCode(code, item, field, context);
  if (current) current.attachedTo = null;
}

export const barcodeResolvers: Resolvers = {
  Query: {
    barcodes(_, { attachedTo, code, first, after }, context) {
      if (code) return toConnection(context.records.barcodes.filter((barcode) => barcode.code === code));
      const holder = attachedTo ? findHolder(attachedTo, context) : undefined;
      const codes = context.records.barcodes.filter((barcode) => holder && barcode.attachedTo === holder);
      const newestFirst = sort(codes, '-createdAt', { createdAt: ({ createdAt }) => createdAt });
      return toConnection(newestFirst, { first: first ?? 10, after });
    },
  },
  BarcodeHolder: { __resolveType: (holder) => ('facility' in holder ? 'EquipmentNode' : 'FacilityNode') },
  Mutation: {
    addBarcode(_, { input }, context) {
      const holder = findHolder(input.attachToId, context);
      const facility = holder && 'facility' in holder ? holder.facility : holder;
      if (!facility || !canAtFacility(context.user, facility, 'MANAGE_EQUIPMENT')) return null;
      return { barcode: takeCode(input.barcode, holder!, 'barcode', context) };
    },
  },
};
