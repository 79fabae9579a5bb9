import { Config, type Row, rowsOf } from '#m/cfg/Config';
import { type ItemCount, String2Item } from '#m/uts/itemTexts';
import { decimals } from '#m/uts/numbers';
import { single } from '#m/uts/single';
import { Attribute, AttrModel } from '#s/com/attr/AttrModel';
import { BagM } from '#s/m/bag/BagM';
import { canPay } from '#s/m/bag/costs';
import { GradeM } from '#s/m/grade/GradeM';
import { PARTNER_TYPES } from '#s/m/grade/partners';
import { Msg, type S2CGetQiMenDunJiaData, type ZhenFa } from '#types/proto';
import { CompanionKind, PositionState } from './ids';
import { allShares, baseShares, type Share } from './shares';

/** In place of a formation's index. */
export const CURRENT = -1;

/** The companion whom a position asks for. An item obtains him, or else a function leads to him. */
export interface Companion {
  Name: string;
  PetId: number;
  funcType: number;
  needItemID: number;
  funcID: number;
}

export type FormationStep = 'activate' | 'level' | 'star';

const sumOf = (shares: Share[]) =>
  Attribute.Sum(shares.map(([setId, times]) => (times ? AttrModel.GetAttribute(setId).mul(times) : null)));

/** The formations (奇门遁甲): the server's last data, the player's choice, and the lookups. Formations go by index. */
export class QMDJM {
  static get I(): QMDJM {
    return single(QMDJM);
  }

  /** -1 from the window's start until its first data. */
  currZFID = -1;
  /** 0 is the centre. */
  currZFPos = 0;
  qmdjData: S2CGetQiMenDunJiaData | null = null;

  get formations(): Row<'Cfg_QMDJ_ZhenFa_Data'>[] {
    return rowsOf(Config.I.Cfg_QMDJ_ZhenFa_Data);
  }

  /** From a formation's number, which counts from 1. */
  getPosToID(number: number): number {
    return this.formations[number - 1]?.Id ?? 0;
  }

  getIDToPos(id: number): number {
    return this.formations.findIndex(({ Id }) => Id === id) + 1;
  }

  getQMDJDBCurr(index = CURRENT): Row<'Cfg_QMDJ_ZhenFa_Data'> {
    return this.formations[index === CURRENT ? Math.max(0, this.currZFID) : index];
  }

  getQMDJDataCurr(index = CURRENT): ZhenFa {
    const Id = this.getQMDJDBCurr(index)?.Id;
    return this.qmdjData?.PlayerZhenFa.find((formation) => formation.Id === Id) ?? new Msg.ZhenFa({ Id });
  }

  getQMDJDBCurrLevel(index: number, level: number) {
    return Config.I.Cfg_QMDJ_ZhenFaLevel_Data[`${this.getQMDJDBCurr(index)?.Id}_${level}`];
  }

  getQMDJDBPossCurr(index = CURRENT, position = this.currZFPos) {
    return Config.I.Cfg_QMDJ_ZhenWei_Data[`${this.getQMDJDBCurr(index)?.Id}_${position}`];
  }

  getQMDJDataPossCurr(index = CURRENT, position = this.currZFPos): { Active: PositionState } {
    return this.getQMDJDataCurr(index).ZhenWei[position] ?? { Active: PositionState.locked };
  }

  getHasFightPosObj(PType: number, PId: number): Companion {
    const funcType = PARTNER_TYPES[PType - 1] ?? 0;
    const item = Number(GradeM.I.getPartnerUnlockItemId(funcType, PId));
    // Item 1 is the answer for a partner whom no item obtains.
    const needItemID = item > 1 ? item : 0;
    return {
      Name: GradeM.I.getPartnerName(funcType, PId),
      PetId: PType === CompanionKind.pet ? PId : 0,
      funcType,
      needItemID,
      funcID: needItemID ? 0 : funcType,
    };
  }

  /** What the level's bonus is taken from. */
  getAllAttr(): Attribute {
    return sumOf(baseShares(Config.I, this.getQMDJDataCurr()));
  }

  /** For a formation that is not activated, what its activation gives. */
  getFightValueAttr(): Attribute {
    return sumOf(allShares(Config.I, this.getQMDJDataCurr()));
  }

  getAllFightValue(): number {
    return Math.floor(this.getFightValueAttr().fightValue);
  }

  /** "{2}" stands for 2, and 2 more with every star. */
  replaceStar(text: string): string {
    const times = 1 + this.getQMDJDataCurr().Star;
    return text.replace(/\{([\d.]+)\}/g, (_, value) => String(decimals(Number(value) * times, 2)));
  }

  /** Undefined while the step cannot be taken: at the top, or before the activation. */
  costOf(step: FormationStep, index = CURRENT): ItemCount | undefined {
    const { Active, Lev, Star } = this.getQMDJDataCurr(index);
    const own = String2Item(this.getQMDJDBCurr(index)?.NeedItem);
    if (!Active) return step === 'activate' ? own : undefined;
    const level = this.getQMDJDBCurrLevel(index, Lev);
    const star = Config.I.Cfg_QMDJ_ZhenFaStarUp_Data[Star + 1];
    if (step === 'level' && level && this.getQMDJDBCurrLevel(index, Lev + 1))
      return { id: level.LevItemId, num: level.LevItemNum };
    return step === 'star' && star ? { id: own.id, num: star.StarUpItemNum } : undefined;
  }

  canPay(step: FormationStep, index = CURRENT): boolean {
    return canPay(this.costOf(step, index));
  }

  pillCap(index = CURRENT): number {
    const { Active, Lev } = this.getQMDJDataCurr(index);
    return (Active && this.getQMDJDBCurrLevel(index, Lev)?.EatDrugMax) || 0;
  }

  canEat(index = CURRENT): boolean {
    const held = BagM.I.getNumByIId(this.getQMDJDBCurr(index).DrugItemId);
    return held > 0 && this.getQMDJDataCurr(index).DrugLevel < this.pillCap(index);
  }

  /** The rule of a formation's badge. */
  hasWork(index: number): boolean {
    const { Active, ZhenWei } = this.getQMDJDataCurr(index);
    const canOpen = Active > 0 && ZhenWei.some((position) => position.Active === PositionState.canOpen);
    const steps: FormationStep[] = ['activate', 'level', 'star'];
    return canOpen || this.canEat(index) || steps.some((step) => this.canPay(step, index));
  }
}
