import { Config, type Keyed, rowsOf } from '#m/cfg/Config';
import { indexRows } from '#m/cfg/table';
import { withSlots } from '#m/mgr/RoleCollections';
import { RoleM } from '#m/mgr/RoleM';
import { Views } from '#m/ui/Views';
import { single } from '#m/uts/single';
import { Attribute } from '#s/com/attr/AttrModel';
import { CEquipM, EquipFuncId } from '#s/com/equip/CEquipM';
import { type HeldItem, isWhole, wrapItem } from '#s/m/bag/ItemData_C';
import { WORN } from '#s/m/bag/itemKinds';
import { Fairy_State, FairyM } from '#s/m/fairy/FairyM';
import type { FairyEntry, SkillLevel } from '#s/m/fairy/records';
import { skillLevels } from '#s/m/fairy/skills';
import { FayBoyM } from '#s/m/fayBoy/FayBoyM';
import { Sex } from '#s/m/fayBoy/ids';
import * as kidSkills from '#s/m/fayBoy/skills';
import { FuncType } from '#s/m/grade/FuncType';
import { HdBoM } from '#s/m/hdBook/HdBoM';
import { HERO_STATUS, HeroM, type ThreeSlots } from '#s/m/hero/HeroM';
import { viewedOwner } from '#s/m/hero/HeroOwner';
import { HERO_ATTR_TITLES, heroAttrs, heroFightValue, heroSkinsAttr } from '#s/m/hero/heroAttrs';
import { passiveLevel } from '#s/m/hero/rules';
import { powerStepsOf, type Totem } from '#s/m/pet/totem/totemRules';
import { RahiM } from '#s/m/rahi/RahiM';
import { alienAttrs } from '#s/m/rahi/rahiAttrs';
import { BeastM } from '#s/m/role/beast/BeastM';
import { WZTZM } from '#s/m/role/WZTZ/WZTZM';
import { SkillM } from '#s/m/skill/SkillM';
import * as soulRows from '#s/m/swordH/rows';
import * as souls from '#s/m/swordH/rules';
import { FlyUpM } from '#s/m/xiuXan/FlyUpM';
import type { MechaOwner } from '#s/m/yanJia/records';
import * as mechaRows from '#s/m/yanJia/rows';
import * as mecha from '#s/m/yanJia/rules';
import type * as msg from '#types/proto';
import { Msg } from '#types/proto';
import { type Appearances, appearancesOf } from './appearances';
import { coreText } from './coreText';
import { stEeqD } from './equipDetail';
import { ViewedGhosts } from './ViewedGhosts';
import { ViewedLine } from './ViewedLine';
import { raisedGearValue, soulAttrs, soulFightValue } from './worths';

/** Outlives the models, of which each viewed player gets a new one. */
class Viewing {
  model = new PInfoM(0);
}

/**
 * The records of the viewed player, and what the pages ask about them. The rules are those of the own role's models:
 * `kings`, `beasts` and the like are instances of these, filled with this player's records.
 */
export class PInfoM extends ViewedLine {
  static override get I(): PInfoM {
    return single(Viewing).model;
  }

  static override T(type: number): ViewedLine {
    return PInfoM.I.lineOf(type);
  }

  static override get UserGrade(): Keyed<msg.UserGrade> {
    return PInfoM.I.grades;
  }

  /** Drops all that is known of the last player; replies about anyone else are ignored from here on. */
  static view(userId: number): void {
    single(Viewing).model = new PInfoM(userId);
    HeroM.I.viewed = viewedOwner({});
  }

  /** The card's record, and the role that it makes. */
  user = new Msg.S2COwnerInfo();
  userInfo = RoleM.I.GetUser(this.user);
  otherTTTeamInfo: { team1: msg.TTBattleSet[]; team2: msg.TTBattleSet[] } | null = null;

  readonly ItemData2ItemData_C = wrapItem;
  readonly stEeqD = stEeqD;
  /** By instance id: the pieces, stones and souls of all replies. */
  private readonly items = new Map<string, HeldItem>();
  private readonly itemOf = (instanceId: string) => this.items.get(instanceId) ?? null;

