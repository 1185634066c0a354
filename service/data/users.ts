import { globalId } from '../globalId';
import { createNotificationPreferences, type NotificationPreference } from './notifications';
import type { createOrganizations, Facility, Organization } from './organizations';

export type Role = { id: string; name: string; displayName: string };

export type Membership = {
  id: string;
  user: User;
  client: Organization;
  roles: Role[];
  /** Facilities where the member works. */
  facilities: Facility[];
};

export type User = {
  id: string;
  sourceId: number;
  firstName: string;
  lastName: string;
  email: string;
  username: string;
  password: string;
  /** The password from the sample data. It stays the same after the user changes their password. */
  firstPassword: string;
  /** Result of signing in with the right password. */
  signIn: 'password' | 'singleSignOn' | 'locked' | 'otherApp';
  /** False for former members, who stay in the records. */
  isActive: boolean;
  /** Whether the user is staff of the service, who may act as a client's user. */
  canImpersonate: boolean;
  profile: {
    id: string;
    phone: string;
    locale: string;
    avatarBackgroundColor: string;
    avatarTextColor: string;
    confirmationRequired: boolean;
  };
  clientMemberships: Membership[];
  notificationPreferences: NotificationPreference[];
};

export const getName = ({ firstName, lastName }: Pick<User, 'firstName' | 'lastName'>): string =>
  `${firstName} ${lastName}`;

/** Roles that a member can have in an organization. */
export const roles = {
  admin: { id: globalId('Role', 1), name: 'Administrator', displayName: 'Administrator' },
  manager: { id: globalId('Role', 2), name: 'Facility Manager', displayName: 'Facility Manager' },
  requester: { id: globalId('Role', 3), name: 'Requester', displayName: 'Requester' },
  technician: { id: globalId('Role', 4), name: 'Technician', displayName: 'Technician' },
  director: { id: globalId('Role', 5), name: 'Regional Director', displayName: 'Regional Director' },
};

/** Background and text colors for users' initials. */
const avatarColors: [string, string][] = [
  ['#DBF6F6', '#00696B'],
  ['#FDEEE5', '#994613'],
  ['#F2EFFC', '#6248C5'],
  ['#E3F5ED', '#216B49'],
  ['#FCF0D0', '#705C29'],
  ['#EAF1FB', '#004299'],
  ['#FDEDEE', '#B3272E'],
];

type Sample = [
  username: string,
  name: string,
  phone: string,
  organizations: Organization[],
  roles: Role[],
  extra?: Partial<Pick<User, 'email' | 'signIn' | 'isActive' | 'canImpersonate'>> & {
    locale?: string;
    confirmationRequired?: boolean;
    /** By default, the member works at all facilities of the organization. */
    facilities?: Facility[];
  },
];

/**
 * Returns all users. The first ones are the sample users that README.md describes, and the others are their
 * colleagues.
 */
export function createUsers(
  { kitchens, pantry, bakeries }: ReturnType<typeof createOrganizations>,
  password: string,
): User[] {
  const { admin, manager, requester, technician, director } = roles;
  const [harborStreet, , lakeside] = kitchens.facilities;
  const people: Sample[] = [
    ['manager', 'Maya Torres', '+12125550101', [kitchens], [admin]],
    ['regional', 'Rowan Hughes', '+442079460102', [pantry, bakeries], [admin], { locale: 'en-GB' }],
    ['requester', 'Riley Chen', '+12125550103', [kitchens], [requester]],
    ['technician', 'Theo Park', '+12125550104', [kitchens], [technician]],
    ['staff', 'Sam Ellis', '', [], [], { email: 'staff@staff.tavo.example', canImpersonate: true }],
    ['newcomer', 'Nina Walsh', '+12125550106', [kitchens], [manager], { confirmationRequired: true }],
    ['reviewer', 'Ravi Patel', '+12125550107', [kitchens], [manager]],
    ['sso', 'Sofia Lind', '+12125550108', [kitchens], [manager], { signIn: 'singleSignOn' }],
    ['vendor', 'Victor Hale', '+12125550109', [], [], { signIn: 'otherApp' }],
    ['nobody', 'Noor Aziz', '+12125550110', [], []],
    ['locked', 'Lena Brandt', '+12125550111', [kitchens], [manager], { signIn: 'locked' }],
    ['grace', 'Grace Okafor', '+12125550112', [kitchens], [manager, technician]],
    ['hugo', 'Hugo Marsh', '', [kitchens], [], { facilities: [harborStreet!] }],
    ['iris', 'Iris Novak', '', [kitchens], [manager], { isActive: false }],
    ['jonas', 'Jonas Reyes', '+13125550115', [kitchens], [technician], { facilities: [lakeside!] }],
    ['dana', 'Dana Whitfield', '+13035550116', [pantry], [manager]],
    ['poppy', 'Poppy Clarke', '+442079460117', [bakeries], [manager], { locale: 'en-GB' }],
    ['lucia', 'Lucia Ferrante', '+12125550118', [kitchens], [director]],
    ['owen', 'Owen Blythe', '', [kitchens], [director]],
  ];

  return people.map(([username, name, phone, organizations, roles, extra], index) => {
    const key = index + 1;
    const [firstName = '', lastName = ''] = name.split(' ');
    const [avatarBackgroundColor, avatarTextColor] = avatarColors[index % avatarColors.length]!;
    const user: User = {
      id: globalId('User', key),
      sourceId: 500 + key,
      firstName,
      lastName,
      email: extra?.email ?? `${username}@tavo.example`,
      username,
      password,
      firstPassword: password,
      signIn: extra?.signIn ?? 'password',
      isActive: extra?.isActive ?? true,
      canImpersonate: extra?.canImpersonate ?? false,
      profile: {
        id: globalId('UserProfile', key),
        phone,
        locale: extra?.locale ?? 'en-US',
        avatarBackgroundColor,
        avatarTextColor,
        confirmationRequired: extra?.confirmationRequired ?? false,
      },
      clientMemberships: [],
      notificationPreferences: createNotificationPreferences(key),
    };
    user.clientMemberships = organizations.map((client, place) => ({
      id: globalId('ClientMembership', key * 10 + place),
      user,
      client,
      roles,
      facilities: extra?.facilities ?? client.facilities,
    }));
    return user;
  });
}
