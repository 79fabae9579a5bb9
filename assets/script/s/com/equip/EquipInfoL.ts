import type { Keyed } from '#m/cfg/Config';
import { type EquipData, type EquipInfo, Msg, type Sent } from '#types/proto';

/** The equipment of one owner: the server's record, with its parts by position. */
export type EquipInfoL = EquipInfo & { equipMap: Keyed<EquipData> };

export function toEquipInfoL(record: Sent<EquipInfo>): EquipInfoL {
  const parts = (record.EquipData ?? []).map((part) => new Msg.EquipData(part));
  const equipMap = Object.fromEntries(parts.map((part) => [part.Pos, part]));
  return Object.assign(new Msg.EquipInfo(record), { EquipData: parts, equipMap });
}
