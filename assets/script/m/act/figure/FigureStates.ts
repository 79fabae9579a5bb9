import { Animation, act, instantiate, isValid, Node, ProgressBar, Sprite, type WrapMode } from '#engine';
import { ACTION_DIRECT, ACTION_RES_TYPE, ACTION_TYPE, AiaCfg } from '#m/cfg/AiaCfg';
import { setSprite } from '#m/uts/sprites';
import { AiaCom } from '../AiaCom';
import type { AiaPly } from '../AiaPly';
import { isAttacking } from '../poses';
import { drainBar } from './drainBar';
import { ORDER } from './layers';
import { skinEffectOf } from './skinEffect';

export interface SwallowedUnit {
  P: number;
  Name?: string;
  State?: boolean | number;
}

const SHOWS = 'e/prefab/zhandoupiaozi/';
const REVIVAL_EFFECT = 5124;
const ABOVE_FIGURE = 180;
const BUFF_ICON_SIZE = 26;
/** The transform figure that grows with the kind of its bearer's pet. */
const MARSHAL = { id: 1341, scales: [0.6, 0.8, 0.95] };
/** The children of these are pieces of the layout, which the next fight needs again. */
const KEEP_CHILDREN = ['SprTun', 'sheild'];

/** Shows the states of a fighting unit. */
export class FigureStates {
  starSheildBar: ProgressBar | null = null;
  /** A mark that another module has attached; it goes with the buffs. */
  keepNode: Node | null = null;
  eye: Node | null = null;
  curAnger = 0;
  _dbtxMax = 0;
  _zhuJiaBaoZou = false;
  _rahiNameList: SwallowedUnit[] = [];
  /** The transform figures, by resource id. */
  readonly changeAiaDict = new Map<number, AiaCom>();

  private _starLinkEff: Node | null = null;
  private readonly buffIcons = new Map<number, Node>();
  private eyeValue: number | null = null;

  constructor(private readonly figure: AiaPly) {}

  /** Lists a swallowed unit's name, or with `State` clear takes it off. */
  eatName(entry: SwallowedUnit): void {
    const others = this._rahiNameList.filter(({ P }) => P !== entry.P);
    if (!entry.State) this._rahiNameList = others;
    else if (others.length === this._rahiNameList.length) this._rahiNameList.push(entry);
    this.withPiece('buff/SprTun', (list) => {
      const names = this._rahiNameList;
      const template = this.figure.roleAttr?.find('hsTunShi');
      while (template && list.childrenCount < names.length) list.addChild(instantiate(template));
      for (const [index, line] of list.children.entries()) {
        line.active = index < names.length;
        const label = line.find('Label')?.$Label;
        if (label) label.string = names[index]?.Name ?? '';
      }
      list.active = names.length > 0;
    });
  }

  /** One segment for each point of anger. From the first threshold on, the second stage is shown. */
  setAnger(value: number, max: number): void {
    const { Alien_AngerValueMax1: first, Alien_AngerValueMax2: second } = this.figure.roleModel.d;
    const isSecondStage = second > first && value >= first;
    const [points, segments] = isSecondStage ? [value - first, second - first] : [value, max];
    const shown = value > 0 && max > 0;
    this.curAnger = shown ? points : 0;
    this.withPiece('buff/sheild', (gauge) => {
      gauge.active = shown;
      if (!shown) return;
      const holder = gauge.need('Sheild');
      const width = gauge.need('SheildBar').width / segments;
      for (let index = holder.childrenCount; index < segments; index++) {
        holder.addChild(instantiate(holder.need('bar')), index, `bar${index}`);
      }
      for (const [index, segment] of holder.children.entries()) {
        segment.width = width;
        segment.x = index * width;
        segment.active = index < Math.min(points, segments);
      }
    });
  }

