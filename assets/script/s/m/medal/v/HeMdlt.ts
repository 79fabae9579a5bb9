import type { Node, RichText, Sprite } from '#engine';
import { String2Item } from '#m/uts/itemTexts';
import { clearSprite, setSprite } from '#m/uts/sprites';
import { inBrown } from '#m/uts/tints';
import type { BgItem } from '#s/com/item/BgItem';
import { MedalState } from '../ids';
import type { MedalTaskRecord } from '../MedalM';
import { MedalN } from '../MedalN';
import { MedalCell } from './MedalCell';

const SEALS: Partial<Record<MedalState, string>> = {
  [MedalState.Locked]: 'i/com/g/img_weijiesuo',
  [MedalState.Done]: 'i/com/b/img_yilingqu',
};

/** A medal task, with its prize. It reads "claimed" only when the server has said so. */
export class HeMdlt extends MedalCell<MedalTaskRecord> {
  condition!: RichText;
  verse!: Sprite;
  prize!: BgItem;
  btnGain!: Node;
  seal!: Sprite;

  claim(): void {
    MedalN.I.cGPrize(this.currDat.Id);
  }

  protected override get medalId(): number {
    return this.currDat.MedalId;
  }

  protected override draw({ State, Desc, DescName, Prize }: MedalTaskRecord): void {
    const { id, num } = String2Item(Prize);
    const seal = SEALS[State];
    this.mask(State < MedalState.Ready);
    this.condition.string = inBrown(State === MedalState.Locked ? '?????????' : Desc);
    const verse = `i/m/medal/tskDsc/${DescName}`;
    if (this.verse.__p__ !== verse) clearSprite(this.verse);
    setSprite(this.verse, verse);
    this.prize.node.active = num > 0;
    this.prize.fill({ IId: id, N: num }, { needName: false });
    this.btnGain.active = State === MedalState.Ready;
    this.seal.node.active = seal !== undefined;
    if (seal) setSprite(this.seal, seal);
  }
}
