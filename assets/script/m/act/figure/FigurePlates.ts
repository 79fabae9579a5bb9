import { type Color, type ColorLike, isValid, Node, ProgressBar } from '#engine';
import { ACTION_RES_TYPE, AiaCfg } from '#m/cfg/AiaCfg';
import { Config } from '#m/cfg/Config';
import { MapCfg, MapType } from '#m/cfg/MapCfg';
import { RoleM } from '#m/mgr/RoleM';
import type { RoleAttrs } from '#m/mgr/RoleMD';
import { numbersOf } from '#m/uts/itemTexts';
import { setSprite } from '#m/uts/sprites';
import { strClp, WorldStrFormat } from '#m/uts/texts';
import { isAttacking } from '../poses';
import { drainBar } from './drainBar';
import { FigureParts } from './FigureParts';
import { ORDER } from './layers';
import { drawTitle, FIRST_TITLE, heightIn } from './titles';

/** Eight Chinese characters. */
const WIDEST_NAME = 16;
const SHOW_BAR_Y = 220;
const SHOW_TITLE_LIFT = 140;
const BAR_ABOVE_HEAD = 10;
const TITLE_SPACING = 48;
const VIP_ABOVE_TITLE = 36;
/** From this level on the role needs no badge that advertises it. */
const VIP_WITHOUT_BADGE = 10;
const SERVER_WAR = 27;
const CITY_WAR = 29;
const FOE_COLOR = '#ff3e40';
const DISGUISED_SELF_COLOR = '#06ff00';
/** The pieces of the head-up node that stay where they are; all others rise and sink with the health bar. */
const GROUNDED = ['nickBox', 'roleShadow', 'shield', 'ghost', 'imageTitle', 'vipTitle', 'revival'];

/** The layer of `AiaPly` that says who it is: role model, health bar, name plates and titles. */
export abstract class FigurePlates extends FigureParts {
  /** The name plate; its child "txtName" is the label. */
  txtName: Node | null = null;
  txtFam: Node | null = null;
  txtPart: Node | null = null;
  realmImg: Node | null = null;
  gang: Node | null = null;
  vipTitleBox: Node | null = null;
  /** Where the layout has the title holder and the health bar. */
  TitleY = 0;
  HPY = 0;
  titleArray: number[] = [];
  /** The titles that are drawn. */
  titleRecd: number[] = [];

  private plainNameColor: Color | null = null;
  private wasFoe = false;
  /** The bar's height as the owner has set it, and as the body's picture asks for. */
  private givenBarY = 0;
  private measuredBarY = 0;
  private measuredBody = '';
  /** By how much the pieces above the head stand higher than in the layout. */
  private lift = 0;

  /** The first model is adopted; after that, records are copied into it. */
  setRoleModel(model: RoleM | RoleAttrs): void {
    const isModel = model instanceof RoleM;
    const record = isModel ? model.d : model;
    if (this._roleModel) Object.assign(this._roleModel.d, record);
    else this._roleModel = isModel ? model : Object.assign(this.roleModel, { d: record });
    this._roleModel.userID = isModel ? model.userID : record.UserId;
    this.showHealth(false);
  }

  /** Null clears the health; the next value is then the full health, and every later one damage. */
  get hp(): number {
    return Math.max(0, this.roleModel.d.NowHp);
  }

  set hp(value: number | null) {
    const { d } = this.roleModel;
    const before = d.NowHp;
    if (value === null) {
      d.NowHp = -1;
      return;
    }
    if (before < 0) d.Hp = value;
    const left = before < 0 ? value : before - value;
    d.NowHp = left < 1 ? 0 : Math.min(left, d.Hp);
    this.showHealth(before !== 0);
  }

  showHealthBar(shown: boolean): void {
    this.withHeadUp(() => {
      if (this.healthBar) this.healthBar.node.active = shown;
    });
  }

  /** Without a height the bar sits just above the head. */
  setHPHight(height = 0): void {
    this.givenBarY = height;
    this.withHeadUp(() => this.liftHeadUp());
  }

  set userName(name: string) {
    this.withHeadUp(() => this.drawName(name));
  }

  setNameColor(color: ColorLike): void {
    this.withHeadUp(() => {
      if (this.nameNode) this.nameNode.color = color;
    });
  }

  /** Any text shows the plate; what it says comes from the role's record. */
  set famName(shown: string) {
    this.withHeadUp(() => write(this.txtFam, shown && this.familyText()));
  }

  set partName(name: string) {
    this.withHeadUp(() => write(this.txtPart, name && `${name}的仙侣`));
  }

  setGang(name: string, shown: boolean): void {
    this.withHeadUp(() => write(this.gang, `帮派:${name}`, shown));
  }

