import { type Color, type ColorLike, isValid, Node, ProgressBar } from '#engine';
import { ACTION_RES_TYPE, AiaCfg } from '#m/cfg/AiaCfg';
import { Config } from '#m/cfg/Config';
import { MapCfg, MapType } from '#m/cfg/MapCfg';
import { RoleM } from '#m/mgr/RoleM';
import { numbersOf } from '#m/uts/itemTexts';
import { setSprite } from '#m/uts/sprites';
import { WorldStrFormat } from '#m/uts/texts';
import type { AiaPly } from '../AiaPly';
import { isAttacking } from '../poses';
import { drainBar } from './drainBar';
import { ORDER } from './layers';
import { drawTitle, FIRST_TITLE, heightIn } from './titles';

const SHOW_BAR_Y = 220;
const SHOW_TITLE_LIFT = 140;
const BAR_ABOVE_HEAD = 10;
/** Until then an empty place passes for a figure that is just coming. */
const LATE_SECONDS = 0.6;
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

/** What stands above a figure's head and says who it is: health bar, name plates and titles. */
export class FigurePlates {
  healthBar: ProgressBar | null = null;
  imageTitle: Node | null = null;
  /** The silhouette that stands in for a refused figure, and for one whose first picture is late. */
  roleDouble: Node | null = null;
  shadow: Node | null = null;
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
  private isLate = false;
  /** By how much the pieces above the head stand higher than in the layout. */
  private lift = 0;

  constructor(private readonly figure: AiaPly) {}

  showHealthBar(shown: boolean): void {
    this.figure.withHeadUp(() => {
      if (this.healthBar) this.healthBar.node.active = shown;
    });
  }

  /** Without a height the bar sits just above the head. */
  setHPHight(height = 0): void {
    this.givenBarY = height;
    this.figure.withHeadUp(() => this.liftHeadUp());
  }

  set userName(name: string) {
    this.figure.withHeadUp(() => this.drawName(name));
  }

  setNameColor(color: ColorLike): void {
    this.figure.withHeadUp(() => {
      if (this.nameNode) this.nameNode.color = color;
    });
  }

  /** Any text shows the plate; what it says comes from the role's record. */
  set famName(shown: string) {
    this.figure.withHeadUp(() => write(this.txtFam, shown && this.familyText()));
  }

  set partName(name: string) {
    this.figure.withHeadUp(() => write(this.txtPart, name && `${name}的仙侣`));
  }

  setGang(name: string, shown: boolean): void {
    this.figure.withHeadUp(() => write(this.gang, `帮派:${name}`, shown));
  }

