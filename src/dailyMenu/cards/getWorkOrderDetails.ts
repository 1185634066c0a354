import { getCategory } from '#/categories/serviceCategories';
import { Shop1 } from '#/components/icons/Shop1';
import type { Detail } from './AdditionalDetails';

type WorkOrder = { title: string; serviceCategory: string | null; facility: { name: string } };

/** Returns the facility and the title of a work order as rows for its card. */
export const getWorkOrderDetails = ({ title, serviceCategory, facility }: WorkOrder): Detail[] => [
  { Icon: Shop1, text: [facility.name] },
  { Icon: getCategory(serviceCategory)?.Icon, text: [title] },
];
