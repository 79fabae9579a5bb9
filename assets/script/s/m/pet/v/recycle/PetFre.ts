import type { Label, Node } from '#engine';
import { Config } from '#m/cfg/Config';
import { EId } from '#m/net/EId';
import { MsgToast } from '#m/ui/MsgToast';
import { UIMgr } from '#m/ui/UIMgr';
import type { WinFS1 } from '#m/ui/WinFS1';
import { WinSm } from '#m/ui/WinSm';
import { showDarkRainBow } from '#m/uts/rainbow';
import type { PetHed } from '#s/com/pet/v/PetHed';
import { askToRelease } from '#s/com/pet/v/release';
import type { Pet2 } from '#types/proto';
import { PetM } from '../../PetM';
import { PetN } from '../../PetN';
import { booksOf } from '../../petReturns';
import { speciesName } from '../../petTexts';
import { showReturns } from '../com/showReturns';

/** Shows what releasing one pet gives back, and sends the release. */
export class PetFre extends WinSm<WinFS1> {
  static Show(pet: Pet2): void {
    UIMgr.I.showWinFSmall1<PetFre>({ prefabName: 'p/m/pet/PetFre', title: '放生' }, pet);
  }

  /** A pet that is held back is first set free, by consent. */
  static Ask(pet: Pet2): void {
    if (pet.Awaken) MsgToast.ShowWithColor('请先回退该宠物的觉醒');
    else if (!askToRelease('放生', pet, () => PetFre.Show(pet))) PetFre.Show(pet);
  }

  PetName!: Label;
  PetHead!: PetHed;
  returns!: Node;
  noReturns!: Node;

  private petId = '';

  override onShow([pet]: [Pet2]): void {
    const books = booksOf(Config.I, pet.S);
    this.petId = pet.Id;
    showDarkRainBow(speciesName(pet.IId), this.PetName, pet.Q);
    this.PetHead.setdat(pet, { showLevel: true, showPaizi: true });
    this.noReturns.active = pet.RaiseUpItem.length + books.length === 0;
    showReturns(this.returns, pet.RaiseUpItem, books);
    // The unlocking that may have come before is a change too, so it waits for the pet to be gone.
    this.addE(EId.On_PetAttrChg, () => PetM.I.gPById(pet.Id) || this.colse());
  }

  confirm(): void {
    PetN.I.C2SPet2GiveUp(this.petId, { quiet: false });
  }
}
