import { Label, type Node, type RichText, Sprite } from '#engine';
import { Config } from '#m/cfg/Config';
import { MsgToast } from '#m/ui/MsgToast';
import { showSources } from '#m/ui/showSources';
import { UIMgr } from '#m/ui/UIMgr';
import { brown } from '#m/uts/colors';
import { setSprite, setState } from '#m/uts/sprites';
import { inGreen } from '#m/uts/tints';
import { BgItem } from '#s/com/item/BgItem';
import { itemIconPath } from '#s/com/item/itemIcon';
import type { HeldItem } from '#s/m/bag/BagM';
import { held } from '#s/m/bag/BagM';
import { RedDot } from '#s/m/redDot/RedDot';
import { EqDevN } from '../../EqDevN';
import { countTo, ForgeTab, GEM_NAMES, SLOTS } from '../../kinds';
import { rebirthOf } from '../../lines/tables';
import { EqpDev } from '../EqpDev';
import { PartPage, type SlotLook } from '../PartPage';

const EMPTY_SOCKET = 'i/m/eqpDev/img_equip_baoshiwei';
const LOCK = 'i/com/b/img_suo2';
const GREY = '#9a8c78';
const COMPLETE = '此部位宝石已满级';

/** Inlaying: the five sockets of a part, and the gems in them. */
export class EqpInlay extends PartPage {
  sockets: Node[] = [];
  rows: Node[] = [];
  warning!: Node;
  btnInlay!: Node;
  btnRaise!: Node;
  raiseCost!: RichText;

  /** The sockets, by piece, that were shown open and empty. The next gem there plays the effect. */
  private readonly emptySockets = new Set<string>();

  private get gemType(): number {
    return this.forge.gems.gemTypeOf(this.selPart);
  }

  protected override begin(): void {
    for (const socket of SLOTS) UIMgr.I.clk(this.sockets[socket - 1], () => this.tapSocket(socket), this);
  }

  /** The server fills the open sockets with the best gems at hand. */
  inlay(): void {
    if (!this.piece) MsgToast.Show('需穿戴装备才可镶嵌');
    else if (this.forge.gems.canInlay(this.selPart)) EqDevN.I.CInlay(this.selPart);
    else if (this.forge.gems.isComplete(this.selPart)) MsgToast.Show(COMPLETE);
    else showSources(this.forge.gems.getSId(this.gemType, 1));
  }

  raiseGem(): void {
    const gem = this.raisableGem();
    if (!this.piece) MsgToast.Show('需穿戴装备才可镶嵌');
    else if (gem) EqDevN.I.CGemUp(this.selPart, gem, () => MsgToast.Show('宝石升级成功'));
    else if (this.forge.gems.areTop(this.selPart)) MsgToast.Show(COMPLETE);
    else MsgToast.Show(this.forge.gems.gStos(this.selPart).length > 0 ? '同级宝石不足，无法升级' : '请先镶嵌宝石');
  }

  toCombining(): void {
    EqpDev.Show(ForgeTab.gems);
  }

  protected slotOf(part: number, piece: HeldItem | null): SlotLook {
    if (!piece) return {};
    const gems = this.forge.gems.gStos(part);
    const sockets = countTo(Math.max(this.forge.gems.getStP(rebirthOf(piece.cfg_Item)), gems.length));
    const marks = sockets.map((socket) => (gems[socket - 1] ? itemIconPath(gems[socket - 1], true) : EMPTY_SOCKET));
    return { marks, corner: this.rankOf(piece), isRed: this.forge.gems.canInlay(part) };
  }

  protected drawPart(part: number, piece: HeldItem | null): number {
    const gems = this.forge.gems.gStos(part);
    for (const socket of SLOTS) {
      this.drawSocket(socket, gems[socket - 1] ?? 0, piece);
      this.drawRow(socket, gems[socket - 1] ?? 0, piece);
    }
    this.warning.active = !piece;
    RedDot.add1(this.btnInlay, null, this.forge.gems.canInlay(part));
    const raisable = piece && this.raisableGem();
    RedDot.add1(this.btnRaise, null, Boolean(raisable));
    this.raiseCost.string = raisable ? this.priceOfRaising(raisable) : '';
    return this.forge.gems.gBSFV(part);
  }