  constructor(readonly userId: number) {
    super();
  }

  setUser(record: msg.S2COwnerInfo): void {
    this.user = record;
    this.userInfo = RoleM.I.GetUser(record);
  }

  getUInfo(): RoleM {
    return this.userInfo;
  }

  gFlyLv(): string {
    return FlyUpM.I.stageText(this.userInfo.d.FeiShengId) || '未飞升';
  }

  // Items

  setGradeEqp(items: readonly msg.ItemData[]): void {
    for (const item of items.map(wrapItem)) if (isWhole(item)) this.items.set(item.itemData.Id, item);
  }

  getItemDataById(instanceId = ''): HeldItem | null {
    return this.itemOf(instanceId);
  }

  /** By part. */
  getEquipedDataByType(type: number): Keyed<HeldItem> {
    const worn = this.piecesOf(type).filter(({ itemData }) => itemData.Pos === WORN);
    return Object.fromEntries(worn.map((piece) => [piece.cfg_Item.EquipPart, piece]));
  }

  getItemDataByUnequiped(type: number, part: number): HeldItem[] {
    return this.piecesOf(type).filter(({ itemData, cfg_Item }) => itemData.Pos !== WORN && cfg_Item.EquipPart === part);
  }

  private piecesOf(type: number): HeldItem[] {
    return [...this.items.values()].filter(({ cfg_Item }) => cfg_Item.ObjType === type);
  }

  // What follows the card

  infoEqp: msg.S2COtherInfoEquip | null = null;
  pets: msg.S2COtherInfoPet | null = null;
  _skinLst: Appearances = {};

  equip(gear: msg.S2COtherInfoEquip): void {
    this.infoEqp = gear;
    this.setGradeEqp([...gear.Items, ...gear.KingItems]);
    this.setData(gear.PlayerKingEquips);
  }

  pet(pets: msg.S2COtherInfoPet): void {
    this.pets = pets;
  }

  allFv({ Skins }: msg.S2COtherInfoFV): void {
    this.getSkinLst(Skins, this.userInfo);
  }

  getSkinLst(entries: readonly msg.WornSkin[], { d }: RoleM): void {
    this._skinLst = appearancesOf(entries, d);
  }

  // Lines and skins

  readonly grades: Keyed<msg.UserGrade> = {};
  UserSkinMap: Keyed<msg.UserSkin> = {};
  readonly skinExtData: Keyed<msg.SkinsExtData> = {};
  /** The lines on their way whose replies are to open nothing. */
  readonly fetching = new Set<number>();
  private readonly lines: Keyed<ViewedLine> = {};

  lineOf(type: number): ViewedLine {
    this.lines[type] ??= new ViewedLine(type, this);
    return this.lines[type];
  }

  setUserGrade({ GradeId, Grade }: msg.S2COtherInfoGradeInfo): void {
    this.grades[GradeId] = Grade ?? undefined;
  }

  setUserSkinInfo(skins: readonly msg.UserSkin[]): void {
    for (const skin of skins) this.UserSkinMap[skin.Id] = skin;
  }

  gSkin(skinId: number): msg.UserSkin | undefined {
    return this.UserSkinMap[skinId];
  }

  resetSkin(): void {
    this.UserSkinMap = {};
  }

  /** A skin has one extension, of whatever kind, so one map serves all. */
  UserAllSkinExtUp(records: readonly msg.SkinsExtData[]): void {
    for (const record of records) this.skinExtData[record.Id] = record;
  }

  getExtUp(): msg.SkinsExtData[] {
    return rowsOf(this.skinExtData);
  }

  gUserSkinExtD(skinId: number, _type = 0): msg.SkinsExtData | undefined {
    return this.skinExtData[skinId];
  }

  // Totems

  gTotemInfos: readonly msg.TotemInfo[] = [];

  setTotemInfo(totems: readonly msg.TotemInfo[]): void {
    this.gTotemInfos = totems;
  }