  set realm(level: number) {
    this.figure.withHeadUp(() => {
      const { realmImg } = this;
      const { d } = this.figure.roleModel;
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
    const { figure } = this;
    figure.withHeadUp(() => {
      const { imageTitle: holder, titleArray } = this;
      if (!holder) return;
      if (titleArray.join() !== this.titleRecd.join()) this.drawTitles(holder);
      const { settingIsShowNameLeftSide, settingIsShowTitle } = MapCfg.I;
      const wanted = figure.role.resourceType === ACTION_RES_TYPE.PET ? settingIsShowNameLeftSide : settingIsShowTitle;
      holder.active = titleArray.length > 0 && (wanted || !figure.obeysFlags);
    });
  }

  setTitleAmin(value: number, holder: Node, animatedAllowed = true): void {
    drawTitle(value, holder, animatedAllowed);
  }

  showHideTitle(shown: boolean): void {
    this.figure.withHeadUp(() => {
      if (this.imageTitle) this.imageTitle.active = shown;
    });
  }

  /** The badge that the own role wears until its VIP level is high. */
  uptVipTit(): void {
    const { figure } = this;
    figure.withHeadUp(() => {
      const box = this.vipTitleBox;
      if (!box || !figure.isOwn) return;
      box.active = RoleM.I.d.VipLevel < VIP_WITHOUT_BADGE;
      const isLacking = () => box.active && box.childrenCount === 0;
      const word = () =>
        setSprite(box.children[0]?.$Sprite, `i/m/player/${RoleM.I.d.VipLevel > 0 ? 'vip-more' : 'vip'}`);
      if (isLacking())
        figure.spawn('p/m/player/HdGuaK', isLacking, (badge) => {
          box.addChild(badge);
          word();
        });
      else word();
      this.placeVipBadge();
    });
  }

  /** The plate of a player in disguise. */
  changeToTmpRole(skinId: number): void {
    const { figure } = this;
    const resetScale = () => figure.setScale(figure.exmTmpScale);
    if (!Config.I.Cfg_Act_JXSC_ChangeSkin[skinId]) {
      resetScale();
      return;
    }
    if (!figure.isOwn) {
      this.userName = '玩家';
      this.famName = '';
      this.partName = '';
    }
    this.setNameColor(figure.isOwn ? DISGUISED_SELF_COLOR : FOE_COLOR);
    figure.withHeadUp(() => {
      if (this.realmImg) this.realmImg.active = false;
    });
    figure.timers.after('disguise', 0.5, resetScale);
  }

  /** Binds the pieces of the head-up node, all of which start hidden. */
  initLayout(root: Node): void {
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
    if (this.shadow) this.figure.addChild(this.shadow, ORDER.ground);
    this.TitleY = this.imageTitle?.y ?? 0;
    this.HPY = this.healthBar?.node.y ?? 0;
    this.plainNameColor = this.nameNode?.color ?? null;
    this.liftHeadUp();
    this.figure.timers.after('late', LATE_SECONDS, () => {
      this.isLate = true;
      this.showStandIn();
    });
  }

  get nameNode(): Node | null {
    return this.txtName?.getChildByName('txtName') ?? null;
  }

  showRefusal(): void {
    const { figure } = this;
    const { isRefused } = figure;
    if (this.healthBar) this.healthBar.node.opacity = isRefused ? 0 : 255;
    if (this.shadow) this.shadow.active = !isRefused && !figure.pose.isShowStatus;
    this.showStandIn();
  }

  private showStandIn(): void {
    const { figure, roleDouble } = this;
    if (!roleDouble) return;
    const { role, isRefused } = figure;
    const disguised = figure.roleModel.d.JXSC_SkinId > 0 && MapCfg.I.currentMap?.InstanceType === MapType.JXSC;
    const isMissed = this.isLate && role.isAwaited && !figure.pose.isShowStatus;
    roleDouble.active = isRefused ? role.resourceType === ACTION_RES_TYPE.ROLE || disguised : isMissed;
  }

  poseHeadUp(): void {
    this.liftHeadUp();
    this.showRefusal();
    this.placeTitles();
  }

  fitHeadUp(): void {
    const { figure } = this;
    this.showStandIn();
    const { role } = figure;
    if (role.resourceDirect < 0 || isAttacking(role.resourceAction) || !role.clipBody.isPlaying || role.__p__) return;
    // Once for each body, or the bar would bob with every turn.
    const body = `${role.resourceID}${figure.rides}`;
    if (body === this.measuredBody) return;
    this.measuredBody = body;
    this.measuredBarY = Math.round(role.top) + BAR_ABOVE_HEAD;
    if (figure.roleAttr) this.liftHeadUp();
  }

  private liftHeadUp(): void {
    const root = this.figure.roleAttr;
    const barY = this.figure.pose.isShowStatus ? SHOW_BAR_Y : this.givenBarY || this.measuredBarY || this.HPY;
    const rise = barY - this.HPY - this.lift;
    if (!root || rise === 0) return;
    this.lift += rise;
    for (const piece of root.children) if (!GROUNDED.includes(piece.name)) piece.y += rise;
    root.height += rise;
    this.placeTitles();
  }

  showHealth(animated: boolean): void {
    const { figure } = this;
    figure.withHeadUp(() => {
      const { Hp } = figure.roleModel.d;
      const share = Hp > 0 ? Math.min(1, figure.hp / Hp) : 1;
      if (this.healthBar) drainBar(figure.timers, this.healthBar, share, animated);
    });
  }

  private drawName(name: string): void {
    const { txtName, nameNode, realmImg } = this;
    const label = nameNode?.$Label;
    if (!txtName || !nameNode || !label) return;
    const { d } = this.figure.roleModel;
    const mapKind = MapCfg.I.currentMap?.InstanceType;
    const isPlayer = this.figure.role.resourceType === ACTION_RES_TYPE.ROLE;
    const showsServer = isPlayer && mapKind !== MapType.JXSC && mapKind !== MapType.TXQY;
    const text = name && (showsServer ? WorldStrFormat(d.WorldName) : '') + name;
    // A colour that the map has given the name, as for a gang, stays.
    const isFoe = mapKind === SERVER_WAR && isPlayer && d.LoginAreaId !== RoleM.I.d.LoginAreaId;
    if (isFoe) nameNode.color = FOE_COLOR;
    else if (this.plainNameColor && this.wasFoe) nameNode.color = this.plainNameColor;
    this.wasFoe = isFoe;
    if (text && realmImg) {
      const grade = d.JXSC_SkinId ? 0 : d.Show_PetASX_Grade;
      realmImg.scale = grade ? 0.8 : 1;
      if (grade || d.JXSC_SkinId) realmImg.active = grade > 0;
      if (grade) setSprite(realmImg.$Sprite, `i/m/fairy/f_${grade}`);
    }
    if (label.string === text) return;
    label.string = text;
    txtName.active = text !== '';
    nameNode.getChildByName('follower')?.setPosition(nameNode.width / 2, 0);
  }

  private familyText(): string {
    const { d } = this.figure.roleModel;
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
      this.setTitleAmin(value, place, this.figure.role.resourceType === ACTION_RES_TYPE.ROLE);
    }
    this.placeTitles();
  }

  private placeTitles(): void {
    const { figure } = this;
    if (!isValid(this.imageTitle)) return;
    const { Cfg_SkinSuit_Data, Cfg_SkinTitleNum } = Config.I;
    const suit = Cfg_SkinSuit_Data[figure.roleModel.d.Show_Role_Skin_Suit];
    const first = this.titleRecd.find((title) => title >= FIRST_TITLE) ?? 0;
    const onMap = heightIn(Cfg_SkinTitleNum[Math.floor(first / 10)]?.OffsetY, 0) ?? this.TitleY;
    const plain = figure.pose.isShowStatus
      ? this.TitleY + SHOW_TITLE_LIFT
      : onMap + this.lift + figure.pose.offsetStandY - AiaCfg.I.STAND_OFFSET_Y;
    this.imageTitle.y = heightIn(suit?.TitleY, figure.pose.isShowStatus ? 1 : 0) ?? plain;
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