  private drawSocket(socket: number, gem: number, piece: HeldItem | null): void {
    const { forge } = this;
    const node = this.sockets[socket - 1];
    const isOpen = forge.gems.isSocketOpen(this.selPart, socket);
    const level = forge.gems.gemLevelOf(gem);
    const hasBetter = isOpen && forge.gems.gBtSt2(this.gemType, level);
    const name = `${level ? `${level}级` : ''}${GEM_NAMES[this.gemType] ?? ''}`;
    node.need('Label', Label).string = piece && !isOpen ? `${forge.gems.getSP2(socket)}转装备开启` : name;
    node.need('gem').active = gem > 0;
    if (gem) setSprite(node.need('gem', Sprite), itemIconPath(gem));
    node.need('lock').active = !gem && !isOpen;
    node.need('plus').active = !gem && hasBetter;
    node.need('up').active = gem > 0 && hasBetter;

    if (!piece || !isOpen) return;
    const key = `${piece.itemData.Id}_${socket - 1}`;
    if (!gem) this.emptySockets.add(key);
    else if (this.emptySockets.delete(key)) this.celebrate(node.need('effect'));
  }

  private drawRow(socket: number, gem: number, piece: HeldItem | null): void {
    const { forge } = this;
    const row = this.rows[socket - 1];
    const write = (icon: string, text: string, color: Node['color'] | string) => {
      setSprite(row.need('icon', Sprite), icon);
      setState(row.need('icon', Sprite), !piece);
      Object.assign(row.need('Label', Label), { string: text }).node.color = color;
    };
    row.active = Boolean(gem || piece);
    if (gem) {
      const { Type = 0, Level = 0 } = Config.I.Cfg_EquipStone_Data[gem] ?? {};
      const gain = `${forge.gems.gemAttr(gem).attrs[0]?.name ?? ''}+${forge.gems.gStoV(gem)}`;
      write(itemIconPath(gem, true), `${Level}级${GEM_NAMES[Type] ?? ''}: ${gain}`, piece ? brown() : GREY);
    } else if (forge.gems.isSocketOpen(this.selPart, socket)) write(EMPTY_SOCKET, '未镶嵌', GREY);
    else write(LOCK, `${forge.gems.getSP2(socket)}转装备开启`, this.color_r);
  }

  private tapSocket(socket: number): void {
    const gem = this.forge.gems.gStos(this.selPart)[socket - 1];
    if (gem) BgItem.showTip(gem);
    else if (!this.piece) return;
    else if (!this.forge.gems.isSocketOpen(this.selPart, socket)) MsgToast.Show('宝石孔未开启');
    else if (this.forge.gems.gBtSt2(this.gemType, 0)) MsgToast.Show(`可镶嵌${GEM_NAMES[this.gemType]}`);
  }

  /** The set gem is one of those that are combined. */
  private priceOfRaising(gem: number): string {
    const { num } = this.forge.gems.gemRecipe(this.gemType, this.forge.gems.gemLevelOf(gem));
    return `宝石升级消耗：${inGreen(`${Config.I.GetCfgItemName(gem)}x${num - 1}`)}`;
  }

  /** The lowest set gem of which the bag holds the rest of a combine. */
  private raisableGem(): number | undefined {
    const { forge } = this;
    const gems = forge.gems.gStos(this.selPart).toSorted((a, b) => forge.gems.gemLevelOf(a) - forge.gems.gemLevelOf(b));
    return gems.find((gem) => {
      const { num } = forge.gems.gemRecipe(this.gemType, forge.gems.gemLevelOf(gem));
      return num > 0 && held(gem) + 1 >= num;
    });
  }
}
