import { Label, type Node, type RichText, Sprite } from '#engine';
import { GmMgr } from '#m/mgr/GmMgr';
import { Link } from '#m/mgr/Link';
import { OpenLmtM } from '#m/mgr/OpenLmtM';
import { RoleM } from '#m/mgr/RoleM';
import { EId } from '#m/net/EId';
import { Game } from '#m/sdk/Game';
import { CmpBse } from '#m/ui/CmpBse';
import { MsgToast } from '#m/ui/MsgToast';
import { showSources } from '#m/ui/showSources';
import { UI_PH } from '#m/ui/UICfg';
import { UIMgr } from '#m/ui/UIMgr';
import { setSprite } from '#m/uts/sprites';
import { inLime } from '#m/uts/tints';
import { itemIconPath, setItemIcon } from '#s/com/item/itemIcon';
import type { ZhanLiNode } from '#s/com/ZhanLiNode';
import { BagM, held } from '#s/m/bag/BagM';
import { ThmGM } from '#s/m/newAct/thmGft/ThmGM';
import { GemM } from '../GemM';
import { GemN } from '../GemN';
import { LAMP_ITEM, LAMP_SOCKETS, OWN } from '../ids';
import { AlaTip } from './AlaTip';
import { QiYuan } from './QiYuan';
import { attrLine, openOnce, skillIcon } from './tips';

const LUCKY_CAT = { fn: 11_186, gift: 4003 };
const EMPTY_SOCKET_OPACITY = 153;

/** The lamp's page: its attributes and skill, its stones, and the way to the wish. */
export class AlaPan extends CmpBse {
  power!: ZhanLiNode;
  /** By socket. */
  slots: Node[] = [];
  /** What shows before the lamp is activated, and what after. */
  NdJH!: Node;
  btnWish!: Node;

  lampPanel!: Node;
  LabelPry1!: RichText;
  skillIcon!: Sprite;
  skillName!: Label;
  skillText!: RichText;

  stonePanel!: Node;
  stoneIcon!: Sprite;
  stoneName!: RichText;
  effects!: RichText;
  nextEffects!: Label;
  /** Below the top level, and at it. */
  WMJ!: Node;
  YMJ!: Node;
  costIcon!: Sprite;
  cost!: Label;
  btnUp!: Node;

  /** The chosen socket; 0 shows the lamp itself. */
  private pos = 0;

  override start(): void {
    this.addEach([EId.On_Gem_Active, EId.On_Gem_StoneInfo], this.refresh);
    this.addE(EId.On_Bag_Item_Change, this.XJMS);
    for (const [index, slot] of this.slots.entries()) UIMgr.I.clk(slot, () => this.choose(LAMP_SOCKETS[index]), this);
    GemN.I.CSAlaLampInfo(0);
    this.refresh();
  }

  chooseLamp(): void {
    this.choose(0);
  }

  zlShow(): void {
    this.power.show(GemM.I.getLampAttrVSkil(OWN).attr.fightValue, () => openOnce('AlaTip', () => AlaTip.Show(OWN)));
  }

  BSIfoS(): void {
    for (const [index, slot] of this.slots.entries()) {
      const pos = LAMP_SOCKETS[index];
      const level = GemM.I.stoneLevel(pos, OWN);
      const row = GemM.I.getStoneInfo(pos, level);
      slot.need('ground').opacity = row ? 255 : EMPTY_SOCKET_OPACITY;
      slot.need('CirSel').active = pos === this.pos;
      slot.need('SpriteAdd').active = !row;
      slot.need('SpriteIcon').active = !!row;
      slot.need('LabelLv', Label).string = level || '';
      const picture = row?.Picture || row?.NeedItemId;
      if (picture) setSprite(slot.need('SpriteIcon', Sprite), itemIconPath(picture) || `i/m/bag/itIcon/${picture}`);
    }
  }

