/*
 * Turns ids typed into numbered boxes into a figure on `N_Ani`, for one of eight kinds, and
 * switches its action, facing and scale. The chosen kind decides which boxes show and how `build`
 * reads them; what follows acts on the one figure kept in `_AiaPlyAni`. A tab or facing toggle is
 * turned into an index into `ACTION_TABS`, so the order of the toggles in the scene must agree
 * with the tables here.
 */
import type { EditBox, Node, Slider, Toggle, ToggleContainer } from '#engine';
import { ACTION_DIRECT, ACTION_RES_TYPE, ACTION_TYPE } from '#m/cfg/actorKinds';
import { RoleM } from '#m/mgr/RoleM';
import { CmpBse } from '#m/ui/CmpBse';
import { Role } from '../Role';

interface Kind {
  /** The boxes shown beside the first, by number. */
  boxes: number[];
  /** The part that the kind's extra box names. */
  extra?: 'trumpResID' | 'soulResID' | 'fairyResID' | 'wingManResID';
  wearsGear?: boolean;
}

const { SHOW, UP, LEFT_UP, LEFT, LEFT_DOWN, DOWN, RIGHT_DOWN, RIGHT, RIGHT_UP } = ACTION_DIRECT;
const ROUND = [UP, LEFT_UP, LEFT, LEFT_DOWN, DOWN, RIGHT_DOWN, RIGHT, RIGHT_UP];

/** By action tab: what it plays, and the facings of its group. */
export const ACTION_TABS = [
  { action: ACTION_TYPE.STAND, facings: [SHOW, ...ROUND] },
  { action: ACTION_TYPE.RUN, facings: ROUND },
  { action: ACTION_TYPE.ATTACK, facings: [UP, DOWN] },
];
const CLEAR_TAB = 4;

const ROLE_KIND = 0;
/**
 * Indexed by the position of the kind's toggle among its siblings. Box 1 is shown for every kind
 * and so is not listed: kind 4, for example, shows boxes 1, 2 and 7.
 */
const KINDS: Kind[] = [
  { boxes: [2, 3, 4, 5], extra: 'trumpResID', wearsGear: true },
  { boxes: [7], extra: 'soulResID' },
  { boxes: [7], extra: 'trumpResID' },
  { boxes: [] },
  { boxes: [2, 7], extra: 'fairyResID', wearsGear: true },
  { boxes: [7], extra: 'wingManResID' },
  { boxes: [] },
  { boxes: [] },
];
const LARGEST_SCALE = 2;

/** The developer's figure viewer: builds a figure from typed ids and plays its actions in every facing. */
export class ResShow extends CmpBse {
  /** Kinds, action tabs, and the facings of standing, running and attacking. */
  togCon1!: ToggleContainer;
  togCon2!: ToggleContainer;
  togCon3!: ToggleContainer;
  togCon4!: ToggleContainer;
  togCon5!: ToggleContainer;
  /** The ids of figure, mount, wings, weapon, treasure, king's robe and extra part; then the scale. */
  EB_Box1!: EditBox;
  EB_Box2!: EditBox;
  EB_Box3!: EditBox;
  EB_Box4!: EditBox;
  EB_Box5!: EditBox;
  EB_Box6!: EditBox;
  EB_Box7!: EditBox;
  EB_Box8!: EditBox;
  S_Scale!: Slider;
  N_Ani!: Node;
  res_type: number | null = null;
  _AiaPlyAni: Role | null = null;

  /**
   * -1 is no kind, so the first `selTog1` gets past its check for an unchanged kind.
   */
  private kind = -1;

  /** Before the page starts: the kind that it opens with. */
  ResType(kind: number): void {
    // Zero is dropped here, yet comes to the same: `start` falls back to `ROLE_KIND`, which is 0.
    if (kind) this.res_type = kind;
  }

  override start(): void {
    this.S_Scale.node.on('slide', this.onSlide, this);
    this.EB_Box8.node.on('text-changed', this.onScaleTyped, this);
    const kind = this.res_type ?? ROLE_KIND;
    this.togCon1.toggleItems[kind].setSilently(true);
    this.selTog1(kind);
  }

  onKind(toggle: Toggle): void {
    this.selTog1(toggle.node.getSiblingIndex());
  }

  onTab(toggle: Toggle): void {
    this.selTog2(toggle.node.getSiblingIndex());
  }

