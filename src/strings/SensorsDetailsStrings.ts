export const SensorsDetailsStrings = {
  title: 'Sensors Details',
  sensorId: 'Sensor ID',
  ongoingIncidents: 'Ongoing Incidents',
  viewAllIncidents: 'View All Incidents',
} as const;
