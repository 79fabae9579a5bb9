import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { ModBse } from '#m/ui/ModBse';
import { Views } from '#m/ui/Views';
import { single } from '#m/uts/single';
import type {
  J2CSZLMChallenge,
  J2CSZLMDungeonInfo,
  J2CSZLMEliteMonsterInfo,
  J2CSZLMEnd,
  J2CSZLMInfo,
  J2CSZLMProgressInfo,
  J2CSZLMResetMonster,
  J2CSZLMStart,
  LMEliteMonster,
  LMNormalMonster,
  SZPrize,
} from '#types/proto';
import { VEIN_BUFF } from '../ids';
import { ShenYM } from '../ShenYM';
import { SyMapM } from '../SyMapM';
import { showJavaRewardToast } from '../showJavaRewardToast';

export type VeinMonster = LMNormalMonster | LMEliteMonster;
export const isElite = (monster: VeinMonster): monster is LMEliteMonster => 'Hp' in monster;

/** Which partner stood in an assisted fight. */
export interface RecordedPartner {
  type: number;
  Id: string;
}

const MOST_PARTNERS = 3;
/** Seconds between two calls to the camp. */
const CALL_PAUSE = 60;

const living = (monsters: readonly VeinMonster[]) => monsters.filter(({ Kill }) => Kill !== 1);

/** The dragon veins: when and where they open, the monsters of the own camp's, and what the player has done there. */
export class DragM extends ModBse {
  static get I(): DragM {
    return single(DragM);
  }

  /** A challenge is under way. */
  lockBtnFight = false;

  private startTime = 0;
  private endTime = 0;
  /** When the own camp's vein ends; 0 while it is not open. */
  private lmEndTime = 0;
  /** The progress as it is shown, as the server told it, and when it did. */
  private progress = 0;
  private s_progress = 0;
  private lastAddTime = 0;
  private readonly lm_blockid_by_camp = new Map<number, number>();

  private normalMonster: LMNormalMonster[] = [];
  private elitelMonster: LMEliteMonster[] = [];
  private counts = { NormalKillNum: 0, ElitePartakeNum: 0, EliteKillNum: 0 };
  private guwuCount = 0;
  private usedPartnerIds: readonly string[] = [];
  private readonly RecordPartners = new Map<number, readonly RecordedPartner[]>();
  private is_check_challenge_drgwsh = false;
  private hanhua_cd = 0;

  /** What the latest fight against an elite has brought. */
  private FightEliteReward: readonly SZPrize[] = [];

  /** How many partners are chosen in the panel, and how many may be. The limit holds only while it is open. */
  private partnerCount = 0;
  private partnerMaxCount = MOST_PARTNERS;

  override init(): void {
    this.addE(EId.On_SYMap_Exit, this.clearData);
    this.addE(EId.On_FIGHT_REAL_END, this.showFightEliteReward);
  }

  clearData(): void {
    this.lockBtnFight = this.is_check_challenge_drgwsh = false;
    this.startTime = this.endTime = this.lmEndTime = this.hanhua_cd = this.guwuCount = 0;
    this.progress = this.s_progress = this.lastAddTime = 0;
    this.lm_blockid_by_camp.clear();
    this.RecordPartners.clear();
    this.normalMonster = [];
    this.elitelMonster = [];
    this.counts = { NormalKillNum: 0, ElitePartakeNum: 0, EliteKillNum: 0 };
    this.usedPartnerIds = [];
    this.clearPartnerCount();
    E.I.onE(EId.On_SYLM_UpdateStatus);
  }

  // When and where

  isOpen = () => this.lmEndTime > 0;
  getStartTime = () => this.startTime;
  getEndTime = () => this.endTime;
  getLmEndTime = () => this.lmEndTime;
  getLmEndLeftTime = () => this.lmEndTime - ShenYM.I.getSYServerTime();

  setLmEndTime(seconds: number): void {
    this.lmEndTime = seconds;
    E.I.onE(EId.On_SYLM_UpdateStatus);
  }

  /** The middle cell of a camp's vein; 0 while that is closed. */
  getLmBloackIdByCamp = (camp: number) => this.lm_blockid_by_camp.get(camp) ?? 0;

