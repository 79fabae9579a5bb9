import type { Label, Node, RichText, Sprite } from '#engine';
import { Config, type Row } from '#m/cfg/Config';
import type { List } from '#m/cmp/List';
import { RoleM } from '#m/mgr/RoleM';
import { EId } from '#m/net/EId';
import { CmpBse } from '#m/ui/CmpBse';
import { MsgToast } from '#m/ui/MsgToast';
import { showSources } from '#m/ui/showSources';
import { gtSkId } from '#m/uts/pictures';
import { showRainBowStr } from '#m/uts/rainbow';
import { setSprite } from '#m/uts/sprites';
import { stringOutput } from '#m/uts/texts';
import { AttrModel } from '#s/com/attr/AttrModel';
import type { BgItem } from '#s/com/item/BgItem';
import type { RHead } from '#s/com/RHead';
import type { ZhanLiNode } from '#s/com/ZhanLiNode';
import { BagM } from '#s/m/bag/BagM';
import { RoleN } from '#s/m/role/RoleN';
import { emptyHolder, loopOn } from '#s/uts/loopingSheet';
import { Msg } from '#types/proto';
import { PortraitSkin, SetM } from '../SetM';
import { BatDtl, STAT_NAMES } from './BatDtl';
import { SetItm } from './SetItm';

type SkinRow = Row<'Cfg_Skin_Data'>;

const ownedOf = ({ Id }: SkinRow) => RoleM.I.UserSkinMap[Id];
const rankOf = (skin: SkinRow) => (ownedOf(skin)?.W ? 0 : ownedOf(skin) ? 1 : SetM.I.canRaise(skin) ? 2 : 3);

/** The collection of heads, head frames or chat frames: preview, attributes by star, activation and the list. */
export class SetSkins extends CmpBse {
  portrait!: RHead;
  bubble!: Sprite;
  HedNam!: Label;
  Hednde!: Node;
  HedStar!: Label;
  Btn_Use!: Node;
  Usede!: Node;
  noActive!: Node;
  ZLnde!: ZhanLiNode;
  /** Attack, life and defence: now, and what a star adds. */
  now: Label[] = [];
  gains: Label[] = [];
  BT1!: Label;
  BT2!: Label;
  EffLab!: Label;
  Item!: BgItem;
  Lab_count!: RichText;
  raiseText!: Label;
  raiseDot!: Node;
  pfnde!: Node;
  YImj!: Node;
  SV!: List;

  type = PortraitSkin.Head;
  curdta: SkinRow | undefined;
  private skins: SkinRow[] = [];

  override onLoad(): void {
    this.addEach([EId.On_Bag_Item_Change, EId.On_S2CWearSkin, EId.On_Change_NameAndeSex], this.changeUI);
    this.addE(EId.On_Skin_SkinUnlock, () => this.sucTip('激活成功'));
    this.addE(EId.On_Skin_SkinUp, () => this.sucTip('升星成功'));
  }

  /** The order is fixed here, so that a cell stays in place when its skin is activated. */
  show(type: PortraitSkin): void {
    this.type = type;
    this.skins = SetM.I.gtHdST(type).sort((a, b) => rankOf(a) - rankOf(b));
    this.curdta = this.skins.find((skin) => SetM.I.canRaise(skin)) ?? this.skins[0];
    this.SV.numItems = this.skins.length;
    if (this.curdta) this.SV.scrollTo(this.skins.indexOf(this.curdta), 0);
    this.changeUI();
  }

  renderSkin(item: Node, index: number): void {
    const skin = this.skins[index];
    item.need('', SetItm).setIfo(skin, skin === this.curdta, () => {
      this.curdta = skin;
      this.changeUI();
    });
  }

  changeUI(): void {
    if (!this.curdta) return;
    this.headK(this.curdta);
    this.attrSw(this.curdta);
    const powerOf = (skin: SkinRow) => AttrModel.GetAttribute(skin.AttrId).fightValue * (ownedOf(skin)?.L ?? 0);
    const numFP = this.skins.reduce((sum, skin) => sum + powerOf(skin), 0);
    this.ZLnde.show(numFP, () => BatDtl.Show(this.type));
    this.SV.updateAll();
  }

  wear(): void {
    if (this.curdta) RoleN.I.Send_WearSkin(this.curdta.Id);
  }

  raise(): void {
    const skin = this.curdta;
    if (!skin) return;
    if (!SetM.I.canRaise(skin)) showSources(skin.UnlockItem);
    else if (ownedOf(skin)) RoleN.I.Send_SkinUp(skin.Id);
    else RoleN.I.Send_UnlockSkin(skin.Id);
  }

  private sucTip(text: string): void {
    MsgToast.Show(text);
    this.changeUI();
  }

  private headK(skin: SkinRow): void {
    const owned = ownedOf(skin);
    const { Name = skin.Name, Quality = 0 } = Config.I.GetCfgItem(skin.UnlockItem) ?? {};
    showRainBowStr(Name, this.HedNam, Quality);
    this.Btn_Use.active = Boolean(owned) && !owned?.W;
    this.Usede.active = Boolean(owned?.W);
    this.noActive.active = !owned;
    this.Hednde.active = Boolean(owned);
    this.HedStar.string = owned ? `${owned.L}星` : '';
    SetM.I.stSBL(owned?.L ?? 0, this.Hednde);

    const isBubble = this.type === PortraitSkin.ChatFrame;
    this.portrait.node.active = !isBubble;
    this.bubble.node.active = isBubble;
    if (isBubble) {
      setSprite(this.bubble, `i/com/g/${gtSkId(skin.AnimId)}`);
      if (skin.Level > 0 && (owned?.L ?? 0) >= skin.Level) loopOn(this.bubble.node, `e/newCht/ui_${skin.Dynamic}`);
      else emptyHolder(this.bubble.node);
      return;
    }
    const [head, frame] = [PortraitSkin.Head, PortraitSkin.HeadFrame].map((kind) =>
      kind === this.type ? skin : SetM.I.gtUsed(kind),
    );
    if (head && frame) this.portrait.HdMeSow(ownedOf(frame) ?? new Msg.UserSkin(), frame, head);
  }

  private attrSw(skin: SkinRow): void {
    const owned = ownedOf(skin);
    const stars = owned?.L ?? 0;
    const isAtTop = SetM.I.isAtTop(skin.Id);
    const set = Config.I.Cfg_Attribute_Data[skin.AttrId];
    for (const [line, key] of (['Attr_2', 'Attr_1', 'Attr_3'] as const).entries()) {
      const perStar = set?.getAtttr(key) ?? 0;
      this.now[line].string = `${STAT_NAMES[line]}${stars * perStar}`;
      this.gains[line].string = isAtTop ? '' : `↑${perStar}`;
    }
    this.BT1.string = isAtTop ? '属性预览' : owned ? '升星属性预览' : '激活属性预览';
    this.BT2.string = owned ? '升星条件' : '激活条件';
    this.raiseText.string = owned ? '升 星' : '激 活';
    this.pfnde.active = !isAtTop;
    this.YImj.active = isAtTop;
    this.EffLab.string = skin.Level ? `${skin.Level}星解锁动态效果` : '无';
    const held = BagM.I.getNumByIId(skin.UnlockItem);
    this.Item.fill({ IId: skin.UnlockItem, N: 1 }, { needName: false, needNum: false });
    this.Lab_count.string = stringOutput(`${held}/1`, held ? this.color_g : this.color_r);
    this.raiseDot.active = held > 0;
  }
}