  /** Adds or removes a figure that the unit has turned into. */
  changeToMonment(on: boolean, resourceID: number, kind: ACTION_RES_TYPE | null = null, effect = true, y = -5): void {
    const { figure } = this;
    const present = this.changeAiaDict.get(resourceID);
    if (!on) {
      present?.destroy();
      this.changeAiaDict.delete(resourceID);
      return;
    }
    if (present) return;
    const shape = new AiaCom(resourceID, kind ?? ACTION_RES_TYPE.PET, figure.role.resourceDirect);
    shape.y = y;
    figure.addChild(shape, ORDER.effect);
    this.changeAiaDict.set(resourceID, shape);
    this.setChangeScale();
    if (!effect) return;
    figure.spawn(
      `${SHOWS}tp_bianshen`,
      () => shape.isValid,
      (flash) => {
        figure.addChild(Object.assign(flash, { scale: 1.1, y: ABOVE_FIGURE }), ORDER.effect);
        flash.runAction(act.sequence(act.wait(1), act.destroySelf()));
      },
    );
  }

  setChangeScale(): void {
    const marshal = this.changeAiaDict.get(MARSHAL.id);
    if (!marshal) return;
    const scale = MARSHAL.scales[this.figure.roleModel.d.Show_TianPeng_PetType] ?? MARSHAL.scales[0];
    marshal.setScale(Math.sign(marshal.scaleX) * scale, scale);
  }

  /** Transform figures only stand and attack. */
  playChangeAction(action: ACTION_TYPE | null, direct: number | null = null, wrapMode: WrapMode = 'loop'): void {
    if (this.changeAiaDict.size === 0) return;
    const played = action && (isAttacking(action) ? ACTION_TYPE.ATTACK : ACTION_TYPE.STAND);
    for (const shape of this.changeAiaDict.values()) shape.playAction(played, direct, wrapMode);
    this.setChangeScale();
  }

  clearAllChangeAia(): void {
    for (const id of this.changeAiaDict.keys()) this.changeToMonment(false, id);
  }

  toRest(flag: number | boolean): void {
    this.showState('buff/xiuxi', Number(flag) === 1, 'tp_xiuxi');
  }

  /** The injury mark. */
  YiShangAtn(on: boolean): void {
    this.showState('buff/yishang', on, 'yishang_cx');
  }

  /** The rampage mark. */
  setBaoZhou(off = false): void {
    this._zhuJiaBaoZou = !off;
    this.showState('buff/baozou', !off, 'zj_baozou', 'baoZhou1');
    this.withPiece('buff/baozou', (holder) => {
      if (off || holder.getChildByName('baoZhou2')) return;
      const flames = Object.assign(new Node(), { scaleX: 1.5 });
      holder.addChild(flames, -1, 'baoZhou2');
      AiaCfg.I.showEffect('e/yanjia/ui_7000', flames, 'loop');
    });
  }

  /** The eye that calls a round odd or even. */
  setEye(value: number): void {
    const { figure } = this;
    this.eyeValue = value;
    figure.spawn(
      `${SHOWS}els_qioushu`,
      () => this.eyeValue === value,
      (eye) => {
        this.eye?.destroy();
        this.eye = eye;
        const pictures = `${SHOWS}zhandouimg/${value % 2 ? 'els_oushu' : 'els_qishu'}`;
        setSprite(eye.find('els_oushu2')?.$Sprite, `${pictures}2`);
        for (const name of ['els_oushu1', 'els_oushu1_1']) setSprite(eye.find(name)?.$Sprite, `${pictures}1`);
        eye.y = figure.pose.offsetStandY + ABOVE_FIGURE;
        figure.addChild(eye, ORDER.effect);
      },
    );
  }

  /** A counter that runs up to `V`. */
  initDBTX({ V }: { V: number }, kind = 0): void {
    this._dbtxMax = V;
    this.withPiece('DBTX', (holder) => {
      holder.active = true;
      this.figure.spawn(
        'p/m/player/shenl/sl_dbtx',
        () => holder.active,
        (counter) => {
          holder.clearChildren();
          holder.addChild(counter);
          if (kind === 1) setSprite(counter.find('spr')?.$Sprite, 'i/m/plymsg/new/img_tianjing');
        },
      );
    });
  }

