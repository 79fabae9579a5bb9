import type { Label, Node, Sprite } from '#engine';
import { Config } from '#m/cfg/Config';
import { setTap } from '#m/ui/cells';
import { ConvertNum } from '#m/uts/numbers';
import { getBorderImg } from '#m/uts/pictures';
import { showDarkRainBow } from '#m/uts/rainbow';
import { setSprite } from '#m/uts/sprites';
import { PetEqM } from '#s/m/pet/equip/PetEqM';
import { PetM } from '#s/m/pet/PetM';
import { RDM } from '#s/m/redDot/RDM';
import { RId } from '#s/m/redDot/RId';
import type { Pet2 } from '#types/proto';
import { type DevourChoice, HeadMark, HeadSource } from '../kinds';
import { isHeldBack } from '../lineUps';
import { devourTap } from './devourTap';
import { PetFace } from './PetFace';
import { askToRelease, tipsBox } from './release';

export interface HeadOptions {
  showName?: boolean;
  showLevel?: boolean;
  /** A card behind the head. */
  showBg?: boolean;
  showNew?: boolean;
  /** The badge of the pet's type. */
  showPaizi?: boolean;
  /** Marks a pet that stands in the line-up. */
  isCZ?: boolean;
  /** Marks a pet that the player has locked. */
  isLock?: boolean;
  /** The owner's text in place of the name. */
  changeName?: boolean;
  /** The list that shows it: see `HeadSource`. */
  isSrc?: number;
  /** Its place in that list. */
  parma?: number;
  /** The ids of the pets best fit for the line-up, best first. */
  param2?: readonly string[];
  chosen?: boolean;
  /** The choice that a head of the devour list reads and changes. */
  devour?: DevourChoice;
  /** What a tap does. Without it, and outside the devour window, the head takes no taps. */
  onPick?(pet: Pet2, head: PetHed): void;
}

const LINE_UP_BADGES = [RId.Pet2_PY_1, RId.Pet2_PY_2, RId.Pet2_PY_3];
/** The lists from which a pet is given away. */
const SPENDING_SOURCES = [4, 5, 6, 8, 11];

/** One pet wherever pets are listed or picked. */
export class PetHed extends PetFace {
  bg!: Node;
  Selbg!: Node;
  Ric_N!: Label;
  power!: Label;
  /** In the line-up. */
  nod_Z!: Node;
  /** New. */
  nod_X!: Node;
  Lock!: Node;
  mark!: Sprite;
  redDot!: Node;

  curDta: Pet2 | null = null;
  src = 0;
  parma: number | null = null;
  param2: readonly string[] | null = null;
  curL = HeadMark.None;
  /** The player has agreed to take this pet out of its ranking line-ups. */
  rnkCptFightDown = false;

  private devour: DevourChoice | undefined;

  readonly tipsBox = tipsBox;

  /** Without a pet it shows the head of the figure `animId`, as for a trap in the pasture. */
  setdat(pet: Pet2 | null, options?: HeadOptions | null, animId = 0, _wait = 0, owner = '', fightValue = 0): void {
    const { showName, showLevel, showBg, showNew, showPaizi, isCZ, isLock, changeName, onPick, ...list } =
      options ?? {};
    if (pet?.Id !== this.curDta?.Id) this.rnkCptFightDown = false;
    this.curDta = pet;
    this.src = list.isSrc ?? 0;
    this.parma = list.parma ?? null;
    this.param2 = list.param2 ?? null;
    this.devour = list.devour;
    if (pet) this.drawFace(pet);
    else this.drawFigure(animId);
    const name = changeName ? owner : (Config.I.GetPetInfoById(pet?.IId ?? 0)?.Name ?? '');
    showDarkRainBow(showName ? name : '', this.Ric_N, pet?.Q);
    this.power.string = fightValue > 0 ? `战力${ConvertNum(fightValue)}` : '';
    this.Lab_Le.node.active = Boolean(pet && showLevel);
    this.MaxBz.active &&= Boolean(showLevel);
    this.nod_BZ.node.active &&= Boolean(showPaizi);
    this.bg.active = Boolean(showBg);
    this.nod_X.active = Boolean(showNew);
    this.nod_Z.active = Boolean(isCZ && pet?.B);
    this.Lock.active = Boolean(isLock && pet?.Lock);
    this.Selbg.active = Boolean(list.chosen);
    this.SLock(HeadMark.None);
    this.showDevourChoice();
    this.redDot.active = false;
    this.Pyred();

    const pick = this.src === HeadSource.Devour ? (each: Pet2) => this.pickForDevour(each) : onPick;
    setTap(this.node, pet && pick && (() => pick(pet, this)));
  }