  /** Copies of the rows, the best first. */
  gToTeList(): Totem[] {
    return Config.I.Cfg_Pet_Totem.flatMap((row) => {
      const info = this.gTotemInfos.find(({ TotemId }) => TotemId === row.TotemId);
      if (!info) return [];
      const { TotemId, Gear, TotemPowers, TotemPets } = info;
      const UnTotemInfo = { TotemId, Gear, TotemPowers, TotemPets: TotemPets.toSorted((a, b) => a.Pos - b.Pos) };
      return { ...row, UnTotemInfo, State: 1, PowerList: powerStepsOf(TotemId), RedS: false, RedSS: false };
    }).sort((a, b) => b.TotemQuality - a.TotemQuality);
  }

  // The equipment of the merged fairy, the mecha and the heroes

  readonly gear = Object.assign(new CEquipM(), { itemOf: this.itemOf });
  readonly sEquipData = (record: msg.EquipInfo) => this.gear.sEquipData(record);
  readonly gEquip = (funcId: number, objId = 0) => this.gear.gEquip(funcId, objId);
  readonly gPetAPartEquip = (part: number) => this.gear.gPartEquip(part, EquipFuncId.TXHT);
  readonly gPartFV = (part: number) => this.gear.gPartFV(part);
  readonly gPartStone = this.gear.gPartStone;
  readonly gStoneNeedQ = this.gear.gStoneNeedQ;

  gEquipedDataByIId(itemId: number): HeldItem | undefined {
    return [...this.items.values()].find(({ itemData }) => itemData.IId === itemId && itemData.Pos === WORN);
  }

  // Fairies

  getPetAInfo = new Msg.S2COtherPetAInfo();
  /** Only those in battle. */
  Fair_List_Arr: FairyEntry[] = [];
  readonly setSkillInfo = (skill: SkillLevel, fairyId: number) => FairyM.I.setSkillInfo(skill, fairyId);
  readonly setSkillInfoTXHT = (skill: SkillLevel, formId = 0) => FairyM.I.setSkillInfoTXHT(skill, formId);

  get getPetAMInfo(): msg.PetAMerge {
    return this.getPetAInfo.PetAMerge ?? new Msg.PetAMerge();
  }

  /** The merged fairy's own record. */
  get HTFormList(): msg.PetA | null {
    return this.getPetAInfo.P.find(({ P }) => P?.M)?.P ?? null;
  }

  setAllFairInfo(reply: msg.S2COtherPetAInfo): void {
    this.getPetAInfo = reply;
    this.setFairListInfo(reply.P);
    this.setGradeEqp(reply.Equips);
    this.lineOf(FuncType.FairyCx).setGdSkin(reply.SkinId);
    for (const record of reply.EquipAllData) this.sEquipData(record);
  }

  setFairListInfo(fairies: readonly msg.UserPetA[]): void {
    this.Fair_List_Arr = Config.I.Cfg_PetA_Data.flatMap((Cfg_Item) => {
      const Get_Item = fairies.find(({ P }) => P?.Id === Cfg_Item.PetAId && P.B)?.P;
      return Get_Item ? { Get_Item, Cfg_Item, State_Type: Fairy_State.F_Fight } : [];
    });
  }

  getFairySkill({ Cfg_Item, Get_Item }: FairyEntry) {
    return { Skills: skillLevels(Cfg_Item, Get_Item).map((skill) => this.setSkillInfo(skill, Cfg_Item.PetAId)) };
  }

  // Fairy boys and their toys

  readonly kids = new FayBoyM();
  kidsInfo = new Msg.S2COtherKidsInfo();
  curBookDatL: Keyed<msg.PhotoBook> = {};
  /** The fairy boy whose skins the skin window shows. */
  private _belong = 0;

