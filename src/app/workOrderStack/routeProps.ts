import type { NativeStackScreenProps } from '@react-navigation/native-stack';
import type { WorkOrderRoutes } from './workOrderRoutes';

/** What the stack hands to the route of that name. */
export type RouteProps<Name extends keyof WorkOrderRoutes> = NativeStackScreenProps<WorkOrderRoutes, Name>;