  /** The lotus from which a unit rises again. */
  LianhuaFHAtn(): void {
    this.withPiece('', (root) => {
      const { SKILL } = ACTION_RES_TYPE;
      const lotus: AiaCom = new AiaCom(REVIVAL_EFFECT, SKILL, ACTION_DIRECT.SHOW, ACTION_TYPE.DEFAULT, 'once', () =>
        lotus.destroy(),
      );
      root.addChild(lotus, 0, 'revival');
      const word = root.find('lhPz');
      if (word) word.getComponent(Animation)?.play();
      else this.addOnce(root, 'fuhuo', 'lhPz');
    });
  }

  gSkinEffType(skinId: number): number {
    return skinEffectOf(skinId);
  }

  /** Adds or removes a buff's icon. A buff that was added twice shows once. */
  sFitghtBuff(buffId: number, iconId: number | string, add: boolean): void {
    this.withPiece('buff/fightBuff', (holder) => {
      const icon = this.buffIcons.get(buffId);
      if (add) {
        setSprite((icon ?? this.addBuffIcon(holder, buffId)).$Sprite, `${SHOWS}fightbuff/${iconId}`);
      } else {
        icon?.destroy();
        this.buffIcons.delete(buffId);
      }
      holder.active = holder.childrenCount > 0;
    });
  }

  setStarSheildBar(value: number, max: number): void {
    this.figure.withHeadUp(() => {
      const bar = this.starSheildBar;
      if (!bar) return;
      if (max <= 0 || value > 0) bar.node.active = max > 0;
      if (max > 0) drainBar(this.figure.timers, bar, Math.min(1, Math.max(0, value / max)));
    });
  }

  /** The link of a star chart. */
  doStarLink(on: boolean, kind = 0, size = 0): void {
    if (!on) {
      this._starLinkEff?.destroy();
      this._starLinkEff = null;
    } else if (isValid(this._starLinkEff)) {
      this._starLinkEff.active = true;
    } else {
      const link = Object.assign(new Node(), size === 1 ? { scale: 1, y: 190 } : { scale: 0.5, y: 120 });
      this._starLinkEff = link;
      this.figure.addChild(link, ORDER.effect, 'xingtu');
      const sheet = (size === 0 ? 9203 : 9201) + (kind === 2 ? 1 : 0);
      AiaCfg.I.showEffect(`e/xingtu/ui_${sheet}`, link, 'loop', (effect) => effect.setAnchorPoint(0.5, 0));
    }
  }

  clearAllBuff(): void {
    this.keepNode?.destroy();
    this.keepNode = null;
    this.doStarLink(false);
    this.clearAllChangeAia();
    this._rahiNameList = [];
    this._zhuJiaBaoZou = false;
    this.withPiece('buff', (area) => {
      this.buffIcons.clear();
      for (const state of area.children) {
        if (state.name === 'starBar') continue;
        state.active = false;
        if (!KEEP_CHILDREN.includes(state.name)) state.clearChildren();
      }
    });
  }

  /** Binds the pieces of the head-up node. */
  initLayout(root: Node): void {
    this.starSheildBar = root.find('buff/starBar')?.getComponent(ProgressBar) ?? null;
  }

  private withPiece(path: string, work: (piece: Node) => void): void {
    this.figure.withHeadUp(() => {
      const piece = this.figure.roleAttr?.find(path);
      if (piece) work(piece);
    });
  }

  private showState(path: string, on: boolean, prefab: string, name = prefab): void {
    this.withPiece(path, (holder) => {
      holder.active = on;
      if (on) this.addOnce(holder, prefab, name);
      else holder.clearChildren();
    });
  }

  private addOnce(holder: Node, prefab: string, name: string): void {
    const isLacking = () => holder.active && !holder.getChildByName(name);
    if (isLacking()) this.figure.spawn(SHOWS + prefab, isLacking, (node) => holder.addChild(node, 0, name));
  }

  private addBuffIcon(holder: Node, buffId: number): Node {
    const icon = new Node('ele');
    icon.addComponent(Sprite).sizeMode = 'custom';
    icon.setContentSize(BUFF_ICON_SIZE, BUFF_ICON_SIZE);
    holder.addChild(icon);
    this.buffIcons.set(buffId, icon);
    return icon;
  }
}
