import { Config, rowsOf } from '#m/cfg/Config';
import { OpenLmtM } from '#m/mgr/OpenLmtM';
import { RoleM } from '#m/mgr/RoleM';
import { String2Item } from '#m/uts/itemTexts';
import { single } from '#m/uts/single';
import { AttrModel } from '#s/com/attr/AttrModel';
import { held } from '#s/m/bag/BagM';
import { canPay } from '#s/m/bag/costs';
import { FuncType } from '#s/m/grade/FuncType';
import type { PlayerAlien } from '#types/proto';
import { HSM } from './huanshou/HSM';
import { PlateWork } from './ids';
import { alienAttrs, starAttrs, strengthAttrs, suitAttrs, suitInfo } from './rahiAttrs';
import * as rules from './rules';

const SCORE = { ready: 100_000, fighting: 10_000, active: 1000 };

/** The player's alien beasts and their name plates. What holds for any player is in `rules.ts` and `rahiAttrs.ts`. */
export class RahiM {
  static get I(): RahiM {
    return single(RahiM);
  }

  /** Whom the last reply sent into battle. */
  fightMpId = 0;

  private records: readonly PlayerAlien[] = [];

  setData(list: readonly PlayerAlien[]): void {
    this.records = list;
  }

  getData(id: number): PlayerAlien | undefined {
    return this.records.find(({ Id }) => Id === id);
  }

  /** The same records, by the id of the name plate. */
  gPlate(plateId: number): PlayerAlien | undefined {
    return this.records.find(({ MPId }) => MPId === plateId);
  }

  sfightMpId(id: number): void {
    this.fightMpId = id;
  }

  gFightList(): number[] {
    return this.records.filter(({ Active }) => Active).map(({ Id }) => Id);
  }

  gSortList() {
    const score = ({ Id, Quality }: { Id: number; Quality: number }) =>
      Number(this.rActive(Id)) * SCORE.ready +
      Number(Id === RoleM.I.d.Show_Alien_Id) * SCORE.fighting +
      (this.getData(Id)?.Active ? SCORE.active + Quality : -Quality);
    return rowsOf(Config.I.Cfg_Alien).sort((a, b) => score(b) - score(a));
  }

  /** Only the alien beast in battle carries an illusion beast. */
  attachedTo(id: number) {
    return id === RoleM.I.d.Show_Alien_Id ? HSM.I.attached : undefined;
  }

  rahiAttr(id: number) {
    return alienAttrs(id, this.getData(id), this.attachedTo(id));
  }

  /** Whether the bag has any experience item or, without `anyItem`, enough for a level. */
  rLvUp(id: number, anyItem = false): boolean {
    const record = this.getData(id);
    const next = record?.Active && Config.I.Cfg_AlienLevel[(record.Lev || 1) + 1];
    if (!record || !next) return false;
    const experience = Config.I.Cfg_AlienLevelItem.reduce((sum, { Id, Exp }) => sum + held(Id) * Exp, 0);
    return experience > 0 && (anyItem || experience >= next.ExpMax - record.LevExp);
  }

  rActive(id: number): boolean {
    return !this.getData(id)?.Active && !this.openDayLimit(plateOf(id)) && this.isOwnMP(id);
  }

  /** Every part is worn or in the bag. */
  isOwnMP(id: number): boolean {
    return this.gPosCount(plateOf(id)) > 0 && !this.gMPItemNeed1(id);
  }

  gMPItemNeed1(id: number): number | undefined {
    return this.unworn(plateOf(id)).find(({ ItemId }) => !held(ItemId))?.ItemId;
  }

  /** Whether the plate that this item is a part of has been put together. */
  hadActMPByItemId(itemId: number): boolean {
    const plate = rowsOf(Config.I.Cfg_MP).find(({ Id }) =>
      rules.partsOf(Config.I, Id).some(({ ItemId }) => ItemId === itemId),
    );
    return plate !== undefined && this.unworn(plate.Id).length === 0;
  }

  gMaxStar(plateId: number): number {
    return rules.topStar(Config.I, plateId);
  }

  gNextStarLev(plateId: number, star: number, most?: number) {
    return rules.skillLevelAt(Config.I, plateId, star, most);
  }

  openDayLimit(plateId: number): boolean {
    return OpenLmtM.getSerOpenDay(FuncType.YIShow) < (Config.I.Cfg_MP[plateId]?.OpenDay ?? 0);
  }

