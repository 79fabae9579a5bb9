import type { Label, Node, Sprite } from '#engine';
import { Config } from '#m/cfg/Config';
import type { List } from '#m/cmp/List';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { CmpBse } from '#m/ui/CmpBse';
import { setTap } from '#m/ui/cells';
import { setSprite } from '#m/uts/sprites';
import { showSkinFigure } from '#s/com/v/skinFigure';
import type { ZhanLiNode } from '#s/com/ZhanLiNode';
import { BagInf } from '#s/m/bag/BagInf';
import { GradeM } from '#s/m/grade/GradeM';
import { ZORVAN_SKINS, ZORVAN_WEAPONS } from '#s/m/grade/lines';
import { SInfo } from '#s/m/skin/SInfo';
import { SkinM } from '#s/m/skin/SkinM';
import { emptyHolder, loopOn } from '#s/uts/loopingSheet';
import type { EquipData } from '#types/proto';
import { GhostM } from '../GhostM';
import { weaponRow } from '../rows';
import { GhtItm } from './GhtItm';
import type { GtEqIt } from './GtEqIt';

const AURA_FRAME_RATE = 10;
const CHANGES = [
  EId.On_ZV_Change,
  EId.On_ZV_RoleClk,
  EId.On_Bag_Item_Change,
  EId.On_S2CWearSkin,
  EId.On_S2CDropSkin,
  EId.On_Skin_SkinUnlock,
  EId.On_Skin_SkinUp,
  EId.On_SkinExtChange,
];

/** The header of the companion's pages: the five heads, and the chosen one on its stage among its ten slots. */
export class GhtTop extends CmpBse {
  topList!: List;
  backdrop!: Sprite;
  slots: GtEqIt[] = [];
  stand!: Node;
  figure!: Node;
  gradEfNd!: Node;
  title!: Label;
  power!: ZhanLiNode;
  /** A tap on a worn slot picks it, and its badge says that its star can rise. */
  checkEqp = false;
  showsWeapon = false;

  /** The part of the picked slot. */
  part = 1;

  private hasWork: (id: number) => unknown = () => false;
  private drawn = () => {};

  /** `drawn` follows every redraw, so that the page needs no listeners of its own; `hasWork` badges a head. */
  open(hasWork: (id: number) => unknown, drawn: () => void): void {
    this.hasWork = hasWork;
    this.drawn = drawn;
    for (const cell of this.slots) cell.onWorn = (slot) => this.tapWorn(slot);
    this.addEach(CHANGES, () => this.follow());
    this.follow();
  }

  headItemClick(index: number): void {
    GhostM.I.currIdx = index;
    E.I.onE(EId.On_ZV_RoleClk, index);
  }

  /** Picks a slot; by default the same again. */
  itemClick(part = this.part): void {
    this.part = part;
    for (const [at, cell] of this.slots.entries()) cell.sel.active = at + 1 === part;
    E.I.onE(EId.On_ZV_EqpClk, GhostM.I.currZVNData().Equips.EquipData[part - 1]);
  }

  renderHead(item: Node, index: number): void {
    const head = item.need('', GhtItm);
    const row = Config.I.Cfg_Zorvan_Data[index + 1];
    if (row) head.setData(GhostM.I.currZVNData(index), row, index + 1);
    head.redot.active = Boolean(this.hasWork(index + 1));
    setTap(item, () => this.headItemClick(index));
  }

  private tapWorn(slot: EquipData): void {
    const piece = GhostM.I.wornPiece(slot);
    if (this.checkEqp) this.itemClick(slot.Pos);
    else if (piece) BagInf.Show(piece.itemData);
  }

  private follow(): void {
    this.draw();
    this.drawn();
  }

  private draw(): void {
    const model = GhostM.I;
    this.topList.numItems = model.zvNetData.ZorvanList.length;
    for (const [at, cell] of this.slots.entries()) cell.upUI(model.currZVNData().Equips.EquipData[at], this.checkEqp);
    if (this.stand.active) this.drawStand(model);
  }

  private drawStand(model: GhostM): void {
    const id = model.currIdx + 1;
    setSprite(this.backdrop, SkinM.I.gHSSpritBg(ZORVAN_SKINS[model.currIdx]));
    const type = (this.showsWeapon ? ZORVAN_WEAPONS : ZORVAN_SKINS)[model.currIdx];
    const plain = this.showsWeapon ? weaponRow(id) : Config.I.Cfg_Zorvan_Data[id];
    const skinId = GradeM.I.gSkinId(type) || (plain?.SkinId ?? 0);
    // One that no list shows is drawn, too.
    const skin = GradeM.I.gSInfo(skinId, true) ?? new SInfo(Config.I.Cfg_Skin_Data[skinId]);
    const aura = model.auraOf(skin);
    showSkinFigure(this.figure, type, skin);
    if (aura) loopOn(this.gradEfNd, aura, AURA_FRAME_RATE);
    else emptyHolder(this.gradEfNd);
    this.title.string = skin.n;
    this.power.show(model.getAllFightValue()[1]);
  }
}
