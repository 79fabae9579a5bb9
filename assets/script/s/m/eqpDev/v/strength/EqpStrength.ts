import type { Label, Node, ProgressBar } from '#engine';
import { Config } from '#m/cfg/Config';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { MsgToast } from '#m/ui/MsgToast';
import { showSources } from '#m/ui/showSources';
import { SetGrey } from '#m/uts/sprites';
import type { AttrBlock } from '#s/com/v/AttrBlock';
import type { ItemNeed } from '#s/com/v/ItemNeed';
import { ConstItem, type HeldItem } from '#s/m/bag/BagM';
import { ensure } from '#s/m/bag/costs';
import type { GA } from '#s/m/guide/events';
import { GuideM } from '#s/m/guide/GuideM';
import { RedDot } from '#s/m/redDot/RedDot';
import { EqDevN } from '../../EqDevN';
import { ForgeFn } from '../../ids';
import { ForgeTab, PARTS } from '../../kinds';
import { rebirthOf } from '../../lines/tables';
import { EqpDev } from '../EqpDev';
import { PartPage, type SlotLook } from '../PartPage';
import { EqpMaster } from './EqpMaster';

const TAB_SCROLL_MS = 110;

/** Strengthening: one part by a level, or all of them as far as the bag pays. */
export class EqpStrength extends PartPage {
  level!: Label;
  attrs!: AttrBlock;
  capLine!: Label;
  costs!: Node;
  silver!: ItemNeed;
  stones!: ItemNeed;
  btnOneKey!: Node;
  masterLevel!: Label;
  masterBar!: ProgressBar;
  masterGoal!: Label;

  protected override begin(): void {
    this.addE(EId.On_EqpStrengthSuccess, () => this.celebrate());
    this.addE(EId.On_EqpStrengthOnekeySuccess, this.onAllRisen);
    this.addE(EId.On_EqpStrengthSuitChanged, this.drawSoon);
    const guide = GuideM.I;
    if (!guide.Doing || guide.getTaskS()) return;
    const leadsToBuild = guide.funcId === ForgeFn.build;
    if (leadsToBuild) EqpDev.I?.srl2Bn(ForgeTab.build);
    this.after(leadsToBuild ? TAB_SCROLL_MS : 0, () => {
      const anchors = this.Do(guide.funcId);
      if (anchors) E.I.onE(EId.On_XSYD, anchors);
    });
  }

  override onDestroy(): void {
    GuideM.I.GuideDestroy([ForgeFn.strengthen, ForgeFn.starUp, ForgeFn.build]);
  }

  Do(funcId = 0): GA[] | undefined {
    const frame = EqpDev.I?.winframe;
    const anchors: Record<number, GA[]> = {
      [ForgeFn.strengthen]: [
        { Node: this.btnOneKey, tips: '一键强化', ren: 1 },
        { Node: frame?.btn_back, tips: '返回', NCom: true },
      ],
      [ForgeFn.starUp]: [{ Node: frame?.btns[ForgeTab.starUp], tips: '升星' }],
      [ForgeFn.build]: [{ Node: frame?.btns[ForgeTab.build], tips: '打造' }],
    };
    return anchors[funcId];
  }

  strengthen(): void {
    if (!this.piece) MsgToast.Show('此部位未穿戴装备，不可强化');
    else if (ensure(this.forge.strength.costOf(this.selPart), showSources)) EqDevN.I.C2SEquipStrength(this.selPart);
  }

  strengthenAll(): void {
    const { forge } = this;
    const [lowest] = PARTS.filter((part) => forge.strength.isBelowCap(part)).toSorted(
      (a, b) => forge.strength.getLv(a) - forge.strength.getLv(b),
    );
    if (!forge.isWearEqp()) MsgToast.Show('当前未穿戴装备，不可强化');
    else if (!lowest || ensure(this.forge.strength.costOf(lowest), showSources)) EqDevN.I.C2SEquipStrengthOneKey();
  }

  showMaster(): void {
    EqpMaster.Show();
  }

  protected slotOf(part: number, piece: HeldItem | null): SlotLook {
    return {
      caption: this.rankOf(piece),
      corner: `+${this.forge.strength.getLv(part)}`,
      isRed: this.forge.strength.canStrengthen(part),
    };
  }

  protected drawPart(part: number, piece: HeldItem | null): number {
    const { forge } = this;
    const level = forge.strength.getLv(part);
    const now = forge.strength.getAttr(part, level);
    const next = forge.strength.getAttr(part, level + 1);
    const rises = forge.strength.isBelowCap(part);
    const reborn = piece ? rebirthOf(piece.cfg_Item) : 0;
    this.level.string = `强化 +${level}`;
    this.attrs.show(now ?? forge.strength.getAttr(part, 1)?.mul(0), rises ? next : null);
    SetGrey(this.attrs.node, !piece);
    this.costs.active = rises;
    this.capLine.node.active = !rises;
    this.capLine.string = piece ? `${reborn}转装备的强化上限为:${forge.strength.getMax(reborn)}` : '需穿戴装备才可强化';
    this.silver.setData(ConstItem.Coin1, forge.strength.getCst(level));
    this.stones.setData(ConstItem.StroneStone, forge.strength.getCst1(level));
    RedDot.add1(
      this.btnOneKey,
      null,
      PARTS.some((each) => forge.strength.canStrengthen(each)),
    );
    this.drawMaster();
    return now?.fightValue ?? 0;
  }

  private drawMaster(): void {
    const { masterLevel } = this.forge.strength;
    const next = Config.I.Cfg_EquipStrengthSuit_Data[masterLevel + 1];
    const reached = next ? this.forge.strength.partsAt(next.Level) : PARTS.length;
    this.masterLevel.string = `强化大师 Lv.${masterLevel}`;
    this.masterBar.progress = reached / PARTS.length;
    this.masterGoal.string = next ? `全身强化+${next.Level}（${reached}/${PARTS.length}）` : '已满级';
  }

  private onAllRisen(parts: number[]): void {
    this.celebrate();
    for (const slot of parts.flatMap((part) => this.eqpArr[part - 1] ?? [])) this.celebrate(slot.need('effect'));
  }
}
