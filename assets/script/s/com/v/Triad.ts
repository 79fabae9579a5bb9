import type { Label, Node } from '#engine';
import { AiaCfg } from '#m/cfg/AiaCfg';
import { CmpBse } from '#m/ui/CmpBse';
import { showSources } from '#m/ui/showSources';
import { UIMgr } from '#m/ui/UIMgr';
import type { ItemCount } from '#m/uts/itemTexts';
import { BagM } from '#s/m/bag/BagM';
import { canPay } from '#s/m/bag/costs';
import { RedDot } from '#s/m/redDot/RedDot';
import { BgItem, type CellItem } from '../item/BgItem';
import { BARE } from '../item/cellOptions';
import type { ItemNeed } from './ItemNeed';

export interface TriadRecipe {
  target: CellItem;
  name: string;
  /** One line that says what becomes what. */
  rule: string;
  /** The instances in the bag that may go in, in the order in which one key takes them. */
  candidates: readonly string[];
  extra?: ItemCount;
  /** How many pieces go in, where that is fewer than three. */
  needed?: number;
  /** The first candidates go in by themselves. */
  fills?: boolean;
}

const EFFECT = 'e/eqpDev/ui_6556';
/** Its eight frames. */
const EFFECT_MS = 800;
/** Which of the three slots take part, so that fewer stand evenly too. */
const PLACES = [[], [1], [0, 2], [0, 1, 2]];

/** Three pieces from the bag, and perhaps a material, become one. It keeps the choice; its owner sends the request. */
export class Triad extends CmpBse {
  target!: BgItem;
  targetName!: Label;
  rule!: Label;
  ruleHolder!: Node;
  slots: Node[] = [];
  extraHolder!: Node;
  extra!: ItemNeed;
  button!: Node;
  buttonText!: Label;
  lines: Node[] = [];
  /** What the button says once all are chosen. */
  verb = '升星';

  /** An empty slot was tapped: offer these, and `put` the player's choice. */
  onPick: (free: string[]) => void = (free) => this.put(free[0]);
  onCombine: (chosen: string[]) => void = () => {};
  /** In place of taking it out: a tap on a piece that is in. */
  onSlot?: (piece: string) => void;
  /** With `onSlot`: a tap on the plus of an empty slot, which has none without this. */
  onEmpty?: () => void;
  /** With this the button stays while there are too few pieces. */
  onLack?: () => void;

  private chosen: string[] = [];
  private recipe: TriadRecipe = { target: null, name: '', rule: '', candidates: [] };

  private get free(): string[] {
    return this.recipe.candidates.filter((id) => !this.chosen.includes(id));
  }

  private get needed(): number {
    return this.recipe.needed ?? this.slots.length;
  }

  private get places(): readonly number[] {
    return PLACES[this.needed];
  }

  private get isPossible(): boolean {
    return this.recipe.candidates.length >= this.needed;
  }

  private get lacksExtra(): boolean {
    const { extra } = this.recipe;
    return Boolean(extra && !canPay(extra));
  }

  override onLoad(): void {
    for (const [place, slot] of this.slots.entries())
      UIMgr.I.clk(slot, () => this.tapSlot(this.places.indexOf(place)), this);
  }

  /** Call it after every change of the bag: chosen pieces stay while they are candidates. Too few are all shown. */
  show(recipe: TriadRecipe): void {
    if (JSON.stringify(recipe.target) !== JSON.stringify(this.recipe.target)) this.target.fill(recipe.target, BARE);
    this.recipe = recipe;
    this.chosen = this.chosen.filter((id) => recipe.candidates.includes(id));
    if (recipe.fills) this.chosen = recipe.candidates.slice(0, this.needed);
    this.targetName.string = recipe.name;
    this.rule.string = recipe.rule;
    this.ruleHolder.active = recipe.rule !== '';
    this.extraHolder.active = Boolean(recipe.extra?.num);
    if (recipe.extra?.num) this.extra.setData(recipe.extra.id, recipe.extra.num);
    this.drawChoice();
  }

  clear(): void {
    this.chosen = [];
    this.drawChoice();
  }

  put(instanceId: string): void {
    if (this.chosen.length < this.needed && this.free.includes(instanceId)) this.chosen.push(instanceId);
    this.drawChoice();
  }

  /** The main button: fills the slots, or combines. */
  go(): void {
    if (this.isPossible && this.chosen.length < this.needed) {
      this.chosen = [...this.chosen, ...this.free].slice(0, this.needed);
      this.drawChoice();
    } else if (this.lacksExtra) showSources(this.recipe.extra?.id ?? 0);
    else if (!this.isPossible) this.onLack?.();
    else this.onCombine([...this.chosen]);
  }

  /** Sparks rise from the slots to the target. */
  celebrate(then: () => void, delay = EFFECT_MS): void {
    for (const slot of this.slots) AiaCfg.I.showEffect(EFFECT, slot.need('effect'));
    this.after(delay, then);
  }

  private tapSlot(at: number): void {
    const piece = this.chosen[at];
    if (this.onSlot) {
      if (piece) this.onSlot(piece);
      else this.onEmpty?.();
    } else if (!this.isPossible) {
      return;
    } else if (piece) {
      this.chosen.splice(at, 1);
      this.drawChoice();
    } else {
      this.onPick(this.free);
    }
  }

  private drawChoice(): void {
    const { isPossible } = this;
    const shown = isPossible ? this.chosen : this.recipe.candidates;
    this.slots.forEach((slot, place) => {
      const at = this.places.indexOf(place);
      const piece = BagM.I.getItemDataById(shown[at] ?? '');
      slot.need('BgItem', BgItem).fill(piece?.itemData, { ...BARE, needLink: false });
      slot.need('plus').active = !piece && Boolean(this.onSlot ? this.onEmpty : isPossible);
      slot.active = this.lines[place].active = at >= 0;
    });
    this.button.active = isPossible || Boolean(this.onLack);
    this.buttonText.string = isPossible && this.chosen.length < this.needed ? '一键放入' : this.verb;
    RedDot.add1(this.button, null, isPossible && !this.lacksExtra);
  }
}
