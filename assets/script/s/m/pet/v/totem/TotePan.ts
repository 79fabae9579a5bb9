import { Label, type Node, Sprite } from '#engine';
import type { List } from '#m/cmp/List';
import { RoleM } from '#m/mgr/RoleM';
import { EId } from '#m/net/EId';
import { CmpBse } from '#m/ui/CmpBse';
import { setTap, showEach } from '#m/ui/cells';
import { MsgToast } from '#m/ui/MsgToast';
import { Views } from '#m/ui/Views';
import { getBorderImg } from '#m/uts/pictures';
import { showDarkRainBow, showFlatName } from '#m/uts/rainbow';
import { SetGrey, setSprite, setState } from '#m/uts/sprites';
import { Attribute } from '#s/com/attr/AttrModel';
import type { BgItem } from '#s/com/item/BgItem';
import { showShimmer } from '#s/com/item/shimmer';
import type { ZhanLiNode } from '#s/com/ZhanLiNode';
import { ensureOne } from '#s/m/bag/costs';
import type { S2CTotemUnlock, TotemPet } from '#types/proto';
import { PetM } from '../../PetM';
import { PetN } from '../../PetN';
import { TotemArranging } from '../../totem/ids';
import type { OpeningCondition, SlotPet, Totem } from '../../totem/totemRules';
import { TmMyPn } from './TmMyPn';
import { TmPtSl } from './TmPtSl';
import { ToteFul } from './ToteFul';
import { ToteHed } from './ToteHed';
import { gearAttrs, gearOf, showTotem } from './totemLook';

const MET = '#12a710';
const UNMET = '#FF4242';
const INACTIVE = '#ab9495';

const mirrored = (...rows: [x: number, y: number][]) =>
  rows.flatMap(([x, y]) => [
    { x: -x, y },
    { x, y },
  ]);

/** By the number of slots. */
const posList: Record<number, { x: number; y: number }[] | undefined> = {
  2: mirrored([272, 72]),
  4: mirrored([228, 185], [228, -32]),
  6: mirrored([210, 240], [260, 72], [210, -95]),
  8: mirrored([178, 260], [249, 136], [249, -3], [178, -130]),
};

/** The totem page: the list, and the chosen totem with its slots and its condition or power steps. */
export class TotePan extends CmpBse {
  m_scroll!: List;
  toteName!: Label;
  batNode!: ZhanLiNode;
  toTeAni!: Node;
  /** Its first child is the pattern of a slot. */
  addList!: Node;
  fulingBtn!: Node;
  totemLev!: Label;
  gearPlate!: Node;
  upBtnList: Node[] = [];
  lockPan!: Node;
  keyItem!: BgItem;
  lockLab!: Label;
  unlockBtn!: Node;
  unlockPan!: Node;
  steps!: Node;

  private _totemLi: Totem[] = [];
  private _deToTemId = 0;

  private get totem(): Totem | undefined {
    return this._totemLi.find(({ TotemId }) => TotemId === this._deToTemId);
  }

  override onLoad(): void {
    const { On_PetToTe_SFamy, On_PetToTeChange, On_FamPetToTeUpd, On_Pet2Devour, On_PetTotemGearUp } = EId;
    this.addEach([On_PetToTe_SFamy, On_PetToTeChange, On_FamPetToTeUpd, On_Pet2Devour], this.refresh);
    this.addEach([On_PetTotemGearUp, EId.On_RoleAttr_Change], this.refresh);
    this.addE(EId.On_Bag_Item_Change, this.onBag);
    this.addE(EId.On_PetToTeUnlock, this.onOpened);
  }

  override onEnable(): void {
    if (RoleM.I.d.FamilyId) PetN.I.s_famInfo();
    this.select(this._deToTemId);
  }

  select(totemId: number): void {
    this._deToTemId = totemId;
    this.refresh();
    this.reveal(0.2);
  }

  renderRow(row: Node, index: number): void {
    const totem = this._totemLi[index];
    const ground = row.need('bg', Sprite);
    const icon = row.need('icon', Sprite);
    row.name = `totem${totem.TotemId}`;
    showDarkRainBow(totem.TotemName, row.need('name', Label), totem.TotemQuality);
    setSprite(ground, getBorderImg(totem.State && totem.TotemQuality));
    setSprite(icon, `i/m/pet/${totem.TotemPicID}`);
    for (const sprite of [ground, icon]) setState(sprite, !totem.State);
    showShimmer(row.need('border'), totem.State && totem.TotemQuality);
    row.need('desc', Label).string = totem.State ? '' : totem.UnlockDesc;
    row.need('sel').active = totem === this.totem;
    row.need('red').active = totem.RedS || totem.RedSS;
    setTap(row, () => {
      this._deToTemId = totem.TotemId;
      this.refresh();
    });
  }

  unlock(): void {
    const { itemId, itemNum = 0 } = this.totem?.UnLimitInfo ?? {};
    if (!itemId || ensureOne({ id: itemId, num: itemNum })) PetN.I.s_toteUnlcok(this._deToTemId, { quiet: false });
  }

  fill(): void {
    PetN.I.s_toteAutoChange(this._deToTemId, TotemArranging.Fill);
  }

  improve(): void {
    PetN.I.s_toteAutoChange(this._deToTemId, TotemArranging.Improve);
  }

  takeAllDown(): void {
    PetN.I.s_toteAutoChange(this._deToTemId, TotemArranging.Clear);
  }

  showHelpPets(): void {
    TmMyPn.Show();
  }

