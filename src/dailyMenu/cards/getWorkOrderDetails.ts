import { getCategory } from '#/categories/serviceCategories';
import { Shop1 } from '#/components/icons/Shop1';
import type { Detail } from './AdditionalDetails';

type WorkOrder = { title: string; serviceCategory: string | null; facility: { name: string } };

/** Where the work is to be done, and what it is. */
export const getWorkOrderDetails = ({ title, serviceCategory, facility }: WorkOrder): Detail[] => [
  { Icon: Shop1, text: [facility.name] },
  { Icon: getCategory(serviceCategory)?.Icon, text: [title] },
];