  set realm(level: number) {
    this.withHeadUp(() => {
      const { realmImg } = this;
      const { d } = this.roleModel;
      if (!realmImg || d.Show_PetASX_Grade) return;
      const order = d.JXSC_SkinId ? 0 : Config.I.Cfg_RealmLevel_Data[level]?.RealmLevel;
      realmImg.active = Boolean(order);
      if (order) setSprite(realmImg.$Sprite, `i/m/player/realm/${order}`);
    });
  }

  set title(titles: readonly number[]) {
    this.titleArray = [...titles];
    this.setTitle();
  }

  /** Temporary titles, joined by "|", in place of the worn one. */
  setMultipleTitle(titles: string): void {
    this.title = numbersOf(titles);
  }

  setTitle(): void {
    this.withHeadUp(() => {
      const { imageTitle: holder, titleArray } = this;
      if (!holder) return;
      if (titleArray.join() !== this.titleRecd.join()) this.drawTitles(holder);
      const { settingIsShowNameLeftSide, settingIsShowTitle } = MapCfg.I;
      const wanted = this.role.resourceType === ACTION_RES_TYPE.PET ? settingIsShowNameLeftSide : settingIsShowTitle;
      holder.active = titleArray.length > 0 && (wanted || !this.obeysFlags);
    });
  }

  setTitleAmin(value: number, holder: Node, animatedAllowed = true): void {
    drawTitle(value, holder, animatedAllowed);
  }

  showHideTitle(shown: boolean): void {
    this.withHeadUp(() => {
      if (this.imageTitle) this.imageTitle.active = shown;
    });
  }

  /** The badge that the own role wears until its VIP level is high. */
  uptVipTit(): void {
    this.withHeadUp(() => {
      const box = this.vipTitleBox;
      if (!box || !this.isOwn) return;
      box.active = RoleM.I.d.VipLevel < VIP_WITHOUT_BADGE;
      const isLacking = () => box.active && box.childrenCount === 0;
      if (isLacking()) this.spawn('p/m/player/HdGuaK', isLacking, (badge) => box.addChild(badge));
      this.placeVipBadge();
    });
  }

  /** The plate of a player in disguise. */
  changeToTmpRole(skinId: number): void {
    const resetScale = () => this.setScale(this.exmTmpScale);
    if (!Config.I.Cfg_Act_JXSC_ChangeSkin[skinId]) {
      resetScale();
      return;
    }
    if (!this.isOwn) {
      this.userName = '玩家';
      this.famName = '';
      this.partName = '';
    }
    this.setNameColor(this.isOwn ? DISGUISED_SELF_COLOR : FOE_COLOR);
    this.withHeadUp(() => {
      if (this.realmImg) this.realmImg.active = false;
    });
    this.timers.after('disguise', 0.5, resetScale);
  }

  /** Binds the pieces of the head-up node, all of which start hidden. */
  protected initLayout(root: Node): void {
    this.roleAttr = root;
    this.addChild(root, ORDER.headUp);
    this.txtName = root.find('nickBox/layout');
    this.txtFam = root.find('nickBox/LabelFam');
    this.txtPart = root.find('nickBox/LabelPart');
    this.realmImg = root.find('nickBox/layout/realmImg');
    this.gang = root.find('gang');
    // With the other plates, so that it leaves no gap and covers none.
    if (this.gang) root.find('nickBox')?.addChild(this.gang);
    this.vipTitleBox = root.find('vipTitle');
    this.imageTitle = root.find('imageTitle');
    this.roleDouble = root.find('roleShadow');
    this.healthBar = root.find('healthBar')?.getComponent(ProgressBar) ?? null;
    this.shadow = root.find('shadow');
    if (this.shadow) this.addChild(this.shadow, ORDER.ground);
    this.TitleY = this.imageTitle?.y ?? 0;
    this.HPY = this.healthBar?.node.y ?? 0;
    this.plainNameColor = this.nameNode?.color ?? null;
    this.liftHeadUp();
  }

  protected get nameNode(): Node | null {
    return this.txtName?.getChildByName('txtName') ?? null;
  }

  protected showRefusal(): void {
    const { isRefused, roleDouble } = this;
    if (this.healthBar) this.healthBar.node.opacity = isRefused ? 0 : 255;
    if (this.shadow) this.shadow.active = !isRefused && !this.isShowStatus;
    const disguised = this.roleModel.d.JXSC_SkinId > 0 && MapCfg.I.currentMap?.InstanceType === MapType.JXSC;
    if (roleDouble) roleDouble.active = isRefused && (this.role.resourceType === ACTION_RES_TYPE.ROLE || disguised);
  }

  protected poseHeadUp(): void {
    this.liftHeadUp();
    this.showRefusal();
    this.placeTitles();
  }

  protected fitHeadUp(): void {
    const { role } = this;
    if (role.resourceDirect < 0 || isAttacking(role.resourceAction) || !role.clipBody.isPlaying || role.__p__) return;
    // Once for each body, or the bar would bob with every turn.
    const body = `${role.resourceID}${this.rides}`;
    if (body === this.measuredBody) return;
    this.measuredBody = body;
    this.measuredBarY = Math.round(role.top) + BAR_ABOVE_HEAD;
    if (this.roleAttr) this.liftHeadUp();
  }

