import { daysAgo } from '../clock';
import { globalId } from '../globalId';
import type { Equipment } from './equipment';
import type { Facility } from './organizations';

/** A QR code that the service has printed. */
export type Barcode = {
  id: string;
  code: string;
  attachedTo: Facility | Equipment | null;
  /** When it was attached. */
  createdAt: string;
};

/**
 * Twelve codes at the first facility, one on each of its machines ("tavo-qr-e4k90001" and so on) and of those
 * in Leith ("tavo-qr-lth10001"); the last ones, from "tavo-qr-free0001" on, are free.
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