  readonly getFBoy = () => this.kidsInfo.CurKidBoy;
  readonly getFGrl = () => this.kidsInfo.CurKidGirl;
  readonly getBoySk = () => this.kidsInfo.CurKidBoySkinId;
  readonly getGrSk = () => this.kidsInfo.CurKidGirlSkinId;
  readonly getMstLv = () => this.kidsInfo.ToyMasterLev;
  readonly getToyFv = () => this.kidsInfo.ToyFv;
  readonly getBoyAlFv = () => this.kidsInfo.Fv;
  readonly gSkinId1 = (sex: Sex) => (sex === Sex.boy ? this.getBoySk() : this.getGrSk());
  readonly gPartner = (type: number, id: number) => this.kids.gPartner(type, id);
  readonly gPartnerCfg = this.kids.gPartnerCfg;
  readonly gPartnerSk = (id: number, kind = 0) => this.kids.gPartnerSk(id, kind);
  readonly gSkillBySkin = (skinId: number) => kidSkills.skinSkills(skinId, this.gSkin(skinId)?.L ?? 0);
  readonly gFayPassiveSkill = kidSkills.gFayPassiveSkill;
  readonly gSkMaxLv1 = kidSkills.gSkMaxLv;
  readonly gToyMaster = (level: number, stars: number) => this.kids.toyMaster.gToyMaster(level, stars, this.userInfo.d);
  readonly gStarNumByClass = (cardClass: number) => HdBoM.I.gStarNumByClass(cardClass, this.curBookDatL);
  readonly gtBookDat = (cardId: number, star: number, strength = 0) => HdBoM.I.gtBookDat(cardId, star, strength);

  setKids(reply: msg.S2COtherKidsInfo): void {
    this.kidsInfo = reply;
    this.kids.partnerAll(reply.P);
    this.kids.stDrugBsD(reply.DrugBase);
    this.kids.toyMasterLevel = reply.ToyMasterLev;
    this.curBookDatL = indexRows(reply.T, {}, 'Id');
  }

  setBelong(partnerId: number): void {
    this._belong = partnerId;
  }

  getBelong(): number {
    return this._belong;
  }

  /** The cards that the player has, of every class. What the viewer's bag could do with them does not sort them. */
  gtBookL() {
    return rowsOf(this.curBookDatL)
      .flatMap(({ Id, L, SL }) => this.gtBookDat(Id, L, SL) ?? [])
      .sort((a, b) => +b.act - +a.act || b.q - a.q || b.id - a.id);
  }

  // The mecha

  _yjId = 0;
  BHGetData: msg.S2CGetYanJiaSoldierSoulData | null = null;
  curSuit_sel = 0;
  curEquit_sel = 0;
  curCore_sel = 0;
  outSuit_Jump = false;

  readonly mechaOwner: MechaOwner = {
    mechaId: () => this._yjId,
    record: () => this.gEquip(EquipFuncId.YJXT),
    worn: (slot) => this.getEquipedDataByType(FuncType.YanJa)[slot] ?? null,
    spare: (slot) => this.getItemDataByUnequiped(FuncType.YanJa, slot),
    count: () => 0,
    casting: () => this.gUserSkinExtD(this.getYJSkinId()),
    soldierSouls: () => this.BHGetData,
  };

  readonly getYJId = () => this._yjId;
  readonly getYJSkinId = () => this.lineOf(FuncType.YanJa).gradeSkin;
  readonly gYJEquip = mechaRows.gYJEquip;
  readonly gYJSuitAttr = mechaRows.gYJSuitAttr;
  readonly gYJCoreAttr = mechaRows.gYJCoreAttr;
  readonly gDesc = (_core: unknown, star: Parameters<typeof coreText>[0]) => coreText(star);
  readonly gSuitInfo = mecha.gSuitInfo.bind(null, this.mechaOwner);
  readonly sortCoreList = mecha.sortCoreList.bind(null, this.mechaOwner);
  readonly gYJAttr = mecha.gYJAttr.bind(null, this.mechaOwner);
  readonly gActiveSkill = mecha.gActiveSkill.bind(null, this.mechaOwner);
  readonly gBHAnyData = mecha.gBHAnyData.bind(null, this.mechaOwner);
  readonly gMinId = mecha.gMinId.bind(null, this.mechaOwner);
  readonly gCoreAddSkillLv = mecha.gCoreAddSkillLv.bind(null, this.mechaOwner);
  readonly gMinQuality = () => mecha.shownMecha(this.mechaOwner)?.Quality ?? 1;

  // Heroes

  heroSaintData = new Msg.S2COtherHeroInfo();
  heroOwner = viewedOwner({});
  /** The hero that the hero pages show. */
  curHeroId = 1;

