import { Label, type Node, RichText, type Sprite } from '#engine';
import { Config } from '#m/cfg/Config';
import { RoleM } from '#m/mgr/RoleM';
import { UIMgr } from '#m/ui/UIMgr';
import type { WinFS1 } from '#m/ui/WinFS1';
import { WinSm } from '#m/ui/WinSm';
import { setSprite, setState } from '#m/uts/sprites';
import { GetStr } from '#s/com/attr/attrTexts';
import { BgItem } from '#s/com/item/BgItem';
import { EqDevM } from '../../EqDevM';

/** A soul's emblem, grey while none of its suits is active. */
export function showSoul(icon: Sprite, soul: number): void {
  setSprite(icon, `i/m/eqpDev/${BgItem.imgZhunhun[soul - 1]}`);
  setState(icon, EqDevM.I.souls.getSuitInfoByMid(soul).length === 0);
}

/** The suits of one soul, each with its state. */
export class EqpCSP extends WinSm<WinFS1> {
  static Show(soul: number, title = '神魂之力'): void {
    UIMgr.I.showWinFSmall1<EqpCSP>({ prefabName: 'p/m/eqpDev/EqpCSP', title }, soul);
  }

  icon!: Sprite;
  txtName!: Label;
  attNode1: Node[] = [];

  override onShow([soul]: [number]): void {
    const suits = Config.I.Cfg_Equip_ZhuHun_Suit_Data.filter(({ MingHunID }) => MingHunID === soul);
    showSoul(this.icon, soul);
    this.txtName.string = `${suits.at(-1)?.SuitName.slice(0, 2) ?? ''}之力`;
    this.attNode1.forEach((line, at) => {
      const suit = suits[at];
      line.active = Boolean(suit);
      if (!suit) return;
      const active = RoleM.I.dicZhSuitInfo[suit.SuitId];
      line.need('Label1', Label).string = `${suit.EquipNum}件${suit.SuitName.slice(0, 2)}装备激活`;
      line.need('LabelState', Label).string = active ? '已激活' : '未激活';
      line.need('LabelState').color = active ? '#12a710' : '#fe0000';
      line.need('level', Label).string = `Lv.${Math.max(active?.Level ?? 0, 1)}`;
      line.need('attrs', Label).string = GetStr(EqDevM.I.souls.soulSuitAttr(suit), 1, '　');
      line.need('LabelDesc', RichText).string = Config.I.getSkillInfoById(suit.SkillID)?.SkillDesc ?? '';
    });
  }
}
