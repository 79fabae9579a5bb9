import type { Label } from '#engine';
import { Config } from '#m/cfg/Config';
import { EId } from '#m/net/EId';
import { MsgBoxBtnType } from '#m/ui/MbBtn';
import { UIMgr } from '#m/ui/UIMgr';
import { WinSm } from '#m/ui/WinSm';
import type { PetHed } from '#s/com/pet/v/PetHed';
import type { SeizablePet } from '#types/proto';
import { SectM } from '../../../SectM';
import { SectN } from '../../../SectN';
import { shownPet } from '../../parkPets';

const SECONDS = 10;

/** Two pets, of which the player keeps one: the left one, unless he says otherwise in time. */
export class HvPtSl extends WinSm {
  declare static readonly I: HvPtSl | null;

  static Show(): void {
    if (HvPtSl.I || SectM.I.pasture.CanChoicePet.length < 2) return;
    const size = { width: 560, height: 480 };
    const btnType = MsgBoxBtnType.Close;
    UIMgr.I.showWindowFrameSmall<HvPtSl>({ prefabName: 'p/m/sect/zoo/HvPtSl', size, title: '二选一', btnType });
  }

  left!: PetHed;
  right!: PetHed;
  countdown!: Label;
  L_Data: SeizablePet | undefined;
  R_Data: SeizablePet | undefined;

  private secondsLeft = Number(Config.I.Cfg_Config_Sect_Data.ZooCatchClosePanelTimes) || SECONDS;
  private hasChosen = false;

  override onShow(): void {
    [this.L_Data, this.R_Data] = SectM.I.pasture.CanChoicePet;
    for (const [head, offer] of [
      [this.left, this.L_Data],
      [this.right, this.R_Data],
    ] as const) {
      const pet = offer && shownPet(SectM.I.pasture.getCrsZDPetById(offer.PetId));
      head.node.active = Boolean(pet);
      if (pet) head.setdat(pet, { showName: true, showPaizi: true });
    }
    this.addE(EId.On_SeizePetChoiceEnd, this.end);
    this.write();
    this.schedule(this.tick, 1);
  }

  keepLeft(): void {
    this.choose(this.L_Data);
  }

  keepRight(): void {
    this.choose(this.R_Data);
  }

  /** There is nothing to choose any more. */
  end(): void {
    this.hasChosen = true;
    this.colse();
  }

  /** Every way out chooses. */
  override onDestroy(): void {
    this.choose(this.L_Data);
    SectM.I.pasture.CanChoicePet = [];
  }

  /** The first choice counts. */
  private choose(offer: SeizablePet | undefined): void {
    if (this.hasChosen || !offer) return;
    this.hasChosen = true;
    SectN.I.CSSeizePetChoice(offer.PetId, offer.X, offer.Y, () => {
      this.hasChosen = false;
      if (this.isValid && this.secondsLeft <= 0) this.end();
    });
  }

  private tick(): void {
    this.secondsLeft--;
    if (this.secondsLeft > 0) this.write();
    else if (this.secondsLeft === 0) this.keepLeft();
  }

  private write(): void {
    this.countdown.string = `(${this.secondsLeft}s)`;
  }
}
