import type { Label, Node } from '#engine';
import type { Row } from '#m/cfg/Config';
import { CmpBse } from '#m/ui/CmpBse';
import { ShowItems } from '#s/com/item/itemLists';
import { PrizeState } from '../../ids';
import { SectM } from '../../SectM';
import { SectN } from '../../SectN';

/** One level's reward. */
export class SecLRI extends CmpBse {
  lab_Lev!: Label;
  n_prize!: Node;
  lab_nowLev!: Label;
  btn_lingqu!: Node;
  n_YLQ!: Node;

  private request: (() => void) | null = null;

  setSectData({ Level, Reward }: Row<'Cfg_SectLevel_Data'>, state: PrizeState): void {
    this.request = () => SectN.I.CRSReward(Level);
    this.draw(Level, SectM.I.SectInfo?.Level ?? 0, Reward, state);
  }

  setFamData({ Level, Prize }: Row<'Cfg_Family_Level_Data'>, state: PrizeState): void {
    this.request = () => SectN.I.CFamGetLP(Level);
    this.draw(Level, SectM.I.family.getFamInfo()?.Level ?? 0, Prize, state);
  }

  claim(): void {
    this.request?.();
  }

  private draw(level: number, present: number, items: string, state: PrizeState): void {
    this.lab_Lev.string = `${level}级`;
    ShowItems(this.n_prize, items);
    this.lab_nowLev.string = state === PrizeState.ahead ? `(${present}/${level}级)` : '';
    this.n_YLQ.active = state === PrizeState.claimed;
    this.btn_lingqu.active = state === PrizeState.ready;
  }
}
