import { daysAgo } from '../clock';
import { globalId } from '../globalId';
import type { Equipment } from './equipment';
import type { Facility } from './organizations';

/** A printed QR code. */
export type Barcode = {
  id: string;
  code: string;
  attachedTo: Facility | Equipment | null;
  /** Time at which the code was attached. */
  createdAt: string;
};

/**
 * Returns the sample codes:
 * - "tavo-qr-hbr70001" to "tavo-qr-hbr70012" at the first facility
 * - "tavo-qr-e4k90001" and so on, one on each piece of equipment there
 * - "tavo-qr-lth10001" and so on, one on each piece of equipment in Leith
 * - "tavo-qr-free0001" to "tavo-qr-free0005", which aren't attached yet
 */
export function createBarcodes(equipment: Equipment[]): Barcode[] {
  const [{ facility }] = equipment as [Equipment];
  let key = 0;
  const create = (code: string, attachedTo: Barcode['attachedTo']): Barcode => {
    key += 1;
    return {
      id: globalId('Barcode', key),
      code: `tavo-qr-${code}`,
      attachedTo,
      createdAt: daysAgo(key * 6),
    };
  };
  const getCodes = (prefix: string, count: number) =>
    Array.from({ length: count }, (_, index) => prefix + String(index + 1).padStart(8 - prefix.length, '0'));

  const machines = equipment.filter((item) => item.facility === facility);
  const machinesInLeith = equipment.filter((item) => item.facility.code === 'LTH');
  return [
    ...getCodes('hbr7', 12).map((code) => create(code, facility)),
    ...getCodes('e4k9', machines.length).map((code, index) => create(code, machines[index]!)),
    ...getCodes('lth1', machinesInLeith.length).map((code, index) => create(code, machinesInLeith[index]!)),
    ...getCodes('free', 5).map((code) => create(code, null)),
  ];
}