  saveLMInfo({ StartTime, EndTime, LmEndTime, Progrss, AddTime, Veins }: J2CSZLMInfo): void {
    for (const [camp, block] of this.lm_blockid_by_camp) {
      if (!Veins.some(({ Camp, Block }) => Camp === camp && Block === block)) this.forgetVein(camp);
    }
    this.startTime = StartTime;
    this.endTime = EndTime;
    this.updateProgressInfo({ Progrss, AddTime });
    const opened = Veins.filter(({ Camp, Block }) => this.getLmBloackIdByCamp(Camp) !== Block);
    for (const { Camp, Block } of Veins) this.lm_blockid_by_camp.set(Camp, Block);
    this.setLmEndTime(LmEndTime);
    for (const { Camp } of opened) E.I.onE(EId.On_SYMap_AddBuild, 0, Camp);
  }

  setLMStart({ Vein, MyCamp, LmEndTime }: J2CSZLMStart): void {
    if (!Vein) return;
    this.lm_blockid_by_camp.set(Vein.Camp, Vein.Block);
    if (Vein.Camp === MyCamp) this.setLmEndTime(LmEndTime);
    E.I.onE(EId.On_SYMap_AddBuild, 0, Vein.Camp);
  }

  setLMEnd({ Camp, MyCamp }: J2CSZLMEnd): void {
    const isOwn = Camp === MyCamp;
    if (isOwn) {
      const { buffs } = ShenYM.I;
      this.updateProgressInfo({ Progrss: 0, AddTime: ShenYM.I.getSYServerTime() });
      this.setLmEndTime(0);
      this.guwuCount = 0;
      buffs.removeNewBuffByType(VEIN_BUFF);
      buffs.removeBuffByType(VEIN_BUFF);
      this.RecordPartners.clear();
    }
    this.forgetVein(Camp);
    if (!isOwn) return;
    E.I.onE(EId.On_SYLM_End);
    SyMapM.I.clearFightEndCallbak();
  }

  private forgetVein(camp: number): void {
    E.I.onE(EId.On_SYMap_DelBuild, 0, camp);
    this.lm_blockid_by_camp.delete(camp);
  }

  // The anger, which opens the vein

  getProgress = () => this.progress;
  getServerProgress = () => this.s_progress;
  getLastAddTime = () => this.lastAddTime;

  updateProgressInfo({ Progrss, AddTime }: Pick<J2CSZLMProgressInfo, 'Progrss' | 'AddTime'>): void {
    this.s_progress = Progrss;
    this.lastAddTime = AddTime;
    this.updateProgress(Progrss);
  }

  updateProgress(value: number): void {
    this.progress = value;
    E.I.onE(EId.On_SYLM_UpdateProgress);
  }

  // The monsters

  updateLmData(info: J2CSZLMDungeonInfo): void {
    const { NormalKillNum, ElitePartakeNum, EliteKillNum } = info;
    this.counts = { NormalKillNum, ElitePartakeNum, EliteKillNum };
    this.usedPartnerIds = info.UsedPartnerIds;
    this.guwuCount = info.GuwuNum;
    this.normalMonster = info.NormalMonster;
    this.elitelMonster = info.EliteMonster;
    E.I.onE(EId.On_SYLM_Update);
  }

  /** In the order of the path: the elites guard its end. */
  get monsters(): readonly VeinMonster[] {
    return [...this.normalMonster, ...this.elitelMonster];
  }

  getNormallLeftNum = () => living(this.normalMonster).length;
  getEliteLeftNum = () => living(this.elitelMonster).length;
  getNormallKillNum = () => this.counts.NormalKillNum;
  getElitePartakeNum = () => this.counts.ElitePartakeNum;
  getEliteKillNum = () => this.counts.EliteKillNum;

  getMonsterById = (id: number) => this.elitelMonster.find(({ Id }) => Id === id);
  getNormalById = (id: number) => this.normalMonster.find(({ Id }) => Id === id);

  /** The living elite with the least health. */
  getMinHpMonsterId(): number | undefined {
    const elites = this.elitelMonster.filter(({ Kill }) => Kill !== 1);
    return elites.toSorted((a, b) => this.healthOf(a) - this.healthOf(b))[0]?.Id;
  }