  onFacing(toggle: Toggle): void {
    const { action, facings } = ACTION_TABS[this.facingGroups.findIndex(({ node }) => node === toggle.node.parent)];
    this.playAction(action, facings[toggle.node.getSiblingIndex()]);
  }

  selTog1(kind: number): void {
    if (kind === this.kind) return;
    this.kind = kind;
    // Must come before `showControls`: it empties the scale box too, which `showControls` then
    // sets back to 1. It also keeps an id of the former kind from lingering in a box that is now
    // hidden.
    this.clear();
    this.showControls(false);
    for (const [index, box] of this.boxes.slice(0, -1).entries()) {
      box.node.active = index === 0 || KINDS[kind].boxes.includes(index + 1);
    }
  }

  selTog2(tab: number): void {
    for (const [index, group] of this.facingGroups.entries()) {
      group.node.active = index === tab;
      group.toggleItems[0].setSilently(true);
    }
    // Tab 3 has no entry and is not `CLEAR_TAB`, so it just hides the facing groups and leaves the
    // figure as it is.
    if (tab < ACTION_TABS.length) this.playAction(ACTION_TABS[tab].action, ACTION_TABS[tab].facings[0]);
    if (tab !== CLEAR_TAB) return;
    this.togCon2.node.active = false;
    this.clear();
  }

  playAction(action: ACTION_TYPE, facing: number): void {
    this._AiaPlyAni?.playAction(action, facing);
  }

  build(): void {
    this._AiaPlyAni?.destroy();
    this.showControls(true);
    // An empty or non-numeric box counts as 0. The seven names take the first seven boxes; the
    // eighth holds the scale and is left out.
    const [id, horseResID, wingResID, weaponResID, trumpId, taoismId, extraId] = this.boxes.map(
      (box) => Number.parseInt(box.string, 10) || 0,
    );
    const { extra, wearsGear } = KINDS[this.kind];
    const isRole = this.kind === ROLE_KIND;
    const facing = wearsGear && horseResID ? ACTION_DIRECT.DEFAULT : SHOW;
    const figure = new Role(id, isRole ? ACTION_RES_TYPE.ROLE : ACTION_RES_TYPE.PET, facing, ACTION_TYPE.STAND);
    figure.setRoleModel(new RoleM());
    if (wearsGear) figure.outfit.initAnimaData({ horseResID, wingResID, weaponResID });
    // The role takes its extra part from box 5, the other kinds from box 7: kind 2 writes box 7 to
    // `trumpResID`.
    if (extra) figure.outfit[extra] = isRole ? trumpId : extraId;
    if (isRole) figure.outfit.taoismID = taoismId;
    this.N_Ani.addChild(figure);
    this._AiaPlyAni = figure;
  }

  private get boxes(): EditBox[] {
    return ([1, 2, 3, 4, 5, 6, 7, 8] as const).map((number) => this[`EB_Box${number}`]);
  }

  /**
   * In the order of `ACTION_TABS`, since `selTog2` and `onFacing` use one index for both.
   */
  private get facingGroups(): ToggleContainer[] {
    return [this.togCon3, this.togCon4, this.togCon5];
  }

  private clear(): void {
    this._AiaPlyAni?.destroy();
    this._AiaPlyAni = null;
    for (const box of this.boxes) box.string = '';
  }

  /** The controls that need a figure, each at its first position. */
  private showControls(shown: boolean): void {
    for (const group of [this.togCon2, ...this.facingGroups]) {
      group.toggleItems[0].setSilently(true);
      group.node.active = shown && (group === this.togCon2 || group === this.togCon3);
    }
    this.EB_Box8.node.active = this.S_Scale.node.active = shown;
    this.EB_Box8.string = '1';
    this.S_Scale.progress = 1 / LARGEST_SCALE;
    this.N_Ani.scale = 1;
  }

  private onSlide(): void {
    // Progress runs from 0 to 1, so 0.375 gives 0.75. The scale is read back from the text so that
    // figure and box agree on the rounded number.
    this.EB_Box8.string = (this.S_Scale.progress * LARGEST_SCALE).toFixed(2);
    this.N_Ani.scale = Number(this.EB_Box8.string);
  }

  private onScaleTyped(): void {
    const scale = Number.parseInt(this.EB_Box8.string, 10);
    if (Number.isNaN(scale)) return;
    this.S_Scale.progress = scale / LARGEST_SCALE;
    this.N_Ani.scale = scale;
  }
}
