import type { Label, Node, Sprite } from '#engine';
import { GmMgr } from '#m/mgr/GmMgr';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { CmpBse } from '#m/ui/CmpBse';
import { showRainBowStr } from '#m/uts/rainbow';
import { setSprite } from '#m/uts/sprites';
import type { Pet2 } from '#types/proto';
import { PetM } from '../../PetM';
import { PetN } from '../../PetN';
import { nameQuality, speciesName } from '../../petTexts';

/** Announces one group of new pets; the next group follows when it has gone. */
export class PetGet extends CmpBse {
  figure!: Node;
  type!: Sprite;
  rarity!: Sprite;
  petName!: Label;
  countdown!: Label;

  private t = 3;
  private onGone: (() => void) | null = null;

  setD(pet: Pet2, count: number): void {
    const pets = PetM.I;
    const figure = pets.gPetNd(pet);
    if (figure) this.figure.addChild(figure);
    setSprite(this.type, `i/m/pet/${pets.gPetTypeLi()[pet.PetType]}`);
    pets.XYS(pets.petCfg(pet.IId)?.Rarity ?? 0, this.rarity);
    const name = speciesName(pet.IId) + (count > 1 ? `×${count}` : '');
    showRainBowStr(name, this.petName, nameQuality(pet), Number.POSITIVE_INFINITY, false);
    this.writeCountdown();
    this.schedule(this.tick, 1);
    const net = PetN.I;
    const layers = GmMgr.current;
    this.onGone = () => GmMgr.current === layers && layers?.topUI.isValid && net.showNextNewPet();
  }

  override colse(): void {
    E.I.onE(EId.On_FightResult_Close);
    super.colse();
  }

  /** Also when all windows are cleared away: the queue must not stand still. */
  override onDestroy(): void {
    this.onGone?.();
  }

  private tick(): void {
    if (--this.t > 0) this.writeCountdown();
    else this.colse();
  }

  private writeCountdown(): void {
    this.countdown.string = `点击任意区域关闭(${this.t}s)`;
  }
}
