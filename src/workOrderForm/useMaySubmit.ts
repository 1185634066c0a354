import { useFacility_WorkOrderForm_GetOrganizationPermissionsQuery } from './WorkOrderFormContextProvider.generated';

/** Returns whether the user may send an organization's work orders to vendors. False until the service responds. */
export function useMaySubmit(organizationId: string | undefined): boolean {
  const { data } = useFacility_WorkOrderForm_GetOrganizationPermissionsQuery({
    variables: { id: organizationId ?? '' },
    skip: !organizationId,
  });
  return data?.clientOrganization?.canSubmitToMarketplace ?? false;
}
