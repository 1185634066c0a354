import { ServiceType } from '#/graphql/schema.generated';
import { ServiceTypeStrings } from '#/strings/ServiceTypeStrings';
import { ChoiceList } from './ChoiceList';

type Props = {
  serviceTypes: readonly ServiceType[];
  onChangeServiceTypes(serviceTypes: ServiceType[]): void;
};

const groups = [{ choices: Object.values(ServiceType) }];

export const ServiceTypeFilter = ({ serviceTypes, onChangeServiceTypes }: Props) => (
  <ChoiceList
    groups={groups}
    chosen={serviceTypes}
    onChange={onChangeServiceTypes}
    getLabel={(serviceType) => ServiceTypeStrings[serviceType]}
  />
);