  openFuLing(): void {
    ToteFul.Show(this._deToTemId);
  }

  /** A totem that can be opened by now has moved up in the list. */
  private onBag(): void {
    const before = this.totem;
    this.refresh();
    if (before && !before.State && !before.RedS && this.totem?.RedS) this.reveal(0.1);
  }

  private reveal(seconds: number): void {
    if (this.totem) this.m_scroll.scrollTo(this._totemLi.indexOf(this.totem), seconds);
  }

  private refresh(): void {
    if (!this.node.activeInHierarchy) return;
    this._totemLi = PetM.I.gToTeList();
    const totem = this.totem ?? this._totemLi.at(0);
    this._deToTemId = totem?.TotemId ?? 0;
    this.m_scroll.numItems = this._totemLi.length;
    this.m_scroll.updateAll();
    if (!totem) return;
    showFlatName(totem.TotemName, this.toteName, totem.TotemQuality);
    showTotem(this.toTeAni, totem);
    this.showAddLi(totem);
    this.lockPan.active = !totem.State;
    this.unlockPan.active = this.gearPlate.active = this.fulingBtn.active = totem.State > 0;
    this.totemLev.string = String(gearOf(totem));
    this.fulingBtn.need('red').active = totem.RedSS;
    if (totem.UnLimitInfo) this.showCondition(totem.UnLimitInfo);
    else this.showSteps(totem);
    this.showFv(totem);
  }

  private onOpened({ TotemId }: S2CTotemUnlock): void {
    this.select(TotemId);
    const row = PetM.I.gTotemCfgId(TotemId);
    if (row) Views.DSnGet.ShowWith((popup) => popup.showTote(row));
  }

  private showAddLi(totem: Totem): void {
    const places = posList[totem.MaxPetNum] ?? [];
    const { TotemPets = [], TotemPowers = [] } = totem.UnTotemInfo ?? {};
    const step = PetM.I.gPowerLimicfg(TotemPowers, totem.PowerList);
    this.addList.active = places.length > 0;
    showEach(this.addList, places, (cell, place, at) => {
      const slot = Object.assign(cell, place, { name: `slot${at + 1}` });
      const placed = TotemPets.find(({ Pos }) => Pos === at + 1);
      const pet = placed && this.showPetHead(placed, slot.need('info'));
      slot.need('info').active = Boolean(pet);
      slot.need('suo').active = !totem.State;
      slot.need('add').active = totem.State > 0 && !pet;
      slot.need('red').active = totem.State > 0 && totem.RedS && PetM.I.gPetRedState(pet, step, totem.PowerList);
      setTap(slot, () => (totem.State ? TmPtSl.Show(totem, at + 1) : MsgToast.Show('该图腾未解锁')));
    });
    const isFull = TotemPets.length >= totem.MaxPetNum;
    const offered = [totem.RedS && !isFull, totem.RedS && isFull, !totem.RedS && TotemPets.length > 0];
    for (const [at, button] of this.upBtnList.entries()) button.active = totem.State > 0 && offered[at];
  }

  private showPetHead({ PetId, OwnerUserId }: TotemPet, info: Node): SlotPet | undefined {
    const lent = OwnerUserId === RoleM.I.userID ? undefined : PetM.I.gPetDByFam(PetId);
    const pet = OwnerUserId === RoleM.I.userID ? PetM.I.gPById(PetId) : lent;
    if (pet) info.need('head', ToteHed).init(pet, { state: 1, showName: '' });
    info.need('bg/name', Label).string = lent?.ShowName ?? RoleM.I.getAreaNick2();
    return pet;
  }

  private showCondition({ desc = '', itemId, itemNum, hasNum, State = false }: OpeningCondition): void {
    this.keyItem.node.active = Boolean(itemId);
    if (itemId) this.keyItem.fill({ IId: itemId, N: itemNum });
    this.lockLab.string = itemId ? `${hasNum}/${itemNum}` : desc;
    this.lockLab.node.color = State ? MET : UNMET;
    SetGrey(this.unlockBtn, !State);
    this.unlockBtn.need('red').active = State;
  }

  private showSteps({ PowerList, UnTotemInfo }: Totem): void {
    showEach(this.steps, PowerList, (cell, step, at) => {
      const { IsActive = 0, PetNum = 0 } = UnTotemInfo?.TotemPowers[at] ?? {};
      const row = Object.assign(cell, { name: `step${at}` });
      const attr = step.AttrInfo.attrs.map(({ name, value }) => `${name}+${value}   `).join('');
      setSprite(row.need('state', Sprite), `i/com/b/ui_kfbz_bm_dian0${IsActive ? 1 : 2}`);
      for (const [name, text] of Object.entries({ desc: step.Desc, pro: `（${PetNum}/${step.PetNum}）`, attr })) {
        row.need(name, Label).string = text;
        row.need(name).color = IsActive ? MET : INACTIVE;
      }
    });
  }

  private showFv(totem: Totem): void {
    const active = totem.PowerList.filter((_, at) => totem.UnTotemInfo?.TotemPowers[at]?.IsActive);
    const sets = [
      Attribute.Sum(active.map(({ AttrInfo }) => AttrInfo)),
      gearAttrs(totem, gearOf(totem)) ?? new Attribute(),
    ];
    this.batNode.show(sets[0].fightValue + sets[1].fightValue, () =>
      Views.AttrDetail.Show(sets, '为角色加成属性', ['图腾之力属性', '图腾附灵属性']),
    );
  }
}
