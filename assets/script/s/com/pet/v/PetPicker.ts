import type { Node } from '#engine';
import type { List } from '#m/cmp/List';
import { CmpBse } from '#m/ui/CmpBse';
import { MsgToast } from '#m/ui/MsgToast';
import type { Pet2 } from '#types/proto';
import { HeadMark } from '../kinds';
import { isHeldBack } from '../lineUps';
import { type HeadOptions, PetHed } from './PetHed';
import { askToRelease } from './release';
import { hasMore, scrollOn } from './scrollOn';

const USUAL_LOOK = { showName: true, showLevel: true, showPaizi: true, isCZ: true, isLock: true };

/** A preview has no id, and stands for its species. */
export const pickKey = ({ Id, IId }: Pet2) => Id || String(IId);

/** A list of pets of which the player picks one or several. The choice is kept by id. */
export class PetPicker extends CmpBse {
  list!: List;
  emptyMark!: Node;
  nextArrow: Node | null = null;
  /** How many entries the arrow moves on. */
  pageStep = 4;

  /** With 1, a tap replaces the choice. */
  most = 1;
  /** Some pet is always chosen, as in a list that selects what a page shows. */
  keepsOne = false;
  /** What the picked are used for, such as "作为副宠": a locked or deployed pet is then released first, by consent. */
  action = '';
  tooMany = () => `最多可选中${this.most}只宠物`;
  look: (pet: Pet2, index: number) => HeadOptions = () => ({});
  /** Why this pet cannot be picked, as a toast. */
  refusal: (pet: Pet2) => string | undefined = () => undefined;
  /** After the player has changed the choice. */
  onChange: (picked: Pet2[]) => void = () => {};
  /** For a list whose items are no plain heads. They call `toggle`. */
  draw: ((item: Node, pet: Pet2, isPicked: boolean) => void) | null = null;

  pets: readonly Pet2[] = [];
  private keys: string[] = [];

  /** In the order in which they were picked. */
  get picked(): Pet2[] {
    return this.keys.flatMap((key) => this.pets.find((pet) => pickKey(pet) === key) ?? []);
  }

  get pickedIds(): string[] {
    return this.picked.map(({ Id }) => Id);
  }

  /** Call it after every change. Without `keys` the choice stays, as far as its pets are still listed. */
  show(pets: readonly Pet2[], keys: readonly string[] = this.keys): void {
    this.pets = pets;
    this.keys = [...keys];
    this.keys = this.picked.map(pickKey).slice(0, this.most);
    if (this.keepsOne && !this.keys.length) this.keys = pets.slice(0, 1).map(pickKey);
    this.emptyMark.active = pets.length === 0;
    this.list.numItems = pets.length;
    if (this.nextArrow) this.nextArrow.active = hasMore(this.list);
    this.list.updateAll();
  }

  /** Brings that pet into sight; without one, the first picked or the top. */
  reveal(pet: Pet2 | null | undefined = this.picked[0]): void {
    if (this.pets.length) this.list.scrollTo(pet ? Math.max(this.pets.indexOf(pet), 0) : 0, 0);
  }

  OnNext(): void {
    scrollOn(this.list, this.pageStep);
  }

  toggle(pet: Pet2): void {
    const key = pickKey(pet);
    if (this.keys.includes(key)) {
      if (!this.keepsOne) this.change(this.keys.filter((each) => each !== key));
      return;
    }
    const refusal = this.most > 1 && this.keys.length >= this.most ? this.tooMany() : this.refusal(pet);
    const take = () => this.isValid && this.change(this.most > 1 ? [...this.keys, key] : [key]);
    if (refusal) MsgToast.ShowWithColor(refusal);
    else if (!this.action || !askToRelease(this.action, pet, take)) take();
  }

  render(item: Node, index: number): void {
    const pet = this.pets[index];
    const chosen = this.keys.includes(pickKey(pet));
    item.name = `pet_${pickKey(pet)}`;
    if (this.draw) {
      this.draw(item, pet, chosen);
      return;
    }
    const head = item.need('', PetHed);
    head.setdat(pet, { ...USUAL_LOOK, chosen, onPick: () => this.toggle(pet), ...this.look(pet, index) });
    if (chosen && !this.keepsOne) head.SLock(HeadMark.Chosen);
    else if (this.action && isHeldBack(pet)) head.SLock(HeadMark.Locked);
  }

  private change(keys: string[]): void {
    this.show(this.pets, keys);
    this.onChange(this.picked);
  }
}
