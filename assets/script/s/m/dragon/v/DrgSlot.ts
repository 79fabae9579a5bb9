import type { Label, Node, Sprite } from '#engine';
import { Config } from '#m/cfg/Config';
import { RoleM } from '#m/mgr/RoleM';
import { CmpBse } from '#m/ui/CmpBse';
import { Views } from '#m/ui/Views';
import { setSprite } from '#m/uts/sprites';
import type { BgItem } from '#s/com/item/BgItem';
import { DragonM } from '../DragonM';
import { TipMode } from '../ids';
import { slotOdds } from '../rules';
import { kindMark, LOCK } from '../souls';

const TRIGGERS = ['img_gongjicf', 'img_gongjicf_1', 'img_siwwangcf', 'img_hhks', 'img_hhjs'];

function lockWords(code: number): string[] {
  const terms = code > LOCK.day ? code - LOCK.day : code;
  const words = [
    code > LOCK.day && 'font_kftsjs',
    terms & LOCK.level && 'font_dengjijs',
    terms & LOCK.quality && 'font_pinzhijs',
  ];
  return words.filter((word) => typeof word === 'string');
}

/** One of the five places for a soul. */
export class DrgSlot extends CmpBse {
  NodeSkill!: BgItem;
  LabelLv!: Label;
  red!: Node;
  proNum!: Label;
  odds!: Node;
  iType!: Sprite;
  BtnAdd!: Node;
  lock!: Node;
  words: Sprite[] = [];
  pos = 0;

  private isFlagged = false;

  draw(isFlagged: boolean): void {
    const model = DragonM.I;
    const { pos } = this;
    const soul = model.soulIn(pos);
    const isOpen = model.isSlotOpen(pos);
    const odds = slotOdds(Config.I, pos, (skinId) => Boolean(RoleM.I.gSkin(skinId)?.W));
    this.red.active = this.isFlagged = isFlagged;
    this.NodeSkill.fill(soul && { IId: soul.itemData.IId }, { needName: false, needLink: false });
    this.LabelLv.string = soul ? `Lv.${soul.itemData.Lev}` : '';
    this.proNum.string = odds === undefined ? '概率异常' : `概率 ${odds / 100}%`;
    const mark = kindMark(model.gDrgSoulLimitType(pos));
    if (mark) setSprite(this.iType, mark);
    this.odds.active = this.iType.node.active = isOpen;
    this.BtnAdd.active = isOpen && !soul;
    this.lock.active = !isOpen;
    const words = isOpen ? [TRIGGERS[pos - 1]] : lockWords(model.drgSoulLockLimitTips(pos));
    for (const [at, sprite] of this.words.entries()) {
      sprite.node.active = at < words.length;
      if (words[at]) setSprite(sprite, `i/m/dragon/${words[at]}`);
    }
  }

  onTap(): void {
    const model = DragonM.I;
    const { pos } = this;
    const soul = model.soulIn(pos);
    if (soul) Views.DrgSkT.Show([soul.itemData.Id], TipMode.inlaid, this.isFlagged);
    else if (model.isSlotOpen(pos)) Views.DrgInl.Show(pos - 1);
    else model.drgSoulLockLimitTips(pos, true);
  }
}
