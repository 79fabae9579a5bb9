import type { Label, Node, Sprite, Toggle } from '#engine';
import { Link } from '#m/mgr/Link';
import { OpenLmtM } from '#m/mgr/OpenLmtM';
import { EId } from '#m/net/EId';
import { MsgToast } from '#m/ui/MsgToast';
import { UI_PH } from '#m/ui/UICfg';
import { UIMgr } from '#m/ui/UIMgr';
import { Views } from '#m/ui/Views';
import { LockMark } from '#s/com/LockMark';
import { BarText, type PrgBase } from '#s/com/PrgBase';
import { HeadSource } from '#s/com/pet/kinds';
import type { PetPicker } from '#s/com/pet/v/PetPicker';
import type { ZhanLiNode } from '#s/com/ZhanLiNode';
import { canPay } from '#s/m/bag/costs';
import { FuncType } from '#s/m/grade/FuncType';
import type { GA } from '#s/m/guide/events';
import { GuideM } from '#s/m/guide/GuideM';
import { RDM } from '#s/m/redDot/RDM';
import { loopOn } from '#s/uts/loopingSheet';
import { openBig } from '#s/uts/openBig';
import type { Pet2 } from '#types/proto';
import { PetEqM } from '../../equip/PetEqM';
import { BATTLE_POSITIONS, PetFn } from '../../ids';
import { DevourKind, PetTab } from '../../kinds';
import { PetM } from '../../PetM';
import { PetN } from '../../PetN';
import { badgesAt, canRiseInQuality, pillCostOf } from '../../raisingBadges';
import type { PetAni } from '../com/PetAni';
import type { PetIf } from '../com/PetIf';
import { PetPage } from '../com/PetPage';
import type { PetPry } from '../com/PetPry';
import type { QualityTabs } from '../com/QualityTabs';
import { showEvolution } from '../com/showEvolution';
import type { PetSkl } from './PetSkl';
import { PetSwap } from './PetSwap';

enum SubPage {
  figure,
  attributes,
  skills,
  equipment,
}

const EQUIPMENT_PAGE = 'p/m/pet/com/PetEqP';
const PARK_FUNCTIONS = [11_006, 11_009];
const SHOWN_PET = 1;
/** The guide of the pet function teaches feeding with this type, and fighting with any other. */
const FEEDING_GUIDE = 2;

const equipmentChanges = () => [
  EId.On_PetEquip_OneKeyTakeOffSuccess,
  EId.On_PetEquip_WearSuccess,
  EId.On_PetEquip_TakeOffSuccess,
  EId.On_PetEquip_OneKeyWearSuccess,
  EId.On_S2CPetEquipBuild,
  EId.On_S2CPetEquipStarUp,
  EId.On_S2CPetEquipQualityUp,
];

/** The main page of the pet window: the list, the current pet, and the ways to all else. */
export class PetLnS extends PetPage {
  picker!: PetPicker;
  qualities!: QualityTabs;
  figure!: PetAni;
  plate!: PetIf;
  power!: ZhanLiNode;
  awakening!: Sprite;
  subTabs: Toggle[] = [];
  subPages: Node[] = [];
  attributes!: PetPry;
  skills!: PetSkl;
  exp!: PrgBase;
  summary!: Label;
  /** Hidden without a pet, and the other way round. */
  needPet: Node[] = [];
  noPet!: Node;
  btnFight!: Node;
  fightText!: Label;
  btnRaise!: Node;
  btnForge!: Node;
  btnPill!: Node;
  pillGlow!: Node;
  btnEvolve!: Node;
  equipmentDot!: Node;

  curPage = 0;
  curpls: Pet2[] = [];
  private cursel = SubPage.figure;
  private topThreeNoBattleIds: string[] = [];
  private asksEquipment = false;

  get curdat(): Pet2 | undefined {
    return PetM.I.viewed;
  }

