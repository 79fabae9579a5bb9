import { act, type Label, Node, type Sprite, type Toggle } from '#engine';
import { Link } from '#m/mgr/Link';
import { EId } from '#m/net/EId';
import { CmpBse } from '#m/ui/CmpBse';
import { Views } from '#m/ui/Views';
import { setSprite } from '#m/uts/sprites';
import type { PetPicker } from '#s/com/pet/v/PetPicker';
import { baseSlots, showSlots } from '#s/com/pet/v/skillSlots';
import type { ZhanLiNode } from '#s/com/ZhanLiNode';
import { FuncType } from '#s/m/grade/FuncType';
import type { Pet2 } from '#types/proto';
import { blankPet, typesOf } from '../../PetFormulas';
import { PetM } from '../../PetM';
import { shownTalent } from '../../petTexts';
import { showPetName } from '../com/PetIf';
import { showEvolution } from '../com/showEvolution';
import { CrdPry } from './CrdPry';

const FIGURE_SCALE = 1.15;
/** Left, right and centre. */
const PLACES = [
  { x: -190, y: 80, scale: 0.7 * FIGURE_SCALE, opacity: 170, zIndex: 0 },
  { x: 190, y: 80, scale: 0.7 * FIGURE_SCALE, opacity: 170, zIndex: 0 },
  { x: 0, y: 0, scale: FIGURE_SCALE, opacity: 255, zIndex: 1 },
];
const CENTRE = 2;
const TURN_SECONDS = 0.3;

/** The card of a species: its three forms at their best. */
export class PCard extends CmpBse {
  picker!: PetPicker;
  Bt_SRs: Toggle[] = [];
  ZlS!: ZhanLiNode;
  LabName!: Label;
  PetXXD!: Sprite;
  PetTypr!: Sprite;
  PetGrow!: Label;
  SKiCnt!: Node;
  Anim!: Node;
  btn_dsgl!: Node;

  /** By place. */
  private forms: { pet: Pet2; figure: Node }[] = [];
  private _selTogInx = 0;
  private isTurning = false;

  get curPet(): Pet2 | undefined {
    return this.forms[CENTRE]?.pet;
  }

  override start(): void {
    this.picker.keepsOne = true;
    this.picker.look = () => ({ showLevel: false, showBg: true });
    this.picker.onChange = ([{ IId }]) => this.chgDat(IId);
    this.initIId(Views.PetCrd.I?._dPetIId ?? 0);
    this.addEach([EId.On_RoleAttr_Change, EId.On_Bag_Item_Change, EId.On_PetAttrChg], this.dsglShow);
  }

  /** Without a species, one that can evolve now, or the first. */
  initIId(speciesId: number): void {
    this.petLis(0, speciesId || PetM.I.chargePetEvolutionRed());
  }

  onRarity({ node }: Toggle): void {
    if (Number(node.name) !== this._selTogInx) this.petLis(Number(node.name));
  }

  chgDat(speciesId: number): void {
    this.unscheduleAllCallbacks();
    this.isTurning = false;
    this.Anim.clearChildren();
    this.forms = PetM.I.gtMBPetInfo(speciesId).map((pet, at) => {
      const figure = Object.assign(new Node('form'), PLACES[at]);
      const actor = PetM.I.gPetNd(pet);
      if (actor) figure.addChild(actor);
      this.Anim.addChild(figure);
      return { pet, figure };
    });
    this.AniS();
  }

  turnLeft(): void {
    this.changeT([1, 2, 0]);
  }

  turnRight(): void {
    this.changeT([2, 0, 1]);
  }

  showAttributes(): void {
    if (this.curPet) CrdPry.Show(this.curPet);
  }

  evolve(): void {
    Link.I.To(FuncType.DSGL, this.curPet?.IId);
  }

  dsglShow(): void {
    showEvolution(this.btn_dsgl, this.curPet?.IId);
  }

  private petLis(rarity: number, speciesId = 0): void {
    const heads = PetM.I.petCfgLtBy(rarity).map(({ PetId, Quality, Type }) => ({
      ...blankPet(),
      IId: PetId,
      Q: Quality,
      PetType: typesOf(Type)[CENTRE],
    }));
    this._selTogInx = rarity;
    this.Bt_SRs[rarity].isChecked = true;
    this.picker.show(heads, [String(speciesId)]);
    this.picker.reveal();
    if (heads.length) this.chgDat(this.picker.picked[0].IId);
  }

  /** `from` names, for each place, the place whose form comes to it. */
  private changeT(from: readonly number[]): void {
    if (this.isTurning || !this.curPet) return;
    this.isTurning = true;
    this.forms = from.map((place) => this.forms[place]);
    for (const [at, { figure }] of this.forms.entries()) {
      const { x, y, scale, opacity, zIndex } = PLACES[at];
      const moves = [
        act.moveTo(TURN_SECONDS, x, y),
        act.scaleTo(TURN_SECONDS, scale),
        act.fadeTo(TURN_SECONDS, opacity),
      ];
      figure.zIndex = zIndex;
      figure.runAction(act.parallel(...moves));
    }
    this.scheduleOnce(() => {
      this.isTurning = false;
      this.AniS();
    }, TURN_SECONDS);
  }

  private AniS(): void {
    const pets = PetM.I;
    const pet = this.curPet;
    this.dsglShow();
    if (!pet) return;
    showPetName(this.LabName, pet);
    pets.XYS(pets.petCfg(pet.IId)?.Rarity ?? 0, this.PetXXD);
    setSprite(this.PetTypr, pets.tyByql(pet.IId, pet.PetType));
    this.PetGrow.string = String(shownTalent('Grow', pet.MaxGrow));
    this.ZlS.updateFP(pets.figPt2(pet));
    showSlots(this.SKiCnt, pet, baseSlots(pet), { showName: false });
  }
}
