import { AppliancesAspirator } from '#/components/icons/AppliancesAspirator';
import { AppliancesFridge } from '#/components/icons/AppliancesFridge';
import { AppliancesOven } from '#/components/icons/AppliancesOven';
import { ArchitectureDoor } from '#/components/icons/ArchitectureDoor';
import { ArchitectureWindow1 } from '#/components/icons/ArchitectureWindow1';
import { Armchair1 } from '#/components/icons/Armchair1';
import { BusinessCrossroad } from '#/components/icons/BusinessCrossroad';
import { AppliancesFridge as BoldAppliancesFridge } from '#/components/icons/bold/AppliancesFridge';
import { AppliancesOven as BoldAppliancesOven } from '#/components/icons/bold/AppliancesOven';
import { PhoneCharger } from '#/components/icons/bold/PhoneCharger';
import { TemperatureThermometerHigh as BoldTemperatureThermometerHigh } from '#/components/icons/bold/TemperatureThermometerHigh';
import { ToiletSeat as BoldToiletSeat } from '#/components/icons/bold/ToiletSeat';
import { Car } from '#/components/icons/Car';
import { Charger } from '#/components/icons/Charger';
import { ChecklistPen } from '#/components/icons/ChecklistPen';
import { CleaningVacuum } from '#/components/icons/CleaningVacuum';
import { CoffeeEspressoMachine } from '#/components/icons/CoffeeEspressoMachine';
import { ConstructionBrick } from '#/components/icons/ConstructionBrick';
import { ConstructionPipe } from '#/components/icons/ConstructionPipe';
import type { Icon } from '#/components/icons/createIcon';
import { DeliveryTruck3 } from '#/components/icons/DeliveryTruck3';
import { DrawerEnvelope } from '#/components/icons/DrawerEnvelope';
import { EcologyPlantHand } from '#/components/icons/EcologyPlantHand';
import { EquipmentSafetyMask } from '#/components/icons/EquipmentSafetyMask';
import { Fixture } from '#/components/icons/Fixture';
import { Flash } from '#/components/icons/Flash';
import { FlyingInsectLadybug } from '#/components/icons/FlyingInsectLadybug';
import { FolderQuestion } from '#/components/icons/FolderQuestion';
import { FossilEnergyGasCan } from '#/components/icons/FossilEnergyGasCan';
import { GarbageBin } from '#/components/icons/GarbageBin';
import { GardeningLawnMower } from '#/components/icons/GardeningLawnMower';
import { GardeningSprinkleBottle } from '#/components/icons/GardeningSprinkleBottle';
import { GardeningWateringPipe } from '#/components/icons/GardeningWateringPipe';
import { GestureSwipeHorizontal3 } from '#/components/icons/GestureSwipeHorizontal3';
import { GraphStatsSquare } from '#/components/icons/GraphStatsSquare';
import { GridMonitor } from '#/components/icons/GridMonitor';
import { HeavyEquipmentMortarTruck1 } from '#/components/icons/HeavyEquipmentMortarTruck1';
import { IceRoad } from '#/components/icons/IceRoad';
import { JobChooseCandidate } from '#/components/icons/JobChooseCandidate';
import { KnifeBoard } from '#/components/icons/KnifeBoard';
import { LaundryMachine2 } from '#/components/icons/LaundryMachine2';
import { Lift } from '#/components/icons/Lift';
import { LightModeBright } from '#/components/icons/LightModeBright';
import { LockShield } from '#/components/icons/LockShield';
import { MaterialStone } from '#/components/icons/MaterialStone';
import { MaterialTileRoof } from '#/components/icons/MaterialTileRoof';
import { NothingIcon } from '#/components/icons/NothingIcon';
import { OfficeShredder1 } from '#/components/icons/OfficeShredder1';
import { SafetyCallFirefighters2 } from '#/components/icons/SafetyCallFirefighters2';
import { SafetyFireExtinguisher } from '#/components/icons/SafetyFireExtinguisher';
import { ShipmentBox } from '#/components/icons/ShipmentBox';
import { Skull1 } from '#/components/icons/Skull1';
import { SofaDouble } from '#/components/icons/SofaDouble';
import { StoveSteamerGas } from '#/components/icons/StoveSteamerGas';
import { SurveillanceCctv1 } from '#/components/icons/SurveillanceCctv1';
import { TemperatureSnowflake } from '#/components/icons/TemperatureSnowflake';
import { TemperatureThermometerHigh } from '#/components/icons/TemperatureThermometerHigh';
import { ToiletSeat } from '#/components/icons/ToiletSeat';
import { ToolsHammer3 } from '#/components/icons/ToolsHammer3';
import { VendingMachine } from '#/components/icons/VendingMachine';
import { WaterPitcher2 } from '#/components/icons/WaterPitcher2';
import { WaterProtectionFaucet } from '#/components/icons/WaterProtectionFaucet';
import { WineGlass } from '#/components/icons/WineGlass';
import type { ServiceCategory } from '#/graphql/schema.generated';
import { ServiceCategoryStrings } from '#/strings/ServiceCategoryStrings';
import { get } from '#/strings/StringTable';