  override onLoad(): void {
    super.onLoad();
    this.picker.look = ({ IsNew }, parma) => ({
      isSrc: HeadSource.PetList,
      parma,
      param2: this.topThreeNoBattleIds,
      showNew: IsNew === 1,
    });
    this.picker.onChange = ([pet]) => this.chgDat(pet);
    this.qualities.onChoose = (quality) => this.choosePage(quality);
    // The marked tab tells of no change, but leads back to the first pet.
    for (const [quality, { node }] of this.qualities.toggles.entries())
      UIMgr.I.clk(node, () => quality === this.curPage && this.choosePage(quality), this);
    this.addE(EId.On_RedDot_State_Change, this.Pyred);
    this.addE(EId.On_Pet_Update, this.uptLit);
    this.addE(EId.On_PetAttrChg, this.follow);
    this.addEach(equipmentChanges(), this.drawPet);
    loopOn(this.pillGlow, 'e/pet/ui_8058', 11);
    LockMark.Add(FuncType.PetEquip, this.subTabs[SubPage.equipment].node);
  }

  override onEnable(): void {
    PetM.I.keepViewed();
    // Another page may have stepped to a pet that the filter hides.
    if (this.curPage !== this.curdat?.Q) this.curPage = 0;
    super.onEnable();
    this.picker.reveal();
    this.see();
  }

  override start(): void {
    this.guide([...this.Do(0), ...this.Do(1)]);
  }

  draw(): void {
    this.uptLit();
  }

  uptLit(): void {
    if (!this.listOf(this.curPage).length) this.curPage = 0;
    this.curpls = this.listOf(this.curPage);
    const resting = this.listOf(0).filter(({ B }) => !B);
    this.topThreeNoBattleIds = resting.slice(0, BATTLE_POSITIONS.length).map(({ Id }) => Id);
    this.qualities.setTMD(this.curPage);
    // The viewed pet stays, also where it has just outgrown the chosen quality.
    this.picker.keepsOne = this.curpls.some(({ Id }) => Id === PetM.I.viewedId);
    this.picker.show(this.curpls, [PetM.I.viewedId]);
    this.drawPet();
  }

  /** Before a released pet goes: the next of the list takes its place. With the only pet the window closes. */
  selectAfter(petId: string): void {
    const at = this.curpls.findIndex(({ Id }) => Id === petId);
    if (PetM.I.petLis.length <= 1) Views.Pet.I?.colse();
    else if (at >= 0) PetM.I.viewedId = this.curpls[(at + 1) % this.curpls.length].Id;
  }

  chgDat(pet: Pet2): void {
    PetM.I.viewedId = pet.Id;
    this.picker.keepsOne = true;
    this.see();
    this.drawPet();
  }

  Pyred(): void {
    const pet = this.curdat;
    if (!pet || !this.node.activeInHierarchy) return;
    this.btnRaise.need('img_hongdian').active = RDM.I.isRed(badgesAt(pet.B).all);
    this.btnFight.need('red').active = PetM.I.RedPetTX(pet);
    this.btnPill.need('red').active = pet.B > 0 && canPay(pillCostOf(pet));
    this.updateEquipRedDot();
    this.picker.list.updateAll();
  }

  updateEquipRedDot(): void {
    const pet = this.curdat;
    if (!pet) return;
    this.equipmentDot.active = pet.B > 0 && PetEqM.I.getPetHasBestEquipParts(pet.Id, true).length > 0;
    this.btnForge.need('red').active = pet.B > 0 && PetEqM.I.hasEquipRedDot(pet);
    this.power.updateFP(PetM.I.figVaS(pet.Id));
  }

  Do(step: number): GA[] {
    const frame = Views.Pet.I?.winframe;
    const guide = this.guided;
    if (guide === PetFn.devour) return step ? [] : [{ Node: frame?.btns[PetTab.devour], tips: '吞噬' }];
    if (guide !== FuncType.Pet && guide !== PetFn.wash) return [];
    if (step) return [{ Node: frame?.btn_back, tips: '返回', NCom: true }];
    const type = guide === FuncType.Pet && GuideM.I.getZT()?.GuideType;
    return [
      type && type !== FEEDING_GUIDE ? { Node: this.btnFight, tips: '出战' } : { Node: this.btnRaise, tips: '培养' },
    ];
  }

  onSubTab({ node }: Toggle): void {
    const page = Number(node.name);
    if (page === this.cursel) return;
    const isOpen = page !== SubPage.equipment || OpenLmtM.CalcLimit(FuncType.PetEquip);
    if (isOpen) this.cursel = page;
    this.subTabs[this.cursel].isChecked = true;
    this.drawPet();
  }

