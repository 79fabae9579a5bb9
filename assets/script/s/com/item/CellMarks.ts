import { act, Label, LabelOutline, Node, Sprite } from '#engine';
import { Config } from '#m/cfg/Config';
import { CmpBse } from '#m/ui/CmpBse';
import { gRarity, gSkinR } from '#m/uts/pictures';
import { setSprite } from '#m/uts/sprites';
import { type ItemRow, ItemType } from '#s/m/bag/itemKinds';
import { FuncType } from '#s/m/grade/FuncType';
import { showRarity } from '#s/m/pet/petPictures';
import type { ItemData } from '#types/proto';

const STAR_SLOTS = 5;
const STAR_PITCH = 17;
const MARK_SIDE = 20;
const GRADED_DETAILS = [3, 4];
const GRADED_LINES: number[] = [FuncType.Warrior, FuncType.WarriorPet, FuncType.Fairy];
const BADGE_SCALE = 0.7;

/** The marks that can be put on an item cell. Each is a named child that is made when it is needed. */
export class CellMarks extends CmpBse {
  itemData: ItemData | null = null;
  Cfg_Item: ItemRow | null = null;

  private marks: Node[] = [];

  /** Five in a column; each further round of five takes another colour. */
  showStr(stars: number, store = false): void {
    this.dropMark('__star');
    if (store && this.itemData) this.itemData.Star = stars;
    for (let slot = 0; slot < Math.min(stars, STAR_SLOTS); slot++) {
      const round = Math.floor((stars - 1 - slot) / STAR_SLOTS);
      const star = this.addMark('__star', 35, 35 - STAR_PITCH * slot).addComponent(Sprite);
      star.sizeMode = 'custom';
      setSprite(star, round > 0 ? `i/com/b/img_star${round}` : 'i/com/b/star2');
    }
  }

  sStar(stars: number): void {
    this.showStr(stars);
  }

  sLock(show: boolean): void {
    this.pictureMark('__lock', show && 'i/m/pet/img_suo1', -31, -29);
  }

  sNew(show = false): void {
    const pulse = act.repeatForever(act.sequence(act.scaleTo(0.5, 1.5), act.scaleTo(0.5, 1)));
    this.pictureMark('__new', show && 'i/com/g/img_font_xin', -35, -35)?.runAction(pulse);
  }

  /** The quality of a skin. */
  sSSR(show: boolean | number): void {
    const row = show ? this.Cfg_Item : null;
    const isGraded =
      row &&
      (GRADED_DETAILS.includes(row.DetailType) ||
        (row.Type !== ItemType.Equipment && GRADED_LINES.includes(row.ObjType)));
    asBadge(this.pictureMark('sssr', isGraded && gSkinR(row.Quality), 42, 35));
  }

  /** The rarity of a pet. */
  sRaity(): void {
    const row = this.Cfg_Item;
    const pet =
      row && (row.Type === ItemType.PetEgg || row.Type === ItemType.Pet) && Config.I.GetPetInfoById(row.DetailId);
    const mark = this.pictureMark('PetR', pet && gRarity(pet.Rarity), 52, 35);
    asBadge(mark);
    if (pet && mark) showRarity(pet.Rarity, mark.need('', Sprite));
  }

  sLvStr(level = 0, showZero = false): void {
    this.textMark('__stone_level', (level > 0 || (showZero && level === 0)) && `Lv.${level}`, 0, -35, '#00ff00');
  }

  /** The strengthening level. */
  sLv1(level: number): void {
    this.textMark('__strength', level > 0 && `+${level}`, 22, 33, '#ffe27a');
  }

  /** The refining level. */
  sRfn(level: number): void {
    this.textMark('__refined', level > 0 && `精${level}`, -20, -33, '#8fd8ff');
  }

  /** The kind of a dragon soul. */
  sDrgType(show: boolean, path = ''): void {
    this.pictureMark('__drgtype', show && path, -30, 30);
  }

  /** A dragon soul that is inlaid. */
  sDrgXQ(show: boolean): void {
    this.textMark('__xianqian', show && '镶嵌', 22, 33, '#ffe27a');
  }

  /** The player may choose what it gives. */
  sZiXuan(show: boolean): void {
    this.textMark('__choice', show && '自选', -20, 33, '#ffe27a');
  }

  /** A fragment of a pet. */
  sPetSP(show: boolean): void {
    this.textMark('__fragment', show && '碎片', -20, 33, '#8fd8ff');
  }

  /** Better than the worn piece. */
  markAsBetter(show: boolean): void {
    this.pictureMark('__FV__', show && 'i/com/kit/arrow-up', 30, -28);
  }

  protected dropMarks(): void {
    for (const mark of this.marks.splice(0)) mark.destroy();
  }

  private dropMark(name: string): void {
    for (const mark of this.marks) if (mark.name === name) mark.destroy();
    this.marks = this.marks.filter((mark) => mark.isValid);
  }

  private addMark(name: string, x: number, y: number): Node {
    const mark = new Node(name);
    mark.transient = true;
    mark.setContentSize(MARK_SIDE, MARK_SIDE);
    mark.setPosition(x, y);
    this.node.addChild(mark);
    this.marks.push(mark);
    return mark;
  }

  private pictureMark(name: string, path: string | false | null | undefined, x: number, y: number): Node | null {
    this.dropMark(name);
    if (!path) return null;
    const mark = this.addMark(name, x, y);
    setSprite(mark.addComponent(Sprite), path);
    return mark;
  }

  private textMark(name: string, text: string | false, x: number, y: number, color: string): void {
    this.dropMark(name);
    if (!text) return;
    const mark = this.addMark(name, x, y);
    mark.color = color;
    const label = Object.assign(mark.addComponent(Label), { fontSize: 20, fontFamily: 'serif' });
    Object.assign(mark.addComponent(LabelOutline), { color: '#000000', width: 2 });
    label.string = text;
  }
}

function asBadge(mark: Node | null): void {
  if (!mark) return;
  mark.setAnchorPoint(1, 0.5);
  mark.scale = BADGE_SCALE;
}