  readonly gHero = (heroId: number) => this.heroOwner.heroOf(heroId);
  readonly gHeroCfg = (heroId: number) => Config.I.Cfg_Hero[heroId];
  readonly gBond = (heroId: number) => HeroM.I.gBond(heroId);
  readonly gPSkillLv = (heroId: number, skillId: number) => passiveLevel(this.gHero(heroId), skillId);
  readonly getBondInfo = (bondId: number) => this.heroSaintData.PlayerHeroBond.find(({ BondId }) => BondId === bondId);
  readonly getAchiInfo = () => this.heroSaintData.PlayerHeroAchi;
  readonly isBondActive = (bondId: number) => this.getBondStatus(bondId) !== HERO_STATUS.UNUSE;

  /** Also makes this player the one whom the hero model's `other` means. */
  sHeroList(reply: msg.S2COtherHeroInfo): void {
    const { PlayerHeroDevelop: heroes, SkinInfo: skins, HeroWSData: saints, EquipAllData } = reply;
    const pieces = Object.fromEntries(EquipAllData.map(({ ObjId, EquipData }) => [ObjId, EquipData]));
    this.heroSaintData = reply;
    this.heroOwner = viewedOwner({ heroSaintData: reply, heroes, skins, saints, pieces });
    HeroM.I.viewed = this.heroOwner;
  }

  getHeroStatus(heroId: number): HERO_STATUS {
    if (!this.gHero(heroId)) return HERO_STATUS.UNUSE;
    return this.userInfo.d.Show_HeroId === heroId ? HERO_STATUS.USE : HERO_STATUS.IDLE;
  }

  getBondStatus(bondId: number): HERO_STATUS {
    const states = HeroM.I.gBondHeros(bondId).map((id) => this.getHeroStatus(id));
    if (states.length === 0 || states.includes(HERO_STATUS.UNUSE)) return HERO_STATUS.UNUSE;
    return states.includes(HERO_STATUS.USE) ? HERO_STATUS.USE : HERO_STATUS.IDLE;
  }

  /** In the order of `HERO_ATTR_TITLES`. A hero who is not owned may have skins. */
  gHeroAttr(heroId = this.curHeroId): Attribute[] {
    const hero = this.gHero(heroId);
    if (hero) return Object.values(heroAttrs(hero, this.heroOwner));
    return [...HERO_ATTR_TITLES.slice(1).map(() => new Attribute()), heroSkinsAttr(heroId, this.heroOwner)];
  }

  /** With his skins. */
  gHeroFv(heroId = this.curHeroId): number {
    const hero = this.gHero(heroId);
    return hero ? heroFightValue(hero, this.heroOwner) : 0;
  }

  gHeroSkinFv(heroId = this.curHeroId): number {
    return heroSkinsAttr(heroId, this.heroOwner).fightValue;
  }

  showThreeRole(page: ThreeSlots, bondId = this.gBond(this.curHeroId)?.BondId ?? 0): void {
    Views.HoBTAI.Seat(page, bondId, this);
  }

  // Alien beasts

  /** Only for what reads a record or a plate: its badges and its order are the own role's. */
  readonly aliens = new RahiM();
  alienInfo = new Msg.S2COtherAlienInfo();

  readonly getData = (id: number) => this.aliens.getData(id);
  readonly gHsData = () => this.alienInfo.HSData;
  readonly gMPCount = (plateId: number) => this.aliens.gMPCount(plateId);
  readonly gPosCount = (plateId: number) => this.aliens.gPosCount(plateId);
  readonly mpSuitAttr = (plateId: number) => this.aliens.mpSuitAttr(plateId);
  readonly getMPSuitInfo = (plateId: number, on?: string, off?: string) => this.aliens.getMPSuitInfo(plateId, on, off);

  setRahiData(reply: msg.S2COtherAlienInfo): void {
    this.alienInfo = reply;
    this.aliens.setData(reply.PlayerAlien);
  }

  /** Only the one in battle carries the illusion beast. */
  rahiAttr(id: number) {
    return alienAttrs(id, this.getData(id), (id === this.userInfo.d.Show_Alien_Id && this.gHsData()) || undefined);
  }