  /** Into the first free position; with none, the player chooses whom it replaces. */
  fight(): void {
    const pets = PetM.I;
    const pet = this.curdat;
    if (!pet) return;
    const free = BATTLE_POSITIONS.find((at) => pets.gFlOpen(at).b && !pets.FgPet.some(({ B }) => B === at));
    if (pet.B) PetN.I.p2BtPs(pet.Id, 0);
    else if (free) PetN.I.p2BtPs(pet.Id, free);
    else PetSwap.Show(pet.Id);
  }

  cultivate(): void {
    if (this.curdat) Views.PYang.Show();
    else MsgToast.ShowWithColor('先获取宠物吧');
  }

  capture(): void {
    if (PARK_FUNCTIONS.every((id) => OpenLmtM.CalcLimit(id))) openBig(UI_PH.ZooP);
  }

  recycle(): void {
    if (OpenLmtM.CalcLimit(PetFn.recycling)) Views.PetTrf.Show();
  }

  forge(): void {
    if (this.curdat && OpenLmtM.CalcLimit(FuncType.PetDuanZao)) PetEqM.I.showDuanZao(this.curdat);
  }

  codex(): void {
    Views.PetCrd.Show();
  }

  positions(): void {
    Views.PetBSt.Show(0, 0, this.curdat?.Id);
  }

  showInChat(): void {
    if (this.curdat) Views.PrbShw.Show(SHOWN_PET, this.curdat.IId, this.curdat.Id, { x: -272, y: 98 });
  }

  details(): void {
    if (this.curdat) Views.PetDtl.Show({ petData: this.curdat }, false);
  }

  release(): void {
    if (this.curdat) Views.PetFre.Ask(this.curdat);
  }

  usePill(): void {
    if (this.curdat) Views.TunDtl.Show(DevourKind.pill, this.curdat);
  }

  evolve(): void {
    Link.I.To(FuncType.DSGL, this.curdat?.IId);
  }

  private choosePage(quality: number): void {
    this.curPage = quality;
    PetM.I.viewedId = this.listOf(quality)[0]?.Id ?? '';
    this.draw();
    this.picker.reveal();
    this.see();
  }

  /** A quality of which no pet is left gives way to all. */
  private follow(): void {
    if (this.node.activeInHierarchy && !this.listOf(this.curPage).length) this.choosePage(0);
    else this.see();
  }

  /** A pet is new until it has been looked at. */
  private see(): void {
    const pet = this.curdat;
    if (pet?.IsNew && this.node.activeInHierarchy) PetN.I.RePMak(pet.Id);
  }

  private listOf(quality: number): Pet2[] {
    return PetM.I.sort(quality ? PetM.I.ptByql(quality) : [...PetM.I.petLis]);
  }

  private drawPet(): void {
    const pet = this.curdat;
    for (const node of this.needPet) node.active = Boolean(pet);
    for (const [page, node] of this.subPages.entries()) node.active = Boolean(pet) && page === this.cursel;
    this.noPet.active = !pet;
    this.btnPill.active = !!pet && canRiseInQuality(pet) && OpenLmtM.CalcLimit(PetFn.devour, false);
    showEvolution(this.btnEvolve, pet?.IId);
    if (!pet) return;
    this.figure.stData(pet);
    this.plate.init(pet);
    this.awakening.node.active = this.cursel === SubPage.figure && pet.Awaken > 0;
    PetM.I.petAwkSpr(this.awakening, pet.Awaken, 1);
    this.fightText.string = pet.B ? '休息' : '出战';
    if (this.cursel === SubPage.figure) this.drawSummary(pet);
    else if (this.cursel === SubPage.attributes) this.attributes.stData(pet);
    else if (this.cursel === SubPage.skills) this.skills.stData(pet);
    else this.drawEquipment();
    this.Pyred();
  }

  private drawSummary(pet: Pet2): void {
    const { b: isAtStageEnd, e } = PetM.I.gNLvEx(pet);
    this.exp.uptPrg(isAtStageEnd ? e : pet.E, e, BarText.Share);
    this.summary.string = `攻击 ${pet.A}　　防御 ${pet.D}　　生命 ${pet.H}`;
  }

  private drawEquipment(): void {
    const parent = this.subPages[SubPage.equipment];
    const fill = () => this.curdat && Views.PetEqP.of(parent.children[0])?.stData(this.curdat);
    if (this.asksEquipment) fill();
    else UIMgr.I.createUi({ prefabName: EQUIPMENT_PAGE, parent, callFunc: fill });
    this.asksEquipment = true;
  }
}