  /** Works the badge out anew. */
  Pyred(): void {
    const pet = this.curDta;
    if (!pet) return;
    const hasBetterGear = () => Boolean(PetEqM.I.getPetHasBestEquipParts(pet.Id, true).length);
    if (this.src === HeadSource.Equipment) this.redDot.active = pet.B > 0 && hasBetterGear();
    if (this.src !== HeadSource.PetList) return;
    this.redDot.active =
      pet.B > 0
        ? RDM.I.isRed(LINE_UP_BADGES[pet.B - 1]) || hasBetterGear() || PetEqM.I.hasEquipRedDot(pet)
        : this.callsFromTheBench(pet);
  }

  SLock(state: HeadMark): void {
    const pet = this.curDta;
    const main = this.src === HeadSource.Devour && this.devour?.curDat;
    const isOffered = SPENDING_SOURCES.includes(this.src) || (main && main.Id !== pet?.Id);
    this.curL = isOffered && pet?.BdjjIds.length && !this.rnkCptFightDown ? HeadMark.Locked : state;
    this.mark.node.active = this.curL !== HeadMark.None;
    if (this.mark.node.active)
      setSprite(this.mark, `i/com/g/img_ts_${this.curL === HeadMark.Chosen ? 'duigou' : 'suo'}`);
  }

  /** False for a free pet. Otherwise the player is asked, and `goOn` runs when he has agreed to release it. */
  checkLockOrFighting(action: string, pet: Pet2, goOn: () => void): boolean {
    const isRanked = pet.BdjjIds.length > 0;
    return askToRelease(action, pet, () => {
      if (isRanked && this.curDta?.Id === pet.Id) this.rnkCptFightDown = true;
      goOn();
    });
  }

  private drawFigure(animId: number): void {
    setSprite(this.pt_sk, getBorderImg(0));
    setSprite(this.pt_Hed, `i/m/pHdIcn/${animId}`);
    for (const node of [this.nod_BZ.node, this.SSSR.node, this.awakenSpr.node, this.MaxBz]) node.active = false;
  }

  /** A pet outside the line-up: one of the first three while places are free, or one that can be improved. */
  private callsFromTheBench(pet: Pet2): boolean {
    const places = LINE_UP_BADGES.length;
    if (this.parma === null || this.parma < 0 || this.parma >= places) return Boolean(PetM.I.RedPetTX(pet));
    const free = PetM.I.gtNoCZPetCount();
    if (free === 0) return Boolean(PetM.I.RedPetTX(pet));
    return free === places || Boolean(this.param2?.slice(0, free).includes(pet.Id));
  }

  private pickForDevour(pet: Pet2): void {
    const choice = this.devour;
    if (!choice) return;
    const release = (action: string, _: Pet2, goOn: () => void) =>
      this.checkLockOrFighting(action, pet, () => {
        if (!choice.isValid) return;
        goOn();
        if (this.isValid) this.showDevourChoice();
      });
    devourTap(choice, pet, release);
    if (this.isValid) this.showDevourChoice();
  }

  private showDevourChoice(): void {
    const pet = this.curDta;
    const choice = this.devour;
    if (this.src !== HeadSource.Devour || !pet || !choice) return;
    const isChosen = [choice.curDat, ...choice.curfuDat].some((each) => each?.Id === pet.Id);
    // Only a confirmed release makes a secondary of it, though the record may not say so yet.
    if (isChosen && choice.curDat?.Id !== pet.Id) {
      this.rnkCptFightDown = true;
      this.nod_Z.active = false;
    }
    this.Selbg.active = isChosen;
    this.SLock(isChosen ? HeadMark.Chosen : choice.curDat && isHeldBack(pet) ? HeadMark.Locked : HeadMark.None);
  }
}
