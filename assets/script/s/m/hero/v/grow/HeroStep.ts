import type { Label, Node } from '#engine';
import { MsgToast } from '#m/ui/MsgToast';
import { showSources } from '#m/ui/showSources';
import { gEnoughColor } from '#m/uts/colors';
import { SetGrey } from '#m/uts/sprites';
import { ItemNeed } from '#s/com/v/ItemNeed';
import { ensure } from '#s/m/bag/costs';
import { RedDot } from '#s/m/redDot/RedDot';
import { HeroM } from '../../HeroM';
import type { HeroTab } from '../../ids';
import { type AttrNext, AttrNextInfo } from '../AttrNext';
import { HeroPage } from '../HeroPage';

export interface Step extends Partial<AttrNextInfo> {
  /** An item list; nothing at the top. */
  cost?: string;
  /** A line over the cost. When `isBarred`, it is why the step cannot be taken. */
  note?: string;
  isBarred?: boolean;
}

/** Base of the pages on which a hero takes one step at a time, for a price. */
export abstract class HeroStep extends HeroPage {
  effect!: AttrNext;
  tNote!: Label;
  nNeed!: Node;
  nStep!: Node;
  nFull!: Node;
  bUp!: Node;

  protected abstract readonly tab: HeroTab;

  onUp(): void {
    const { cost, note = '', isBarred } = this.step();
    if (!cost || !this.ensureActive()) return;
    if (isBarred) MsgToast.Show(note);
    else if (ensure(cost, showSources)) this.send();
  }

  protected draw(): void {
    const { cost, note = '', isBarred, ...effect } = this.step();
    this.effect.setData(new AttrNextInfo(effect));
    this.nStep.active = Boolean(cost);
    this.nFull.active = !cost;
    this.tNote.string = note;
    this.tNote.node.color = gEnoughColor(!isBarred);
    SetGrey(this.bUp, Boolean(isBarred));
    if (cost) ItemNeed.ShowList(this.nNeed, cost);
    RedDot.add1(this.bUp, null, HeroM.I.isCardRed(this.tab, this.heroId));
  }

  protected abstract step(): Step;
  protected abstract send(): void;
}
