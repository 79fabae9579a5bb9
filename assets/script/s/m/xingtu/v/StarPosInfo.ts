import type { Label, Node, RichText, Sprite } from '#engine';
import { Config } from '#m/cfg/Config';
import { GmMgr } from '#m/mgr/GmMgr';
import { EId } from '#m/net/EId';
import { CmpBse } from '#m/ui/CmpBse';
import { MsgToast } from '#m/ui/MsgToast';
import { UIMgr } from '#m/ui/UIMgr';
import { setSprite } from '#m/uts/sprites';
import { BuyPrp } from '#s/com/item/BuyPrp';
import type { AttrBlock } from '#s/com/v/AttrBlock';
import { ItemNeed } from '#s/com/v/ItemNeed';
import { canPay, lackOf } from '#s/m/bag/costs';
import { SkillM } from '#s/m/skill/SkillM';
import { SkillIcon } from '#s/uts/SkillIcon';
import type { S2CStarPosLevelUp } from '#types/proto';
import { prerequisitesOf, type StarRow } from '../rules';
import { XTM } from '../XTM';
import { XTN } from '../XTN';

/** The popup of one star position: what it gives, and its activation or next level. */
export class StarPosInfo extends CmpBse {
  /** With `isHide` it only tells: the cost and the buttons are left out. */
  static Show(row: StarRow, level = 0, preIsAct = false, isHide = 0): void {
    UIMgr.I.showPrefab('p/m/xingtu/StarPosInfo', GmMgr.I.topUI, (node) =>
      Object.assign(node.need('', StarPosInfo), { _cfg: row, preIsAct, isHide }).draw(level),
    );
  }

  posName!: Label;
  posLv!: Label;
  skillIcon!: Sprite;
  skillName!: Label;
  skillDesc!: RichText;
  attrNode!: AttrBlock;
  lvUpConTxt!: Label;
  consumeNode!: Node;
  btn_activate!: Node;
  btn_upgrade!: Node;
  fullNd!: Node;

  _cfg!: StarRow;
  preIsAct = false;
  isHide = 0;

  override onLoad(): void {
    this.addE(EId.On_StarPosLevUp, this.onRaised);
    this.addE(EId.On_Bag_Item_Change, this.showDots);
  }

  activate(): void {
    if (this.preIsAct) this.upgrade();
    else MsgToast.Show('请先激活前置星位');
  }

  upgrade(): void {
    const { StarMapId, Pos, LevelItems } = this._cfg;
    const missing = lackOf(LevelItems);
    if (missing) BuyPrp.I.buyPrp(missing.id, missing.num);
    else XTN.I.starPosLevelUp(StarMapId, Pos);
  }

  draw(level: number): void {
    const { Name, PowerId, LevelItems } = this._cfg;
    const { SkillId = 0, SkillEffect, ShowAttr = '', MaxLevel = 0 } = XTM.I.getXXPower(PowerId) ?? {};
    const skill = SkillId ? Config.I.Cfg_Skill_Data[SkillId] : undefined;
    const isMax = level >= MaxLevel;
    const offers = !isMax && !this.isHide;
    const setAt = (at: number) => ({ attrs: XTM.I.gAttribute(PowerId, at) });
    this.posName.string = Name;
    this.posLv.string = level ? `Lv.${level}/${MaxLevel}` : '未激活';
    if (SkillEffect) SkillIcon.I.setSprite(ShowAttr, this.skillIcon);
    else if (skill) SkillIcon.I.setSpriteBySId(SkillId, this.skillIcon);
    else setSprite(this.skillIcon, `i/com/g/img_attr_${ShowAttr}`);
    this.skillName.string = skill?.SkillName ?? Name;
    this.skillDesc.string = skill ? SkillM.I.gDesc(SkillId, Math.max(level, 1)) : '点亮星位，永久提升属性';
    this.attrNode.show(level ? setAt(level) : null, isMax ? null : setAt(level + 1));
    this.lvUpConTxt.string = this.condition(level);
    this.lvUpConTxt.node.active = this.lvUpConTxt.string !== '';
    this.consumeNode.active = offers;
    if (offers) ItemNeed.ShowList(this.consumeNode, LevelItems);
    this.btn_activate.active = offers && level === 0;
    this.btn_upgrade.active = offers && level > 0;
    this.showDots();
    this.fullNd.active = isMax;
  }

  private showDots(): void {
    const isDue = this.preIsAct && canPay(this._cfg.LevelItems);
    for (const button of [this.btn_activate, this.btn_upgrade]) button.need('red').active = isDue;
  }

  private condition(level: number): string {
    const { Name, StarMapId } = this._cfg;
    if (this.isHide) return `${level ? '升级' : '激活'}星位【${Name}】可${level ? '提升' : '学会'}此技能`;
    if (this.preIsAct) return '';
    const names = prerequisitesOf(this._cfg).map((pos) => Config.I.Cfg_StarPos_Data[StarMapId]?.[pos]?.Name);
    return `需先激活：${names.filter(Boolean).join('或者')}`;
  }

  private onRaised({ StarInfo }: S2CStarPosLevelUp): void {
    if (StarInfo?.Id === this._cfg.StarMapId && StarInfo.Pos === this._cfg.Pos) this.draw(StarInfo.Level);
  }
}
