/*
 * Draws the battle-position window and sends what the player picks there. The shown kind `_togT`
 * selects an entry of CHOICES, whose candidates fill `listD`; `selListD` keeps one chosen key for
 * each kind, and `_pData` looks the current candidate up from these. Toggles, taps on the list and
 * the events heard in `init` end in `stSrlH`, which redraws the list, the texts and the positions.
 * The position buttons change no state here: they send a request, and an event brings the redraw.
 */
import type { Label, Node, Toggle } from '#engine';
import type { List } from '#m/cmp/List';
import { AiaMgr } from '#m/mgr/AiaMgr';
import { OpenLmtM } from '#m/mgr/OpenLmtM';
import { RoleM } from '#m/mgr/RoleM';
import { EId } from '#m/net/EId';
import { MsgToast } from '#m/ui/MsgToast';
import { UIMgr } from '#m/ui/UIMgr';
import { Views } from '#m/ui/Views';
import { WinBig } from '#m/ui/WinBig';
import { PartnerTab, PBstIm } from '#s/com/pet/v/PBstIm';
import type { ZhanLiNode } from '#s/com/ZhanLiNode';
import { FairyM } from '#s/m/fairy/FairyM';
import { FairyN } from '#s/m/fairy/FairyN';
import { PetM } from '#s/m/pet/PetM';
import { PetN } from '#s/m/pet/PetN';
import { PetAni } from '#s/m/pet/v/com/PetAni';
import { RedDot } from '#s/m/redDot/RedDot';
import { RId } from '#s/m/redDot/RId';
import { showFigure } from '#s/m/role/showFigure';
import { LineUpFn } from '../ids';
import type { BattlePlace } from './BattlePlace';
import { type Candidate, CHOICES } from './candidates';

/** `id` is a pet's species, or the id of a fairy, a hero or an alien beast. */
type Opening = [kind?: PartnerTab, id?: number, petId?: string, tab?: number];

const LINE_UP_TAB = 1;

/** The battle-position window: who fights beside the role, and the line-up for team fights. */
export class PetBSt extends WinBig {
  /**
   * The 0 for a missing `id` matters: only pets carry a `speciesId`, so in `openOn` an undefined
   * `id` would equal the undefined `speciesId` of the first fairy or hero and choose that one.
   */
  static Show(...[kind = PartnerTab.Pet, id = 0, petId = '', tab = 0]: Opening): void {
    UIMgr.I.showWindowFrameBig<PetBSt>({ prefabName: 'p/m/com/PetBSt' }, kind, id, petId, tab);
  }

  static ShowLineUp(): void {
    PetBSt.Show(PartnerTab.Pet, 0, '', LINE_UP_TAB);
  }

  tabs: Node[] = [];
  mPos!: Node;
  /**
   * Index 0 is position 1; `init`, `stSrlH` and `showPet` convert between the two.
   */
  petPos: BattlePlace[] = [];
  kindPlaces: BattlePlace[] = [];
  fvLb!: ZhanLiNode;
  toggles: Toggle[] = [];
  list!: List;
  SpriteEmpty!: Label;
  tip!: Label;

  private _togT = PartnerTab.Pet;
  /**
   * In the order of the rows on screen, since `renderCandidate` reads it by the list's index.
   */
  private listD: Candidate[] = [];
  /** The key of each kind's chosen candidate. */
  private readonly selListD = new Map<PartnerTab, Candidate['key']>();
  /**
   * Set when the page is requested, not when it exists, so that a second visit during loading does
   * not create another.
   */
  private isLineUpAsked = false;

  /**
   * Undefined while nothing is chosen, and also once the chosen key has dropped out of `listD`, as
   * when a fairy becomes part of another.
   */
  private get _pData(): Candidate | undefined {
    return this.listD.find(({ key }) => key === this.selListD.get(this._togT));
  }

  /**
   * False for pets, whose choice has no `fighter`; `showPet` compares them with each position
   * instead.
   */
  private get isFighting(): boolean {
    return !!this._pData && this._pData.key === CHOICES[this._togT].fighter?.();
  }

  override init(opening: Opening): void {
    RedDot.Add(RId.TeamUnit_Red, this.winframe.btns[LINE_UP_TAB]);
    this.winframe.showTab(LINE_UP_TAB, OpenLmtM.CalcLimit(LineUpFn.teamLineUp, false));
    showFigure(this.mPos, AiaMgr.I.getMeRoleNode(), false);
    for (const [at, place] of this.petPos.entries()) {
      UIMgr.I.clk(place.btn, () => this.placePet(at + 1), this);
      UIMgr.I.clk(place.SpriteLock, () => this.placePet(at + 1), this);
    }
    for (const place of this.kindPlaces) UIMgr.I.clk(place.btn, this.fgtOut, this);
    this.addEach([EId.On_PetAttrChg, EId.On_PetABattlePos, EId.On_Fairy_List, EId.On_RoleAttr_Change], this.stSrlH);
    this.addE(EId.On_PetBPos, this.onPetPlaced);
    if (!FairyM.I.htPetInfo) FairyN.I.sendMergeInfo();
    this.openOn(opening);
  }

  /** With `opening` the open window is asked for again, and the first argument is no tab. */
  override changeTab(tab = 0, opening?: unknown): void {
    if (Array.isArray(opening)) {
      this.openOn(opening as Opening);
      return;
    }
    for (const [at, page] of this.tabs.entries()) page.active = at === tab;
    super.changeTab(tab);
    if (tab === LINE_UP_TAB) this.showLineUp(this.tabs[tab]);
  }

