import type { NativeStackScreenProps } from '@react-navigation/native-stack';
import type { WorkOrderRoutes } from './workOrderRoutes';

/** The props of the route with this name. */
export type RouteProps<Name extends keyof WorkOrderRoutes> = NativeStackScreenProps<WorkOrderRoutes, Name>;