  private liftHeadUp(): void {
    const root = this.roleAttr;
    const barY = this.isShowStatus ? SHOW_BAR_Y : this.givenBarY || this.measuredBarY || this.HPY;
    const rise = barY - this.HPY - this.lift;
    if (!root || rise === 0) return;
    this.lift += rise;
    for (const piece of root.children) if (!GROUNDED.includes(piece.name)) piece.y += rise;
    root.height += rise;
    this.placeTitles();
  }

  private showHealth(animated: boolean): void {
    this.withHeadUp(() => {
      const { Hp } = this.roleModel.d;
      const share = Hp > 0 ? Math.min(1, this.hp / Hp) : 1;
      if (this.healthBar) drainBar(this.timers, this.healthBar, share, animated);
    });
  }

  private drawName(name: string): void {
    const { txtName, nameNode, realmImg } = this;
    const label = nameNode?.$Label;
    if (!txtName || !nameNode || !label) return;
    const { d } = this.roleModel;
    const mapKind = MapCfg.I.currentMap?.InstanceType;
    const isPlayer = this.role.resourceType === ACTION_RES_TYPE.ROLE;
    const showsServer = isPlayer && mapKind !== MapType.JXSC && mapKind !== MapType.TXQY;
    const text = name && (showsServer ? WorldStrFormat(d.WorldName) : '') + strClp(name, WIDEST_NAME);
    // A colour that the map has given the name, as for a gang, stays.
    const isFoe = mapKind === SERVER_WAR && isPlayer && d.LoginAreaId !== RoleM.I.d.LoginAreaId;
    if (isFoe) nameNode.color = FOE_COLOR;
    else if (this.plainNameColor && this.wasFoe) nameNode.color = this.plainNameColor;
    this.wasFoe = isFoe;
    if (label.string === text) return;
    label.string = text;
    txtName.active = text !== '';
    nameNode.getChildByName('follower')?.setPosition(nameNode.width / 2, 0);
    if (!text || !realmImg) return;
    const grade = d.JXSC_SkinId ? 0 : d.Show_PetASX_Grade;
    realmImg.scale = grade ? 0.8 : 1;
    if (grade || d.JXSC_SkinId) realmImg.active = grade > 0;
    if (grade) setSprite(realmImg.$Sprite, `i/m/fairy/f_${grade}`);
  }

  private familyText(): string {
    const { d } = this.roleModel;
    const map = MapCfg.I.currentMap;
    if (map?.IsCross === 1 && map.InstanceType !== CITY_WAR) {
      return d.SectName && `[宗]${WorldStrFormat(d.WorldName, d.LoginMergeAreaId, d.MergeWorldName)}${d.SectName}`;
    }
    return d.FamilyName && `[族]${WorldStrFormat(d.WorldName)}${d.FamilyName}`;
  }

  private drawTitles(holder: Node): void {
    this.titleRecd = [...this.titleArray];
    holder.clearChildren();
    for (const [index, value] of this.titleArray.filter((title) => title >= FIRST_TITLE).entries()) {
      const place = new Node('title');
      place.y = index * TITLE_SPACING;
      holder.addChild(place);
      this.setTitleAmin(value, place, this.role.resourceType === ACTION_RES_TYPE.ROLE);
    }
    this.placeTitles();
  }

  private placeTitles(): void {
    if (!isValid(this.imageTitle)) return;
    const { Cfg_SkinSuit_Data, Cfg_SkinTitleNum } = Config.I;
    const suit = Cfg_SkinSuit_Data[this.roleModel.d.Show_Role_Skin_Suit];
    const first = this.titleRecd.find((title) => title >= FIRST_TITLE) ?? 0;
    const onMap = heightIn(Cfg_SkinTitleNum[Math.floor(first / 10)]?.OffsetY, 0) ?? this.TitleY;
    const plain = this.isShowStatus
      ? this.TitleY + SHOW_TITLE_LIFT
      : onMap + this.lift + this.offsetStandY - AiaCfg.I.STAND_OFFSET_Y;
    this.imageTitle.y = heightIn(suit?.TitleY, this.isShowStatus ? 1 : 0) ?? plain;
    this.placeVipBadge();
  }

  private placeVipBadge(): void {
    const { vipTitleBox, imageTitle } = this;
    if (!vipTitleBox || !imageTitle) return;
    const titles = imageTitle.active ? imageTitle.children.filter((title) => title.active) : [];
    const top = Math.max(0, ...titles.map((title) => title.y)) * imageTitle.scale;
    vipTitleBox.y = imageTitle.y + (this.titleRecd.length > 0 ? top + VIP_ABOVE_TITLE : 0);
  }
}

function write(plate: Node | null, text: string, shown = text !== ''): void {
  if (!plate?.$Label) return;
  plate.active = shown;
  plate.$Label.string = text;
}
