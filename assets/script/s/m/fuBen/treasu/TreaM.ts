import { escapeRichText } from '#engine';
import { Config } from '#m/cfg/Config';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { ModBse } from '#m/ui/ModBse';
import { dateFormat } from '#m/uts/calendar';
import { getDarkNamecolor } from '#m/uts/colors';
import { single } from '#m/uts/single';
import { stringOutput } from '#m/uts/texts';
import { BagM } from '#s/m/bag/BagM';
import { canPay } from '#s/m/bag/costs';
import type * as msg from '#types/proto';
import { DIG_SCENES, DungeonFn } from '../ids';

type Prize = { IId: number; N: number };

const TIPS = { nothing: 10311, monster: 10312 };

const qualityOf = (itemId = 0) => Config.I.Cfg_Item_Data[itemId]?.Quality ?? 0;

function logLine({ Time, User, FairyTreasureId, Item }: msg.DigLog): string {
  const scene = Config.I.Cfg_FairyTreasure_Data[FairyTreasureId];
  const name = stringOutput(`[${escapeRichText(User?.Nick ?? '')}]`, '#12a710');
  const place = stringOutput(`[${scene?.Name ?? ''}]`, getDarkNamecolor(qualityOf(scene?.NeedItemId)));
  const items = Item.map(({ IId, N }) => {
    const link = `<color=${getDarkNamecolor(qualityOf(IId))} click='|${DungeonFn.itemInfo},${IId},${N}|'>`;
    return `<u>${link}[${Config.I.GetCfgItemName(IId)}x${N}]</c></u>,`;
  });
  return `<color=#8d4a2c>${dateFormat(Time, 'Y-m-d')}${name}在${place}挖出了${items.join('')}真是幸运至极!</c>`;
}

/** The treasure dig: the scene that the role is in, and what it has found there. */
export class TreaM extends ModBse {
  static get I(): TreaM {
    return single(TreaM);
  }

  TreaId = DIG_SCENES[0];
  /** One entry for each item, the best quality first. */
  DigPData: Prize[] = [];
  /** A dig is running. */
  IsTrea = false;
  /** Both set: the scene's controls, made anew after a fight, go on digging. */
  IsCominFit = false;
  AutoTrea = false;

  getSItemD(sceneId: number) {
    const treaItem = Config.I.Cfg_FairyTreasure_Data[sceneId];
    const itemId = treaItem?.NeedItemId ?? 0;
    return { treaItem, ItemD: Config.I.Cfg_Item_Data[itemId], haveNum: BagM.I.getNumByIId(itemId) };
  }

  canDig(sceneId: number): boolean {
    const { treaItem } = this.getSItemD(sceneId);
    return treaItem !== undefined && canPay({ id: treaItem.NeedItemId, num: treaItem.NeedNum });
  }

  getAllPrize(): Prize[] {
    return this.DigPData;
  }

  /** By scene: the quality of its dig item, and its prizes. */
  getSCanDrop(): { a: number[]; b: string[] } {
    const rows = DIG_SCENES.map((id) => Config.I.Cfg_FairyTreasure_Data[id]);
    return { a: rows.map((row) => qualityOf(row?.NeedItemId)), b: rows.map((row) => row?.ShowPrize ?? '') };
  }

  getDigNullTips(): string {
    return Config.I.getMsgC(TIPS.nothing);
  }

  getDigMonsterTips(): string {
    return Config.I.getMsgC(TIPS.monster);
  }

  setJoinS(sceneId: number): void {
    if (!DIG_SCENES.includes(sceneId)) return;
    this.TreaId = sceneId;
    this.DigPData = [];
    E.I.onE(EId.On_Trea_Join);
  }

  setLeaveS(): void {
    this.TreaId = DIG_SCENES[0];
    this.DigPData = [];
    this.IsTrea = this.IsCominFit = this.AutoTrea = false;
    E.I.onE(EId.On_Trea_Leave);
  }

  setTreaPoint(reply: msg.S2CGetDigTreasurePoint): void {
    E.I.onE(EId.On_Trea_Point, reply);
  }

  setDigPrize(reply: msg.S2CDigTreasure): void {
    this.setAllPrize(reply.Id, reply.Data);
    E.I.onE(EId.On_Trea_Dig, reply);
  }

  setFightPrize(reply: msg.S2CDigTreasureFight): void {
    this.setAllPrize(reply.Id, reply.Data);
    E.I.onE(EId.On_Trea_Fight, reply);
  }

  setDigLog({ Logs, Type }: msg.S2CGetDigTreasureLog): void {
    E.I.onE(EId.On_Trea_DigLog, Logs.map(logLine), Type);
  }

  setAllPrize(sceneId: number, found: readonly Prize[]): void {
    const counts = new Map<number, number>();
    for (const { IId, N } of [...(sceneId === this.TreaId ? this.DigPData : []), ...found])
      counts.set(IId, (counts.get(IId) ?? 0) + N);
    this.DigPData = [...counts].map(([IId, N]) => ({ IId, N })).sort((a, b) => qualityOf(b.IId) - qualityOf(a.IId));
  }
}
