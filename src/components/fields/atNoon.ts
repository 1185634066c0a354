/** Noon of a day on the device's clock. */
export function atNoon(day: Date): Date {
  const noon = new Date(day);
  noon.setHours(12, 0, 0, 0);
  return noon;
}
