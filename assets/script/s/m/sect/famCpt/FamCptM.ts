import { Config, rowsOf } from '#m/cfg/Config';
import { RoleM } from '#m/mgr/RoleM';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { ModBse } from '#m/ui/ModBse';
import { String2Item } from '#m/uts/itemTexts';
import { single } from '#m/uts/single';
import type { S2CFamilyJJCGetBuyInfo, S2CFamilyJJCRank, SectFigure } from '#types/proto';
import { SectM } from '../SectM';
import { TEAM_SIZE } from './ids';

/** The screen has a place for each. */
const MATCH_PRIZES = 4;

export type RankRow = ReturnType<FamCptM['gRankData']>[number];
export type MatchPrize = ReturnType<FamCptM['getML']>[number];

/** The family arena: the own team, the opponent, the rankings and the two switches. */
export class FamCptM extends ModBse {
  static get I(): FamCptM {
    return single(FamCptM);
  }

  famState = 0;
  changState = 0;
  familyMem: SectFigure[] = [];
  otherMem: SectFigure[] = [];
  selfSymbolId = 0;
  targetSymbolId = 0;
  buyTimes = 0;
  claimed: number[] = [];
  buyInfo: S2CFamilyJJCGetBuyInfo | null = null;
  /** Kept here, because a fight closes the screen. */
  autoMatch = false;

  private isQuick = false;
  private ranking: S2CFamilyJJCRank | null = null;

  get autoQuick(): boolean {
    return this.isQuick;
  }

  set autoQuick(on: boolean) {
    this.isQuick = on;
    E.I.onE(EId.On_Skip_FamGt, on);
  }

  gisMatch(): boolean {
    return this.familyMem.filter(({ UserId }) => UserId).length === TEAM_SIZE;
  }

  /** The arena is open, the team complete, and a challenge left. */
  get canMatch(): boolean {
    return this.famState > 0 && this.gisMatch() && RoleM.I.d.FamilyJJC_TimesLeft > 0;
  }

  isCaptain(record?: SectFigure): boolean {
    return record?.UserId === RoleM.I.d.UserId;
  }

  gYaoList() {
    const members = SectM.I.family.getFamInfo()?.Members ?? [];
    return members.filter(({ Id }) => Id !== RoleM.I.d.UserId && !this.familyMem.some(({ UserId }) => UserId === Id));
  }

  gRankData() {
    if (!this.ranking) return [];
    const { Players, Families, MyRank, MyScore, FamilyRank, FamilyScore } = this.ranking;
    const own = { myRank: MyRank, myScore: MyScore, famRank: FamilyRank, famScore: FamilyScore };
    return rowsOf(Config.I.Cfg_FamilyJJC_Rank_Data).map(({ PlayerPrize, FamilyPrize }, at) => ({
      ...own,
      playRankItm: Players.at(at),
      familyRankItm: Families.at(at),
      reward: [[PlayerPrize, FamilyPrize]],
    }));
  }

  getML() {
    const rows = rowsOf(Config.I.Cfg_FamilyJJC_Round_Data).slice(0, MATCH_PRIZES);
    return rows.map(({ Id, Round, Prize }) => {
      const { id, num } = String2Item(Prize);
      return { Id, Round, prizeId: id, prizeNum: num, priState: Number(this.claimed.includes(Id)) };
    });
  }

  /** 1 is the own team, anything else the opponent. */
  gHead(side: number): [RoleM][] {
    const team = side === 1 ? this.familyMem : this.otherMem;
    return team.filter(({ UserId }) => UserId).map((record) => [this.roleOf(record)]);
  }

  roleOf(record: SectFigure): RoleM {
    const role = RoleM.I.GetUser(record);
    // The own role has grown since the server told of the team.
    if (role.userID === RoleM.I.userID) role.d.FightValue = RoleM.I.d.FightValue;
    return role;
  }

  cancelAutoFt(): void {
    this.autoMatch = false;
  }

  sSCRnk(ranking: S2CFamilyJJCRank): void {
    this.ranking = ranking;
  }

  sSCBuyIfo(info: S2CFamilyJJCGetBuyInfo): void {
    this.buyInfo = info;
  }
}