  /** The active ones: the one in battle, then the best. */
  gSortList() {
    const fights = ({ Id }: { Id: number }) => Number(Id === this.userInfo.d.Show_Alien_Id);
    const active = rowsOf(Config.I.Cfg_Alien).filter(({ Id }) => this.getData(Id)?.Active);
    return active.sort((a, b) => fights(b) - fights(a) || b.Quality - a.Quality);
  }

  // Beasts

  readonly beasts = new BeastM();
  readonly BeastList = this.beasts.BeastList;
  readonly setBeast = (record: msg.SavageBeast) => this.beasts.setBeast(record);
  readonly getEqpAttr = (beastId: number) => this.beasts.getEqpAttr(beastId);

  // Spirit companions

  /** The role's skills: their levels by id. */
  ActiveSkills: Keyed<number> = {};
  readonly ghosts = Object.assign(new ViewedGhosts(), {
    itemOf: this.itemOf,
    lineOf: (type: number) => this.lineOf(type),
  });

  readonly currZVNData = () => this.ghosts.currZVNData();
  readonly getAllFightValue = () => this.ghosts.getAllFightValue();
  readonly gDescZV = (skillId: number, level = 1) => SkillM.I.gDescZV(skillId, level, false, [], this.ActiveSkills);

  get zvNetData() {
    return this.ghosts.zvNetData.ZorvanList;
  }

  get currIdx(): number {
    return this.ghosts.currIdx;
  }

  set currIdx(index: number) {
    this.ghosts.currIdx = index;
  }

  setActSkill(skills: readonly msg.Skill[]): void {
    this.ActiveSkills = Object.fromEntries(skills.map(({ I, L }) => [I, L]));
  }

  // Sword souls

  _swordSoul: msg.SwordSoulInfo | null = null;

  readonly soulOwner: souls.SoulOwner = {
    record: () => this._swordSoul,
    souls: () => [...this.items.values()].filter(({ cfg_Item }) => soulRows.soulRow(cfg_Item.Id)),
    floor: () => this.userInfo.d.SwordSoulTowerStageMax,
    gearValue: () => this.getEquipRoleBaseFightValue(),
  };

  readonly isCoreCell = soulRows.isCoreCell;
  readonly isCoreSoul = soulRows.isCoreSoul;
  readonly getSwordSoulAttr = soulRows.getSwordSoulAttr;
  readonly getSwordSoulCellByCellId = souls.getSwordSoulCellByCellId.bind(null, this.soulOwner);
  readonly getEquipRoleFightValue = souls.getEquipRoleFightValue.bind(null, this.soulOwner);
  readonly getSoulAllAttrs = () => soulAttrs(this.soulOwner);
  readonly getAllSoulUpRoleEquipFightValue = () => raisedGearValue(this.soulOwner);
  readonly getZHAndMstFightValue = () => soulFightValue(this.soulOwner);
  readonly getLimitOpen = (slot: number) => soulRows.getNextLimitFloor(slot) <= this.soulOwner.floor();
  /** How many souls are inlaid. */
  readonly getSwordCell = () => souls.getEquipSouls(this.soulOwner).length;

  storeSword(record: msg.SwordSoulInfo | null | undefined): void {
    this._swordSoul = withSlots(record);
  }

  getEquipRoleBaseFightValue(): number {
    return rowsOf(this.getEquipedDataByType(FuncType.RoleEquip)).reduce((sum, piece) => sum + piece.BaseFightValue, 0);
  }

  // King suits

  readonly kings = Object.assign(new WZTZM(), { itemOf: this.itemOf });
  readonly setData = (suits: readonly msg.PlayerKingEquip[]) => this.kings.setData(suits);
  readonly gInfo = (suit: number) => this.kings.gInfo(suit);
  readonly gCollectLvNum = (suit: number) => this.kings.gCollectLvNum(suit);
  readonly gMGAttr = (suit: number) => this.kings.gLifeAttr(suit);
  readonly gWingAttr = (suit: number) => this.kings.gWingAttr(suit);
}
