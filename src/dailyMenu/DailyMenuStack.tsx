export { NotThereYetScreen as DailyMenuStack } from '#/app/NotThereYetScreen';
