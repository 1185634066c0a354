import { sort, toConnection } from '../connections';
import type { Context } from '../context';
import { type Equipment, manufacturers } from '../data/equipment';
import type { EquipmentType } from '../data/equipmentTypes';
import { symptomsByType } from '../data/issueTrees';
import { isAsWanted, isMember, isOneOf } from '../filters';
import { createId, globalId } from '../globalId';
import { canAtFacility } from '../permissions';
import type { MutationEditEquipmentArgs, Resolvers } from '../schema.generated';
import { attachCode, findCode } from './barcodes';

export const findEquipment = (id: string, { records, user }: Context): Equipment | undefined =>
  records.equipment.find((item) => item.id === id && isMember(user, item.facility.clientOrganization));

const getServiceCategory = (type: EquipmentType | null) => type?.path.at(-1)?.serviceCategory ?? null;

const warrantyIsOver = ({ warrantyExpiresOn }: Equipment): boolean =>
  warrantyExpiresOn !== null && Date.parse(warrantyExpiresOn) < Date.now();

const getInvoiced = (item: Equipment, { workOrders }: Context['records']): number =>
  workOrders
    .filter(({ equipment }) => equipment === item)
    .flatMap(({ clientInvoices }) => clientInvoices)
    .reduce((sum, { total }) => sum + Number(total), 0);

/** Returns the spend as a percentage of the cost. It is infinite if nobody knows the cost. */
const getSpendPercentage = (item: Equipment, records: Context['records']): number =>
  Number(item.cost) > 0
    ? ((getInvoiced(item, records) + Number(item.historicalSpend)) / Number(item.cost)) * 100
    : Number.POSITIVE_INFINITY;

type Values = Omit<MutationEditEquipmentArgs, 'equipmentId'>;

/** Stores the values of a request. Fields that the request leaves out don't change. */
function change(item: Equipment, { equipmentCategoryId, barCode, ...values }: Values, context: Context) {
  attachCode(barCode, item, 'barCode', context);
  const given = Object.entries(values).filter(([, value]) => value !== undefined);
  Object.assign(item, Object.fromEntries(given));
  if (equipmentCategoryId !== undefined) {
    item.equipmentCategory =
      context.records.equipmentTypes.find(({ id }) => id === equipmentCategoryId) ?? null;
  }
  return { equipment: item };
}

export const equipmentResolvers: Resolvers = {
  Query: {
    equipment: (_, { id }, context) => findEquipment(id, context) ?? null,
    equipments(
      _,
      { equippedFacilities_Id, facility_Organization, serviceCategory, orderBy, ...page },
      context,
    ) {
      const { records, user } = context;
      const found = records.equipment.filter(
        ({ facility, equipmentCategory }) =>
          isMember(user, facility.clientOrganization) &&
          isAsWanted(facility_Organization, facility.clientOrganization.id) &&
          isOneOf(serviceCategory, getServiceCategory(equipmentCategory)) &&
          (!equippedFacilities_Id || facility.id === equippedFacilities_Id),
      );
      const sortKeys = {
        name: ({ name }: Equipment) => name,
        spendPercentage: (item: Equipment) => getSpendPercentage(item, records),
      };
      return toConnection(sort(found, orderBy, sortKeys), page);
    },
    equipmentCategories(_, { first, depth, serviceCategory }, { records }) {
      const found = records.equipmentTypes.filter(
        ({ path }) =>
          path.length <= (depth ?? Number.POSITIVE_INFINITY) &&
          (!serviceCategory || path.at(-1)?.serviceCategory === serviceCategory),
      );
      return toConnection(found, { first });
    },
    equipmentManufacturers: (_, page) =>
      toConnection(
        manufacturers.map((name, index) => ({ id: globalId('EquipmentManufacturer', index + 1), name })),
        page,
      ),
  },
  EquipmentNode: {
    barCode: (item, _, context) => findCode(item, context)?.code ?? '',
    serviceCategory: ({ equipmentCategory }) => getServiceCategory(equipmentCategory),
    symptoms: ({ equipmentCategory }) =>
      equipmentCategory?.taxonomyNode?.symptoms ?? symptomsByType[equipmentCategory?.name ?? ''] ?? [],
    totalSpend: (item, _, { records }) => getInvoiced(item, records).toFixed(2),
    photos: () => [],
    shouldUpdateWarranty: warrantyIsOver,
    workOrders: (item, _, { records }) => records.workOrders.filter(({ equipment }) => equipment === item),
    incidents: (item, { statusFilter }, { records }) =>
      records.incidents.filter(
        ({ equipment, status }) => equipment === item && (!statusFilter || statusFilter.includes(status)),
      ),
  },
  Mutation: {
    addEquipment(_, { facilityId, workOrderId: _workOrderId, ...values }, context) {
      const facility = context.records.organizations
        .flatMap(({ facilities }) => facilities)
        .find(({ id }) => id === facilityId);
      if (!facility || !canAtFacility(context.user, facility, 'MANAGE_EQUIPMENT')) return null;
      const item: Equipment = {
        id: createId('Equipment'),
        name: '',
        description: '',
        manufacturer: '',
        modelNo: '',
        serialNo: '',
        location: '',
        status: 'ACTIVE',
        equipmentCategory: null,
        cost: null,
        historicalSpend: null,
        mainImage: null,
        modelTagImage: null,
        installedOn: null,
        warrantyExpiresOn: null,
        warrantyNotes: null,
        facility,
        devices: [],
      };
      const payload = change(item, values, context);
      context.records.equipment.push(item);
      return payload;
    },
    editEquipment(_, { equipmentId, ...values }, context) {
      const item = findEquipment(equipmentId, context);
      const mayChange = item && canAtFacility(context.user, item.facility, 'MANAGE_EQUIPMENT');
      return mayChange ? change(item, values, context) : null;
    },
  },
};
