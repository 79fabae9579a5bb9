import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { CmpBse } from '#m/ui/CmpBse';
import { GuideM } from '#s/m/guide/GuideM';
import { DungeonFn } from '../../ids';
import { TestN } from '../TestN';
import type { TestCard } from './TestCard';

/** The page of the trial, with a card for each of its two instances. */
export class TestUI extends CmpBse {
  cards: TestCard[] = [];

  override start(): void {
    const guide = GuideM.I;
    if (guide.funcId === DungeonFn.trial && !guide.getTaskS())
      E.I.onE(EId.On_XSYD, [{ Node: this.cards[0].challengeBtn, tips: '挑战', ren: 1, direct: 1 }]);
  }

  override onEnable(): void {
    this.upUi();
  }

  override onDestroy(): void {
    GuideM.I.GuideDestroy([DungeonFn.trial]);
  }

  upUi(): void {
    TestN.I.getTD();
  }
}
