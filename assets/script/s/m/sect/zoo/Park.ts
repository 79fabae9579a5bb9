import { Config, type Row, rowsOf } from '#m/cfg/Config';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { getNamecolor } from '#m/uts/colors';
import { gtSkId } from '#m/uts/pictures';
import { tinted } from '#m/uts/tints';
import { BagM } from '#s/m/bag/BagM';
import type * as Msg from '#types/proto';
import type { SectM } from '../SectM';
import { ParkEvent, ParkKind } from './ids';

export type SearchResult = Pick<Partial<Msg.S2CAniParkSearch>, 'Pet' | 'Buff'>;

const EVENT_QUALITY = { lucky: 4, other: 6 };

const white = (text: string) => tinted(text, '#ffffff');

function grouped<Entry, Value>(entries: Entry[], keyOf: (entry: Entry) => number, take: (entry: Entry) => Value) {
  const groups: Record<number, Value[]> = {};
  for (const entry of entries) groups[keyOf(entry)] = [...(groups[keyOf(entry)] ?? []), take(entry)];
  return groups;
}

export function withBuff(buffs: readonly Msg.ParkBuff[], buff: Msg.ParkBuff): Msg.ParkBuff[] {
  const isSame = ({ BuffId }: Msg.ParkBuff) => BuffId === buff.BuffId;
  if (buff.Flag === 1) return buffs.filter((held) => !isSame(held));
  return buffs.some(isSame) ? buffs.map((held) => (isSame(held) ? buff : held)) : [...buffs, buff];
}

/** The sect's own beast park, and which park is shown. */
export class Park {
  parkType = ParkKind.own;
  parkGId = 0;
  /** Until then the park's divine beast is out of its seal. */
  GodAniTimestamp = 0;
  /** When the park's divine beast breaks out of its seal next. */
  CollapseTimestamp = 0;
  FightBossInfo: Pick<Msg.S2CUpMonsterInfo, 'Id' | 'Hp' | 'MHp' | 'Hp1' | 'MHp1'> | null = null;
  FightBossClearCD = 0;
  SearchRecords: Msg.ParkSearchRecord[] = [];
  BstPetRec: Msg.ParkCatchRecord[] = [];
  Pets: Msg.ParkPet[] = [];
  Buffs: Msg.ParkBuff[] = [];
  /** Automatic fighting, and searching. */
  aFgtF = false;
  aSchF = false;
  /** The pending catch notice. */
  AniPrkCthT: (Pick<Msg.S2CAniParkCatch, 'World' | 'Nick'> & { Pet2: Msg.Pet2 }) | null = null;

  constructor(private readonly sect: SectM) {}

  get isOwn(): boolean {
    return this.parkType === ParkKind.own;
  }

  /** Unit ids by rarity. */
  getPreviewPet() {
    const pets: readonly Row<'Cfg_Sect_C_Seize_Data'>[] = this.isOwn
      ? this.getGroupPet(this.parkGId)
      : this.sect.pasture.getCrossPet();
    const shown = pets.filter(({ IsPreview, Rarity }) => IsPreview === 1 && Rarity);
    shown.sort((a, b) => a.Quality - b.Quality || a.Id - b.Id);
    return grouped(
      shown,
      ({ Rarity }) => Rarity,
      ({ Id }) => Id,
    );
  }

  /** Item rows by quality. */
  getReviewItrem() {
    const { Cfg_Sect_ShowDrop_Data, Cfg_Sect_C_ShowDrop_Data } = Config.I;
    const rows = this.isOwn
      ? Cfg_Sect_ShowDrop_Data.filter(({ GroupId }) => GroupId === this.parkGId)
      : Cfg_Sect_C_ShowDrop_Data;
    const items = rows.toSorted((a, b) => a.Order - b.Order).flatMap(({ ItemId }) => Config.I.GetCfgItem(ItemId) ?? []);
    return grouped(
      items,
      ({ Quality }) => Quality,
      (item) => item,
    );
  }

  getGroupPet(groupId: number) {
    return rowsOf(Config.I.Cfg_Sect_Pets_Data).filter(({ GroupId }) => GroupId === groupId);
  }

  getPetById(unitId: number) {
    return Config.I.Cfg_Sect_Pets_Data[unitId];
  }

  getParkBuffInfo(buffId: number) {
    return Config.I.Cfg_Sect_Buff_Data[buffId];
  }

  getPetByPosAndId(unitId: number, x: number, y: number) {
    return this.Pets.find(({ Id, PointX, PointY }) => Id === unitId && PointX === x && PointY === y);
  }

  getSeachRInit(record: Msg.ParkSearchRecord | null | undefined): string {
    const item = record && Config.I.GetCfgItem(record.ItemId);
    if (!item) return '';
    const { PetId, Event } = record;
    const unit = Config.I.Cfg_Sect_Pets_Data[PetId ?? 0];
    if (PetId && !unit) return '';
    const used = tinted('我', '#6ce1fc') + white('使用') + tinted(item.Name, getNamecolor(item.Quality));
    if (Event) {
      const color = getNamecolor(Event === ParkEvent.blessing ? EVENT_QUALITY.lucky : EVENT_QUALITY.other);
      return used + white(',触发了') + tinted(Config.I.Cfg_Sect_Event_Data[Event]?.Name ?? '', color) + white('事件');
    }
    const pet = unit && Config.I.Cfg_Pet2_D[unit.PetId];
    return pet ? used + white(',发现了') + tinted(pet.Name, getNamecolor(pet.Rarity)) : used;
  }

  getSeachInfo(itemId: number) {
    const row = Config.I.Cfg_Sect_Item_Data.find(({ ItemId }) => ItemId === itemId);
    const PicID = row ? gtSkId(Config.I.GetCfgItem(itemId)?.PicID ?? 0) : 0;
    return { haveNum: BagM.I.getNumByIId(itemId), needNum: row?.UseNum ?? 0, integral: row?.Integral ?? 0, PicID };
  }

  setSeachPet(result: SearchResult): void {
    if (result.Pet?.PetId) this.Pets.push(result.Pet);
    if (result.Buff?.BuffId) this.Buffs = withBuff(this.Buffs, result.Buff);
    E.I.onE(EId.On_Spark_PetOrBuff, result);
  }

  takeCatchNotice() {
    const notice = this.AniPrkCthT;
    this.AniPrkCthT = null;
    return notice;
  }
}