  XJMS(): void {
    this.lampPanel.active = !this.pos;
    this.stonePanel.active = this.pos > 0;
    if (this.pos) this.showStone();
    else this.showLamp();
  }

  raiseStone(): void {
    const level = GemM.I.stoneLevel(this.pos, OWN);
    const next = GemM.I.getStoneInfo(this.pos, level + 1);
    if (!next) return;
    if (!GemM.I.canRaiseStone(this.pos)) showSources(next.NeedItemId);
    else if (level) GemN.I.CSAlaStoneLevUp(this.pos);
    else GemN.I.CSAlaLStoneUse(this.pos);
  }

  activate(): void {
    const { FirstRechargeDate, FirstRechargeGiftStateNew } = RoleM.I.d;
    const hasPaid = FirstRechargeDate || FirstRechargeGiftStateNew;
    if (held(LAMP_ITEM) > 0) GemN.I.CSAlaLampUnlock();
    else if (hasPaid && OpenLmtM.isOpen(LUCKY_CAT.fn)) this.goToLuckyCat();
    else if (Game.I.paymentsAreOff) MsgToast.ShowWithColor('暂不支持');
    else if (hasPaid) showSources(LAMP_ITEM);
    else UIMgr.I.showPrefab(UI_PH.FstPay, GmMgr.I.topUI);
  }

  openWish(): void {
    openOnce('QiYuan', QiYuan.Show);
  }

  private goToLuckyCat(): void {
    const [source] = BagM.I.rules.getItemSourceInfo(LAMP_ITEM);
    if (source && ThmGM.I.gList().some(({ GoodID }) => GoodID === LUCKY_CAT.gift))
      Link.I.To(source.FuncId, source.FuncParam);
    else MsgToast.ShowWithColor('激活招财猫后开启');
  }

  private choose(pos: number): void {
    this.pos = pos;
    this.refresh();
  }

  private refresh(): void {
    this.NdJH.active = !GemM.I.isLampActive;
    this.btnWish.active = GemM.I.isLampActive;
    this.zlShow();
    this.BSIfoS();
    this.XJMS();
  }

  private showLamp(): void {
    const { Skill, attr } = GemM.I.getLampAttrVSkil(OWN);
    this.LabelPry1.string = attr.attrs.map((line) => attrLine(line)).join('　　');
    if (!Skill) return;
    setSprite(this.skillIcon, skillIcon(Skill.SkillIconID));
    this.skillName.string = Skill.SkillName;
    this.skillText.string = Skill.SkillDesc;
  }

  private showStone(): void {
    const level = GemM.I.stoneLevel(this.pos, OWN);
    const row = GemM.I.getStoneInfo(this.pos, level || 1);
    if (!row) return;
    const next = level ? GemM.I.getStoneInfo(this.pos, level + 1) : undefined;
    const held = BagM.I.getNumByIId(row.NeedItemId);
    const needed = (next ?? row).NeedItemNum;
    this.YMJ.active = level > 0 && !next;
    this.WMJ.active = !this.YMJ.active;
    for (const icon of [this.stoneIcon, this.costIcon]) setItemIcon(icon, row.NeedItemId, icon === this.costIcon);
    this.stoneName.string = `<color=#f3f049>${row.Name}</c>${inLime(` Lv.${row.Level}`)}`;
    this.effects.string = `${row.Desc1}${inLime(`${row.SkillDesc / 100}%`)}\n${row.Desc2}${inLime(`${row.AttrPresent / 100}%`)}`;
    this.nextEffects.string = next
      ? `下级效果:${next.Desc1}${next.SkillDesc / 100}%\n下级效果:${next.Desc2}${next.AttrPresent / 100}%`
      : '';
    this.cost.string = `${held}/${needed}`;
    this.cost.node.color = held < needed ? '#FF4242' : '#46ff69';
    this.btnUp.need('Label', Label).string = level ? '升级' : '镶嵌';
    this.btnUp.need('img_hongdian').active = GemM.I.canRaiseStone(this.pos);
  }
}
