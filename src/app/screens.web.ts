import { type ComponentType, lazy } from 'react';

const load = () => import('./screens.ts');

type Screens = Awaited<ReturnType<typeof load>>;

/** In the browser they come in a file of their own, which a signed-in start doesn't wait for. */
const later = <Name extends keyof Screens>(name: Name) =>
  lazy(async () => ({ default: (await load())[name] as ComponentType<unknown> })) as unknown as Screens[Name];

export const GalleryScreen = later('GalleryScreen');
export const ReviewSwitch = later('ReviewSwitch');
export const MatchDetailsScreen = later('MatchDetailsScreen');
export const NewMatchDetailsScreen = later('NewMatchDetailsScreen');
export const BarcodeScannerScreen = later('BarcodeScannerScreen');
export const CameraRollScreen = later('CameraRollScreen');
export const CameraScreen = later('CameraScreen');
export const ImageScreen = later('ImageScreen');
export const PDFScreen = later('PDFScreen');
export const PreviewUnavailableScreen = later('PreviewUnavailableScreen');
export const ConfirmContactInfoScreen = later('ConfirmContactInfoScreen');
export const ProfileStack = later('ProfileStack');
export const ChooseNewSchedulingTimelineScreen = later('ChooseNewSchedulingTimelineScreen');
export const SearchScreen = later('SearchScreen');
export const WorkOrdersScreen = later('WorkOrdersScreen');
export const DailyMenuStack = later('DailyMenuStack');
export const NewRequestStack = later('NewRequestStack');
export const WorkOrderStack = later('WorkOrderStack');
export const ImpersonationStack = later('ImpersonationStack');
export const LandingStack = later('LandingStack');
