import type { Label, Node } from '#engine';
import { EId } from '#m/net/EId';
import { CmpBse } from '#m/ui/CmpBse';
import { Views } from '#m/ui/Views';
import { Attribute } from '#s/com/attr/AttrModel';
import type { AttrBlock } from '#s/com/v/AttrBlock';
import type { ZhanLiNode } from '#s/com/ZhanLiNode';
import { WedItem, WedSheet, WedSkill } from '../../ids';
import { MarryM } from '../../MarryM';
import { MarryN } from '../../MarryN';
import { setOrZero } from '../../rules';
import { ringStep } from '../../steps';
import type { FeedPanel } from '../com/FeedPanel';
import { say, showTreasure } from '../com/helpers';
import { MarSklIt } from '../com/MarSklIt';
import { RAddPy } from '../com/RAddPy';
import type { MRGM } from './MRGM';

/** The wedding ring: levels, GM levels, skills, and the way to the instance. */
export class MRing extends CmpBse {
  ani!: Node;
  ringName!: Label;
  level!: Label;
  power!: ZhanLiNode;
  attrs!: AttrBlock;
  feed!: FeedPanel;
  commonRow!: Node;
  exclusiveRow!: Node;
  levelView!: Node;
  gm!: MRGM;
  btnGM!: Node;
  btnLevel!: Node;

  override start(): void {
    this.feed.onUp = () => this.feedRing(false);
    this.feed.onAuto = () => this.feedRing(true);
    this.addEach([EId.On_Marry_RingUp, EId.On_Bag_Item_Change], this.upUiData);
    this.showView(Views.MarPan.I?.takeMoreA() ?? false);
  }

  showInstance(): void {
    Views.MrBatP.Show();
  }

  changeGM(): void {
    this.showView(true);
  }

  changeLevel(): void {
    this.showView(false);
    MarryN.I.CSWedRingData();
  }

  private showView(isGM: boolean): void {
    this.gm.node.active = this.btnLevel.active = isGM;
    this.levelView.active = this.btnGM.active = !isGM;
    this.upUiData();
  }

  private feedRing(toNextLevel: boolean): void {
    const { feed } = this;
    const { itemId, hasNum, needNum } = feed.cost;
    if (!feed.cost.ensure(1)) return;
    feed.isAutoUp = toNextLevel;
    MarryN.I.CSWedRingLeveUp(itemId, toNextLevel ? Math.min(hasNum, ringStep().toNext) : needNum, 0, {
      done: () => toNextLevel && say('升级成功'),
      refused: () => {
        feed.isAutoUp = false;
      },
    });
  }

  private upUiData(): void {
    const ring = MarryM.I.getMRingInfo();
    if (!ring?.Gear) return;
    const { FV, Name, GerInfo, GetAttr, RingAttr, GMAttr, maxNum, Lev_Cfg, GM_Cfg } = MarryM.I.getRingFV(
      ring.Gear,
      ring.Level,
      ring.GmLevel,
      WedItem.ring,
    );
    const sets = [GetAttr, RingAttr, GMAttr];
    const step = ringStep();
    this.power.show(FV, () => RAddPy.Show(WedSheet.ring, sets));
    this.ringName.string = Name;
    this.level.string = `等级 ${ring.Level}/${maxNum}`;
    if (GerInfo) showTreasure(this.ani, GerInfo.AnimId);
    if (this.gm.node.active) {
      this.attrs.show(Attribute.Sum(sets), GM_Cfg && Attribute.Sum([GetAttr, RingAttr, setOrZero(GM_Cfg)]));
      this.gm.upUi(ring);
      return;
    }
    this.attrs.show(Attribute.Sum(sets), step.cost && Attribute.Sum([GetAttr, setOrZero(Lev_Cfg), GMAttr]));
    this.feed.show(step);
    MarSklIt.fillRow(this.commonRow, WedSkill.common);
    MarSklIt.fillRow(this.exclusiveRow, WedSkill.exclusive);
  }
}
