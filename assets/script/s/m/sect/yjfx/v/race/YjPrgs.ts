import { instantiate, type Label, type Node, type ProgressBar, type Sprite } from '#engine';
import { Config } from '#m/cfg/Config';
import { CmpBse } from '#m/ui/CmpBse';
import { setSprite, setState } from '#m/uts/sprites';
import type { ShowYJFXMatchData } from '#types/proto';
import { BossState, METRE } from '../../ids';

const STATES: Partial<Record<number, string>> = {
  [BossState.beaten]: 'img_jibai',
  [BossState.escaped]: 'img_taopao',
  [BossState.challenged]: 'img_tiaozhanzhong',
};
const HEAD_Y = 23;

/** The course as a bar, with the own sword and the bosses on it. */
export class YjPrgs extends CmpBse {
  sword!: Node;
  pgr!: ProgressBar;
  bossTpl!: Node;
  disLab!: Label;

  private readonly bossHead = new Map<number, { state: Sprite; head: Sprite; isGrey: boolean }>();
  private total = 1;

  override onLoad(): void {
    this.total = Config.I.Cfg_Config_YJFX.TotalDistance || 1;
    this.disLab.string = `${this.total}米`;
    for (const { Id, Pos, BossId } of Config.I.Cfg_YJFX_Boss) {
      const node = instantiate(this.bossTpl);
      node.active = true;
      node.setPosition(this.xAt(Pos / this.total), HEAD_Y);
      node.need('Label').$Label!.string = `${Pos}米`;
      const head = node.need('head').$Sprite!;
      setSprite(head, `i/m/pHdIcn/${Config.I.Cfg_Monster_Data[BossId]?.AnimId}`);
      this.pgr.node.addChild(node);
      this.bossHead.set(Id, { state: node.need('SpriteState').$Sprite!, head, isGrey: false });
    }
  }

  uptPgr({ Distance, BossState: states, Id, BossHp }: ShowYJFXMatchData): void {
    const share = Math.min(Distance / METRE, this.total) / this.total;
    if (share > 0) {
      this.pgr.progress = share;
      this.sword.x = this.xAt(share);
    }
    for (const { Id: bossId, State } of states) {
      const mark = this.bossHead.get(bossId)?.state;
      const picture = STATES[State];
      if (mark && picture) setSprite(mark, `i/m/sect/yjfx/${picture}`);
    }
    for (const [bossId, boss] of this.bossHead) {
      if (boss.isGrey || bossId > Id || (bossId === Id && BossHp > 0)) continue;
      boss.isGrey = true;
      setState(boss.head, 1);
    }
  }

  private xAt(share: number): number {
    return this.pgr.totalLength * share + this.pgr.node.need('bar').x;
  }
}
