export const ProfileScreenStrings = {
  edit: 'Edit Profile',
  debug: 'Debug',
  logout: 'Log Out',
  home: 'Home',
  facilities: 'Facilities',
  settings: 'Settings',
  support: 'Tavo Support',
  notification: 'Notification Preference',
  version: 'Version',
} as const;
