import { globalId } from '../globalId';
import type { createOrganizations, Organization } from './organizations';

export type Role = { id: string; name: string; displayName: string };

export type User = {
  id: string;
  sourceId: number;
  firstName: string;
  lastName: string;
  email: string;
  username: string;
  password: string;
  /** Staff of the service, who may act as a client user. */
  canImpersonate: boolean;
  profile: {
    id: string;
    phone: string;
    locale: string;
    avatarBackgroundColor: string | null;
    avatarTextColor: string | null;
    confirmationRequired: boolean;
  };
  clientMemberships: { id: string; client: Organization; roles: Role[] }[];
};

const roles = {
  admin: { id: globalId('Role', 1), name: 'admin', displayName: 'Administrator' },
  manager: { id: globalId('Role', 2), name: 'facility_manager', displayName: 'Facility Manager' },
  requester: { id: globalId('Role', 3), name: 'requester', displayName: 'Requester' },
  technician: { id: globalId('Role', 4), name: 'technician', displayName: 'Technician' },
};

/** The people one can sign in as; README.md says what each of them is good for. */
export function createUsers(
  { kitchens, pantry, bakeries }: ReturnType<typeof createOrganizations>,
  password: string,
): User[] {
  const people: [
    username: string,
    name: string,
    phone: string,
    organizations: Organization[],
    role: Role,
    extra?: Partial<User> & { locale?: string; confirmationRequired?: boolean },
  ][] = [
    ['manager', 'Maya Torres', '+12125550101', [kitchens], roles.admin],
    ['regional', 'Rowan Hughes', '+442079460102', [pantry, bakeries], roles.admin, { locale: 'en-GB' }],
    ['requester', 'Riley Chen', '+12125550103', [kitchens], roles.requester],
    ['technician', 'Theo Park', '+12125550104', [kitchens], roles.technician],
    ['staff', 'Sam Ellis', '', [], roles.admin, { email: 'staff@staff.tavo.example', canImpersonate: true }],
    ['newcomer', 'Nina Walsh', '+12125550106', [kitchens], roles.manager, { confirmationRequired: true }],
    ['reviewer', 'Ravi Patel', '+12125550107', [kitchens], roles.manager],
    ['sso', 'Sofia Lind', '+12125550108', [kitchens], roles.manager],
    ['vendor', 'Victor Hale', '+12125550109', [], roles.technician],
    ['nobody', 'Noor Aziz', '+12125550110', [], roles.manager],
  ];

  return people.map(([username, name, phone, organizations, role, extra], index) => {
    const key = index + 1;
    const [firstName = '', lastName = ''] = name.split(' ');
    return {
      id: globalId('User', key),
      sourceId: 500 + key,
      firstName,
      lastName,
      email: extra?.email ?? `${username}@tavo.example`,
      username,
      password,
      canImpersonate: extra?.canImpersonate ?? false,
      profile: {
        id: globalId('UserProfile', key),
        phone,
        locale: extra?.locale ?? 'en-US',
        avatarBackgroundColor: null,
        avatarTextColor: null,
        confirmationRequired: extra?.confirmationRequired ?? false,
      },
      clientMemberships: organizations.map((client, place) => ({
        id: globalId('ClientMembership', key * 10 + place),
        client,
        roles: [role],
      })),
    };
  });
}
