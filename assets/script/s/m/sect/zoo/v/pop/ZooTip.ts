/*
 * Shows a short notice with icon, headline and subject line, then removes its own node. The kind
 * decides whether the id is looked up as a park buff, whose name, tips and icon are shown, or
 * whether the name passed in is used.
 */
import { act, type Label, type Node, type Sprite } from '#engine';
import { CmpBse } from '#m/ui/CmpBse';
import { UIMgr } from '#m/ui/UIMgr';
import { popIn } from '#m/ui/windowMotion';
import { setSprite } from '#m/uts/sprites';
import { loopOn } from '#s/uts/loopingSheet';
import { SectM } from '../../../SectM';
import { TipKind } from '../../ids';

const STAYS_SECONDS = 2.2;
const WORDS = {
  [TipKind.allGain]: '触发祥瑞！全园仙友获得增益',
  [TipKind.ownGain]: '触发祥瑞！获得园中增益',
  [TipKind.caught]: '有灵兽落入陷阱！',
};

/** Announces a blessing or a lured pet over the scene, and goes by itself. */
export class ZooTip extends CmpBse {
  static Show(parent: Node, kind: TipKind, id: number, name = ''): void {
    const callFunc = (node: Node) => node.need('', ZooTip).upUi(kind, id, name);
    UIMgr.I.createUi({ prefabName: 'p/m/sect/zoo/ZooTip', parent, callFunc });
  }

  icon!: Sprite;
  light!: Node;
  text!: Label;
  subject!: Label;

  /** `id`: a buff, or the effect that greets a rare pet. */
  upUi(kind: TipKind, id: number, name: string): void {
    // For a caught pet the id is no buff id, so it must not be looked up here.
    const buff = kind === TipKind.caught ? undefined : SectM.I.park.getParkBuffInfo(id);
    this.text.string = WORDS[kind];
    this.subject.string = buff ? `${buff.Name}：${buff.Tips}` : name;
    setSprite(this.icon, buff ? `i/m/sklIcn/sklIcn/${buff.Icon}` : 'i/m/sect/zoo/btn_kflsy');
    // A catch with id 0 gets no light; a buff that was found always does.
    if (buff || id) loopOn(this.light, 'e/zoo/ui_6573');
    popIn(this.node);
    // The steps run in turn: 2.2 seconds of waiting and 0.3 of fading, so the node is destroyed
    // after about 2.5 seconds.
    this.node.runAction(act.sequence(act.wait(STAYS_SECONDS), act.fadeOut(0.3), act.destroySelf()));
  }
}