  isOwnMPPart(plateId: number, position: number): boolean {
    return Boolean(
      this.gMPPartInfo(plateId, position)?.Wear || held(Config.I.Cfg_MP_Part[plateId]?.[position]?.ItemId ?? 0),
    );
  }

  gMPCount(plateId: number): number {
    return rules.wornOf(this.gPlate(plateId)).length;
  }

  gPosCount(plateId: number): number {
    return rules.partsOf(Config.I, plateId).length;
  }

  gMPItemNeed(plateId: number): number | undefined {
    return this.rSuit(plateId) ? undefined : this.unworn(plateId)[0]?.ItemId;
  }

  mpSuitAttr(plateId: number) {
    return suitAttrs(this.gPlate(plateId));
  }

  getMPSuitInfo(plateId: number, on?: string, off?: string) {
    return suitInfo(plateId, this.gPlate(plateId), on, off);
  }

  /** A part in the bag counts as well: activating the beast puts it on. */
  gSuitActInfo(plateId: number, on = '#12a710', off = '#8D4A2C'): string {
    const all = this.gPosCount(plateId);
    const count = all - this.unworn(plateId).filter(({ ItemId }) => !held(ItemId)).length;
    const name = rowsOf(Config.I.Cfg_Alien).find(({ MPId }) => MPId === plateId)?.Name ?? '';
    return `<color=${count >= all ? on : off}>集齐${all}件可激活异兽【${name}】(${count}/${all})</c>`;
  }

  sthAttr(plateId: number) {
    return strengthAttrs(this.gPlate(plateId));
  }

  starAttr(plateId: number) {
    return starAttrs(this.gPlate(plateId));
  }

  gPartName(plateId: number, position: number): string {
    return Config.I.Cfg_MP_Part[plateId]?.[position]?.Name ?? '';
  }

  gMPPartInfo(plateId: number, position: number) {
    return rules.partOf(this.gPlate(plateId), position);
  }

  gPartSthAttr(position: number, level: number) {
    return AttrModel.GetAttribute(this.gSthCfg(position, level)?.AttrId ?? 0);
  }

  gSthCfg(position: number, level: number) {
    return rules.strengthRow(Config.I, position, level);
  }

  gMinSthPart(plateId: number): number {
    return rules.weakestOf(this.gPlate(plateId))?.Pos ?? 1;
  }

  gSthNeed(plateId: number, position: number): { i: number; n: number } | undefined {
    const next = this.gSthCfg(position, (this.gMPPartInfo(plateId, position)?.SL ?? 0) + 1);
    const { id, num } = String2Item(next?.CostItem);
    return next && { i: id, n: num };
  }

  gStarCfg(plateId: number, position: number, star: number) {
    return rules.starRow(Config.I, plateId, position, star);
  }

  gUnlockDesc(plateId: number, position: number, star: number): string[] {
    const rises = rules.risesAbove(Config.I, plateId, position, star);
    return rises.map(({ Star, SkillLev }) => `全部${Star}星：异兽技能升至${SkillLev}级`);
  }

  rSuit(plateId: number): boolean {
    return this.unworn(plateId).some(({ ItemId }) => held(ItemId));
  }

  rSth(plateId: number): boolean {
    const need = this.gMPCount(plateId) > 0 && this.gSthNeed(plateId, this.gMinSthPart(plateId));
    return Boolean(need && canPay({ id: need.i, num: need.n }));
  }

  rMaster(plateId: number): boolean {
    return rules.masterProgress(Config.I, plateId, this.gPlate(plateId)).isDue;
  }

  rStar(plateId: number): boolean {
    return rules.wornOf(this.gPlate(plateId)).some(({ Pos }) => this.rStarPart(plateId, Pos));
  }

  rStarPart(plateId: number, position: number): boolean {
    const part = this.gMPPartInfo(plateId, position);
    const next = part?.Wear && this.gStarCfg(plateId, position, (part.Star || 1) + 1);
    return Boolean(next && canPay(next.CostItem));
  }

  /** The badge of a plate, for one of the three kinds of work. */
  hasWork(plateId: number, work: PlateWork): boolean {
    if (this.openDayLimit(plateId)) return false;
    if (work === PlateWork.strengthen) return this.rSth(plateId) || this.rMaster(plateId);
    return work === PlateWork.suit ? this.rSuit(plateId) : this.rStar(plateId);
  }

  private unworn(plateId: number) {
    return rules.unwornOf(Config.I, plateId, this.gPlate(plateId));
  }
}

const plateOf = (alienId: number) => Config.I.Cfg_Alien[alienId]?.MPId ?? 0;