  /**
   * The node's name is the number of its kind. `openOn` sets the kind before it checks the toggle,
   * so an event raised by that check finds the same number and redraws nothing.
   */
  onTog({ node }: Toggle): void {
    if (Number(node.name) !== this._togT) this.selTog(Number(node.name));
  }

  renderCandidate(item: Node, index: number): void {
    const { key, entry } = this.listD[index];
    item.name = `partner_${key}`;
    item
      .need('', PBstIm)
      .stData(this._togT, entry, this._pData?.entry, CHOICES[this._togT].fighter?.(), () => this.selEt(key));
  }

  private openOn([kind = PartnerTab.Pet, id, petId, tab = 0]: Opening): void {
    const all = CHOICES[kind].all();
    const ofSpecies = all.find(({ speciesId }) => speciesId === id);
    // A lone hero or alien beast leaves nothing to choose.
    const mayChoose = kind === PartnerTab.Fairy || all.length > 1;
    // The first pet of the species wins. Failing that, a key must equal `petId` or, where there is
    // a choice, `id`. Without a match the kind keeps its earlier choice.
    const wanted = ofSpecies ?? all.find(({ key }) => key === petId || (mayChoose && key === id));
    if (wanted) this.selListD.set(kind, wanted.key);
    this.changeTab(tab);
    this.selTog(kind);
    this.toggles[kind].isChecked = true;
  }

  private showLineUp(holder: Node): void {
    // While the first request still loads there is no page yet, and nothing happens here;
    // `callFunc` fills the page once it is created.
    const show = (page: Node | null) => page && Views.TemPrt.of(page)?.setData();
    if (this.isLineUpAsked) show(holder.getChildByName('TemPrt'));
    else UIMgr.I.createUi({ prefabName: 'p/m/temPrt/TemPrt', parent: holder, callFunc: show });
    this.isLineUpAsked = true;
  }

  private selTog(kind: PartnerTab): void {
    this._togT = kind;
    this.stSrlH();
    if (this.listD.length) this.list.scrollTo(this._pData ? this.listD.indexOf(this._pData) : 0, 0);
  }

  private selEt(key: Candidate['key']): void {
    this.selListD.set(this._togT, key);
    this.stSrlH();
  }

  /** While a position is free, the next resting pet is chosen for it. */
  private onPetPlaced(position: number): void {
    const resting = PetM.I.sort([...PetM.I.petLis]).find(({ B }) => B <= 0);
    // Position 0, the value with which `placePet` sends a pet to rest, leaves the choice alone.
    // The pet is stored even if another kind is shown, and is found when the player returns to the
    // pets.
    if (position && resting && PetM.I.gtNoCZPetCount() > 0) this.selListD.set(PartnerTab.Pet, resting.Id);
    this.stSrlH();
  }

  private stSrlH(): void {
    const choice = CHOICES[this._togT];
    this.listD = choice.all().filter(({ isUsed }) => !isUsed);
    // `listD` has to be filled first, because `_pData` searches it. Only pets get a default; for
    // the other kinds nothing is chosen until a tap or `openOn` does it.
    if (this._togT === PartnerTab.Pet && !this._pData) this.selListD.set(this._togT, this.listD.at(0)?.key ?? '');
    this.list.numItems = this.listD.length;
    this.list.updateAll();
    this.SpriteEmpty.string = this.listD.length ? '' : `暂无可出战的${choice.name}`;
    this.tip.string = `选择${choice.name}后，点击阵位上的按钮出战`;
    this.fvLb.show(RoleM.I.d.FightValue);
    for (const at of this.petPos.keys()) this.showPet(at + 1);
    // With fairy 12 chosen: if 8 fights the button reads 替换, if `fighter` gives 0 it reads 出战, and
    // if 12 itself fights there is no offer.
    const offer = this._pData && !this.isFighting && (choice.fighter?.() ? '替换' : '出战');
    for (const place of this.kindPlaces) {
      place.showPartner();
      place.offer((place.kind === choice.kind && offer) || '');
    }
  }

  private showPet(position: number): void {
    const place = this.petPos[position - 1];
    const { b: isOpen, s: condition } = PetM.I.gFlOpen(position);
    const pet = PetM.I.FgPet.find(({ B }) => B === position);
    const chosen = this._togT === PartnerTab.Pet && isOpen ? this._pData : undefined;
    place.showState(Boolean(pet), isOpen ? undefined : condition);
    const figure = place.NodeAni.need('', PetAni);
    figure.stData(pet, false);
    figure.post.active = false;
    // The label foretells what `placePet` will do. With the pet at position 2 chosen, position 2
    // offers 休息, an empty open position 出战, and one held by another pet 替换.
    place.offer(!chosen ? '' : !pet ? '出战' : pet.Id === chosen.key ? '休息' : '替换');
  }

  private placePet(position: number): void {
    const { b: isOpen, s: condition } = PetM.I.gFlOpen(position);
    const pet = PetM.I.gPById(String(this._pData?.key));
    // A locked position answers with its condition, less the first line break, and sends nothing.
    if (!isOpen) MsgToast.ShowWithColor(condition.replace('\n', ''));
    else if (pet) PetN.I.p2BtPs(pet.Id, pet.B === position ? 0 : position);
  }

  private fgtOut(): void {
    const choice = CHOICES[this._togT];
    if (this._pData && !this.isFighting) choice.sendToFight?.(Number(this._pData.key));
  }
}
