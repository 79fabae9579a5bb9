import type { Label, Node, Sprite } from '#engine';
import { Views } from '#m/ui/Views';
import { setSprite, setState } from '#m/uts/sprites';
import type { AttrBlock } from '#s/com/v/AttrBlock';
import { MedalState } from '../ids';
import type { HonourRecord } from '../MedalM';
import { MedalCell } from './MedalCell';

const SHOWN_IN_CHAT = 104;

/** An honour, owned or not. */
export class HnMdIt extends MedalCell<HonourRecord> {
  verse!: Sprite;
  attrs!: AttrBlock;
  battle!: Node;
  fightValue!: Label;
  notOwned!: Node;
  btnShow!: Node;

  showInChat(): void {
    Views.PrbShw.Show(SHOWN_IN_CHAT, this.currDat.Id, '', { x: -62, y: 328 });
  }

  protected override draw({ State, Attr, DescName }: HonourRecord): void {
    const isOwned = State > MedalState.Locked;
    this.mask(!isOwned);
    setSprite(this.verse, `i/m/medal/mdlDsc/${DescName}`);
    setState(this.verse, !isOwned);
    this.attrs.show(Attr);
    this.fightValue.string = String(Attr.fightValue);
    this.battle.active = this.btnShow.active = isOwned;
    this.notOwned.active = !isOwned;
  }
}
