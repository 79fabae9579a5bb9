/*
 * Holds the parts of a role that arrive as whole records and answers lookups in them. At login
 * `setUserData` hands each part of the message to its own setter, and the setters can also be
 * called singly for a later update. Several lists become tables keyed by an id, while the others
 * are kept as the very arrays passed in, so whoever changes such an array changes the role.
 * `RoleM` extends this class, so the own role and the models of other players each carry a set.
 */
import { type Keyed, keyRows } from '#m/cfg/table';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import type * as msg from '#types/proto';

/** Slots that name no place stand in order. */
export function withSlots(record?: msg.SwordSoulInfo | null): msg.SwordSoulInfo | null {
  record?.SwordSoulCells.forEach((cell, index) => {
    // Fills the message's own cells, and only where the id is missing or 0: ids 0, 0, 7 become 1,
    // 2, 7.
    cell.CellId ||= index + 1;
  });
  return record ?? null;
}

/** What a role has collected, as the server sends it at login: skins, skills, equipment improvements, totems. */
export class RoleCollections {
  /** By skin id. */
  UserSkinMap: Keyed<msg.UserSkin> = {};
  /** By function type, then skin id. */
  skinExtData: Keyed<Keyed<msg.SkinsExtData>> = {};
  /** A war god's gold change, by skin id. */
  GoldChaInfo: Keyed<msg.SkinsExtData> = {};
  SkinExtAttr: msg.SkinSuitBonus[] = [];
  UserVIPPrize: number[] = [];
  /** Level by skill id. */
  ActiveSkills: Keyed<number> = {};
  EntranceOpenGiftsReceived: number[] = [];
  /** By equipment part, as the next two. */
  EquipDuJins: Keyed<msg.EquipDuJin> = {};
  EquiShenDuan: Keyed<msg.EquipShenDuanInfo> = {};
  dicZhLvInfo: Keyed<msg.EquipZhuHunLevelInfo> = {};
  /** By suit id. */
  dicZhSuitInfo: Keyed<msg.EquipZhuHunSuitInfo> = {};
  EquipJL: msg.EquipJingLian | null = null;
  /**
   * Once set, this object stays, and later updates write their lists into it.
   */
  EquipZh: msg.EquipZhuHun | null = null;
  swordsoul: msg.SwordSoulInfo | null = null;
  worldLevel = 0;
  _unlockTotemInfo: msg.TotemInfo[] = [];
  _toteHelpPets: string[] = [];
  _pushGiftList: msg.PushGift[] = [];

  setUserData(data: msg.S2CUserData): void {
    this.setUserSkinInfo(data.Skins);
    // The records are merged in one at a time, so without this reset skins from an earlier login
    // would remain.
    this.skinExtData = {};
    for (const record of data.SkinsExt) this.UserSingleSkinExtUp(record);
    this.setUserVIPPrize(data.VIPPrize);
    this.setUserSkillInfo(data.ActiveSkills);
    this.setSkinExtAttr(data.SkinExtAttr);
    this.setEntranceOpenGiftData(data.FnPreviewPrize);
    this.setEquipDJData(data.EquipDuJins);
    this.setEquipSDData(data.EquipShenDuan);
    this.setEquipJingl(data.EquipJingLians);
    // The only setter here that raises an event; the totems, gifts, world level and sword soul are
    // stored after it.
    this.setEquipZhuhun(data.EquipZhuHuns);
    this.setTotemInfo(data.TotemInfos);
    this.setTotehelpPets(data.TotemHelpPets);
    this.setpushGiftList(data.pushGiftList);
    this.sWorldLevel(data.WorldLevel);
    this.setSwordSoul(data.SwordSouls);
  }

  setUserSkinInfo(skins: msg.UserSkin[]): void {
    this.UserSkinMap = keyRows(skins, (skin) => skin.Id);
  }

  gSkin(skinId: number): msg.UserSkin | undefined {
    return this.UserSkinMap[skinId];
  }

  UserSingleSkinExtUp(record: msg.SkinsExtData): void {
    // Builds a new inner table: the skin's former record is replaced, other skins of the same type
    // stay, and an unknown type starts empty.
    this.skinExtData[record.FuncId] = { ...this.skinExtData[record.FuncId], [record.Id]: record };
  }

  /**
   * The arguments run against the nesting: skin 12 of type 3 is `skinExtData[3][12]`. An unknown
   * type or skin gives undefined.
   */
  gUserSkinExtD(skinId: number, funcType: number): msg.SkinsExtData | undefined {
    return this.skinExtData[funcType]?.[skinId];
  }

  setUserVIPPrize(taken: number[]): void {
    this.UserVIPPrize = taken;
  }

  setUserSkillInfo(skills: msg.IntAttr[]): void {
    // The pair k 12, v 3 becomes `{ 12: 3 }`. If a skill is listed twice, the last level counts.
    this.ActiveSkills = Object.fromEntries(skills.map(({ k, v }) => [k, v]));
  }

  setSkinExtAttr(bonuses: msg.SkinSuitBonus[]): void {
    this.SkinExtAttr = bonuses;
  }

  setEntranceOpenGiftData(taken: number[]): void {
    this.EntranceOpenGiftsReceived = taken;
  }

  setEquipDJData(records: msg.EquipDuJin[]): void {
    this.EquipDuJins = keyRows(records, (record) => record.EquipPart);
  }

  setEquipSDData(records: msg.EquipShenDuanInfo[]): void {
    this.EquiShenDuan = keyRows(records, (record) => record.Part);
  }

  /**
   * A missing record clears the stored one, whereas `setEquipZhuhun` ignores a missing record.
   */
  setEquipJingl(record?: msg.EquipJingLian | null): void {
    this.EquipJL = record ?? null;
  }

  /** An empty list leaves the stored one as it is. */
  setEquipZhuhun(record?: msg.EquipZhuHun | null): void {
    if (!record) return;
    const { EquipZhuHunLevelInfos: levels, EquipZhuHunSuitInfos: suits } = record;
    // The first record itself becomes the store, so the assignments below change something only
    // from the second record on.
    this.EquipZh ??= record;
    if (levels.length) {
      for (const level of levels) level.MingHunID ||= 1;
      this.EquipZh.EquipZhuHunLevelInfos = levels;
      // The table is rebuilt, not merged: a part that is absent from a filled list drops out.
      this.dicZhLvInfo = keyRows(levels, (level) => level.EquipPart);
    }
    if (suits.length) {
      this.EquipZh.EquipZhuHunSuitInfos = suits;
      this.dicZhSuitInfo = keyRows(suits, (suit) => suit.SuitID);
    }
    // Raised for every record, even one whose two lists are both empty.
    E.I.onE(EId.On_EqpJlBack);
  }

  setTotemInfo(totems: msg.TotemInfo[]): void {
    this._unlockTotemInfo = totems;
  }

  get gTotemInfos(): msg.TotemInfo[] {
    return this._unlockTotemInfo;
  }

  setTotehelpPets(petIds: string[]): void {
    this._toteHelpPets = petIds;
  }

  /** The own pets that are lent to the family's totems. */
  get toteHelpPets(): string[] {
    return this._toteHelpPets;
  }

  setpushGiftList(gifts: msg.PushGift[]): void {
    this._pushGiftList = gifts;
  }

  sWorldLevel(level: number): void {
    this.worldLevel = level;
  }

  setSwordSoul(record?: msg.SwordSoulInfo | null): void {
    this.swordsoul = withSlots(record);
  }

  getSwordSoul(): msg.SwordSoulInfo | null {
    return this.swordsoul;
  }
}
