import { escapeRichText, type Label, type Node, type RichText } from '#engine';
import { Config } from '#m/cfg/Config';
import { Link } from '#m/mgr/Link';
import { CmpBse } from '#m/ui/CmpBse';
import { Views } from '#m/ui/Views';
import { getColor } from '#m/uts/colors';
import { gRarity } from '#m/uts/pictures';
import { Now } from '#m/uts/serverClock';
import { setSprite } from '#m/uts/sprites';
import { stringOutput, WorldStrFormat } from '#m/uts/texts';
import type { PetHed } from '#s/com/pet/v/PetHed';
import { SectM } from '#s/m/sect/SectM';

const SECONDS = 5;
const PARK = 11009;

/** Tells for five seconds that another player has caught a pet in the spirit-beast park. */
export class AniPrk extends CmpBse {
  nde_pet!: PetHed;
  rarity!: Node;
  lbl_desc!: RichText;
  lbl_time!: Label;

  timeOut = 0;

  /** Takes the park's waiting record. */
  upUi(): void {
    this.show(SectM.I.park.takeCatchNotice());
  }

  show(record: SectM['park']['AniPrkCthT']): void {
    if (!record) {
      this.colse();
      return;
    }
    const { World, Nick, Pet2: petData } = record;
    const { Name = '', Rarity = 0 } = Config.I.GetPetInfoById(petData.IId) ?? {};
    const catcher = stringOutput(escapeRichText(WorldStrFormat(World) + Nick), '#0295e9');
    this.nde_pet.setdat(petData, { showName: false, onPick: () => Views.PetDtl.Show({ petData }, false) });
    setSprite(this.rarity.$Sprite, gRarity(Rarity));
    this.lbl_desc.string = `${catcher}<color=#8d4a2c>鸿运齐天,在灵兽园中抓到了</c>${stringOutput(Name, getColor(petData.Q, true))}`;
    this.timeOut = Now() + SECONDS;
    this.uptPerS();
  }

  override uptPerS(): void {
    if (!this.timeOut) return;
    const left = this.timeOut - Now();
    this.lbl_time.string = `(${left}s)`;
    if (left <= 0) this.colse();
  }

  clsTimeOut(): void {
    this.timeOut = 0;
    this.lbl_time.node.active = false;
  }

  goToPark(): void {
    this.colse();
    Link.I.To(PARK);
  }
}