  /** Whoever lives without any has all. */
  healthOf = ({ Hp, MaxHp, Kill }: LMEliteMonster): number => Hp || (Kill === 1 ? 0 : MaxHp);

  /** Per cent. Whoever lives has some. */
  getMonsterHpPer = (hp: number, most: number) =>
    most > 0 ? Math.min(100, Math.max(0, Math.ceil((100 * hp) / most))) : 0;

  killMonsterData(reply: J2CSZLMChallenge): void {
    const { Id, Hp, Kill, ChallengeNum, NormalKillNum, ElitePartakeNum, EliteKillNum } = reply;
    this.counts = { NormalKillNum, ElitePartakeNum, EliteKillNum };
    const elite = this.getMonsterById(Id);
    if (elite) {
      elite.Hp = Hp;
      elite.Kill = Kill;
      elite.ChallengeNum = ChallengeNum;
    }
    E.I.onE(EId.On_SYLM_KillMonsterUpdate, reply);
  }

  updateEliteMonster({ Monster }: J2CSZLMEliteMonsterInfo): void {
    if (!Monster) return;
    this.elitelMonster = this.elitelMonster.map((each) => (each.Id === Monster.Id ? Monster : each));
    E.I.onE(EId.On_SYLM_UpdateMonster, Monster.Id);
  }

  resetMonster({ Monster }: J2CSZLMResetMonster): void {
    if (!Monster) return;
    this.normalMonster = this.normalMonster.map((each) => (each.Id === Monster.Id ? Monster : each));
    E.I.onE(EId.On_SYLM_ResetMonster);
  }

  // The player's part

  getGuwuCount = () => this.guwuCount;

  updateGuWuCount(count: number): void {
    this.guwuCount = count;
  }

  getHanHuaCD = () => this.hanhua_cd;

  /** The camp was called. Answers when it can be called again. */
  startHanHuaCD(): number {
    this.hanhua_cd = ShenYM.I.getSYServerTime() + CALL_PAUSE;
    return this.hanhua_cd;
  }

  /** The player wants no more warnings about conditions that are not met. */
  getChallengeIsCheck = () => this.is_check_challenge_drgwsh;

  setChallengeIsCheck(isUnwanted: boolean): void {
    this.is_check_challenge_drgwsh = isUnwanted;
  }

  /** A partner assists in one won fight a day. */
  isUsedPartner = (id: string) => this.usedPartnerIds.includes(id);

  getRecordPartners = (monsterId: number) => this.RecordPartners.get(monsterId) ?? [];

  setRecordPartners(monsterId: number, partners: readonly RecordedPartner[]): void {
    this.RecordPartners.set(monsterId, partners);
  }

  updatePartnerMaxCount(count: number): void {
    this.partnerMaxCount = count;
  }

  setPartnerCount(count: number): void {
    this.partnerCount = count;
  }

  isPartnerCountFull = () => this.partnerCount >= this.partnerMaxCount;

  clearPartnerCount(): void {
    this.partnerCount = 0;
    this.partnerMaxCount = MOST_PARTNERS;
  }

  setFightEliteReward(prizes: readonly SZPrize[]): void {
    this.FightEliteReward = prizes;
  }

  /** The panel of a lost fight lists no prizes, so they are told after it. */
  private showFightEliteReward(win: number): void {
    if (!win) showJavaRewardToast(this.FightEliteReward, true);
    this.FightEliteReward = [];
  }

  // Windows

  /** Moves the domain's map to the own vein. False while it is closed. */
  moveToDragonVein(): boolean {
    const block = this.isOpen() ? this.getLmBloackIdByCamp(ShenYM.I.getCampId()) : 0;
    if (block) E.I.onE(EId.On_SYMap_MoveToGridPos, block);
    return block > 0;
  }

  showDragVn(tab = 0, monsterId = 0): void {
    Views.DragVM.Show(tab, monsterId);
  }

  showMonsterView(monster: VeinMonster): void {
    if (!this.isOpen()) return;
    if (isElite(monster)) Views.DrgMn2.Show(monster);
    else Views.DrgMn1.Show(monster);
  }
}