export type ServiceCategoryEntry = {
  key: ServiceCategory;
  name: string;
  Icon: Icon;
  /** Only critical categories have one. */
  BoldIcon?: Icon;
};

type KnownCategory = Exclude<`${ServiceCategory}`, 'CHOWBOTICS'>;

// These are functions, so that the app evaluates an icon's file only when a screen shows the icon.
const icons: Record<KnownCategory, () => Icon> = {
  AIR_COMPRESSORS: () => GardeningSprinkleBottle,
  ASBESTOS: () => Skull1,
  AUDITS: () => ChecklistPen,
  AWAITING_CATEGORIZATION: () => NothingIcon,
  BACKFLOW: () => ConstructionPipe,
  BEVERAGE_EQUIPMENT: () => CoffeeEspressoMachine,
  CLEANING: () => CleaningVacuum,
  CLOSED_CIRCUIT_TELEVISION: () => SurveillanceCctv1,
  CUTTING_BOARD_RESURFACING: () => KnifeBoard,
  DRIVE_THU_ITEMS: () => Car,
  ELECTRICAL: () => Charger,
  ELEVATORS_DUMBWAITERS: () => Lift,
  EMERGENCY_LIGHTS: () => LightModeBright,
  ENVIRONMENTAL_CONSULTING: () => EcologyPlantHand,
  FIRE_ALARMS: () => SafetyCallFirefighters2,
  FIRE_SUPPRESSION: () => SafetyFireExtinguisher,
  FIXTURES: () => Fixture,
  FLOORING: () => MaterialStone,
  FOOD_EQUIPMENT: () => AppliancesOven,
  FUEL_OIL: () => FossilEnergyGasCan,
  FURNITURE: () => SofaDouble,
  GAS_BOILERS: () => StoveSteamerGas,
  GENERAL_REPAIR_HANDYWORK: () => ToolsHammer3,
  GENERATORS: () => Flash,
  GREASE_TRAP: () => GardeningWateringPipe,
  HEATING_COOLING_HVAC: () => TemperatureThermometerHigh,
  HOODS: () => AppliancesAspirator,
  HOT_WATER_TANK: () => WaterProtectionFaucet,
  ICE_MACHINE: () => TemperatureSnowflake,
  LANDSCAPING: () => GardeningLawnMower,
  LOCKS_DOORS: () => ArchitectureDoor,
  MEDICAL_EQUIPMENT: () => GraphStatsSquare,
  MENU_SCREENS: () => GestureSwipeHorizontal3,
  MESSENGER_SERVICES: () => DrawerEnvelope,
  MISCELLANEOUS: () => FolderQuestion,
  MOVING_SERVICES: () => DeliveryTruck3,
  PACK_SCREENS: () => GridMonitor,
  PARTS_SUPPLY_ORDER: () => ShipmentBox,
  PAVEMENT: () => HeavyEquipmentMortarTruck1,
  PEST_CONTROL: () => FlyingInsectLadybug,
  PLUMBING: () => ToiletSeat,
  REFRIGERATION: () => AppliancesFridge,
  ROOFING: () => MaterialTileRoof,
  SECURITY: () => LockShield,
  SHREDDING: () => OfficeShredder1,
  SIGNAGE: () => BusinessCrossroad,
  SNOW_REMOVAL: () => IceRoad,
  TECHNOLOGY: () => SurveillanceCctv1,
  TEMP_SERVICES: () => JobChooseCandidate,
  TILING: () => ConstructionBrick,
  UNIFORMS_LAUNDRY: () => LaundryMachine2,
  UPHOLSTERY: () => Armchair1,
  VENDING_MACHINES: () => VendingMachine,
  WARE_WASHING_EQUIPMENT: () => WineGlass,
  WASTE_REMOVAL: () => GarbageBin,
  WATER_FILTRATION: () => WaterPitcher2,
  WELDING: () => EquipmentSafetyMask,
  WINDOWS_DOORS_LOCKS: () => ArchitectureDoor,
  WINDOWS_GLASS: () => ArchitectureWindow1,
};

const boldIcons: { [key in KnownCategory]?: () => Icon } = {
  ELECTRICAL: () => PhoneCharger,
  FOOD_EQUIPMENT: () => BoldAppliancesOven,
  HEATING_COOLING_HVAC: () => BoldTemperatureThermometerHigh,
  PLUMBING: () => BoldToiletSeat,
  REFRIGERATION: () => BoldAppliancesFridge,
};

const isKnown = (key: string): key is KnownCategory => Object.hasOwn(icons, key);

/** Returns the name and the icons of a service category, or null if the app doesn't know it. */
export function getCategory(key: string | null | undefined): ServiceCategoryEntry | null {
  if (!key || !isKnown(key)) return null;
  return {
    key: key as ServiceCategory,
    name: ServiceCategoryStrings[key],
    Icon: icons[key](),
    BoldIcon: boldIcons[key]?.(),
  };
}

/** Returns the category's name, or the value itself if there is no name for it. */
export function getCategoryString(key: string | null | undefined): string {
  return get(ServiceCategoryStrings, key) ?? key ?? '';
}
