import { Animation, clamp, isValid, type Node, NodePool, type Vec2, v2 } from '#engine';
import { sceneScheduler } from '#m/act/ActorTimers';
import { CLIENT_PRIV_SHOW_TYPE, CLIENT_SHOW_TYPE as K, UNIT_TYPE } from '#m/cfg/battleKinds';
import { Config } from '#m/cfg/Config';
import { steadyMs } from '#m/uts/steadyClock';
import { type Built, FloatBuilders, FloatRoot, type FloatUnit, type SeatData } from './FloatBuilders';
import * as looks from './looks';

const { FLOAT_PICTURES, FLOAT_PREFABS } = looks;
const SHOWN_SECONDS = 1.5;
const ORDER = 100;
/** Of so many neighbours, great numbers would run into one another. */
const CROWD = 3;
/** A dragon's caption stands towards the middle of the field, seen from its side, and never runs off the screen. */
const DRAGON_CAPTION_X = { up: 195, down: -220, farthest: 70 };
const AWAKENINGS = [K.WarriorST, K.PetAST, K.PETA_GRAD];

type Key = string | number;

interface RiseOptions {
  /** The effect kind, which decides the look. */
  kind?: number;
  offset?: Vec2 | null;
  done?: (() => void) | null;
  keepPosition?: boolean;
  unitType?: number;
  seatData?: SeatData;
  /** How many are struck at the same moment. Of neighbours, a great blow takes no more room than a plain number. */
  struck?: number;
}

interface Rise {
  unit: FloatUnit;
  text: string;
  kind: number;
  unitType: number;
  seatData: SeatData;
  isCrowded: boolean;
}

interface Look {
  build(root: FloatRoot, offset: Vec2, done: Built): void;
  sign?: string;
  /** It lies across the screen, not over its unit. */
  isBanner?: boolean;
}

/** Lets numbers, words and captions rise over the units of a fight. */
export class FloatTexts {
  readonly builders = new FloatBuilders();
  /** A text that follows another of its key within this many milliseconds stands `intvY` higher. */
  readonly sameIntv = 200;
  readonly intvY = 50;
  private readonly riseArray = new Map<number, NodePool<FloatRoot>>();
  private readonly riseTimes = new Map<string, { time: number; y: number }>();

  /** Shows the text of an effect kind over the unit for 1.5 s. A value of 0, or none, shows no number. */
  rise(unit: FloatUnit, value: string | number | null | undefined, options: RiseOptions = {}): void {
    const {
      kind = 0,
      offset,
      done,
      keepPosition = false,
      unitType = UNIT_TYPE.Player,
      seatData = [],
      struck = 1,
    } = options;
    const text = value && value !== '0' ? String(value) : '';
    const look =
      isValid(unit) && unit.parent && this.lookOf({ unit, text, kind, unitType, seatData, isCrowded: struck >= CROWD });
    if (!look) {
      done?.();
      return;
    }
    const root = this.poolOf(kind).get() ?? new FloatRoot('float');
    const at = v2(offset?.x ?? 0, (offset?.y ?? 0) + this.getY(unit.name, unit.getSiblingIndex()));
    // On the scene from the start, so that it goes with the scene if that ends before the prefab is in.
    root.opacity = 0;
    unit.parent?.addChild(root, ORDER);
    look.build(root, at, (textNode = root.dtwz, zIndex = ORDER) => {
      if (textNode?.$Label) {
        textNode.active = text !== '';
        textNode.$Label.string = text && (/^\d/.test(text) ? (look.sign ?? '') + text : text);
      }
      const takeBack = () => {
        if (looks.UNPOOLED.has(kind)) this.builders.dismantle(root);
        else this.poolOf(kind).put(root);
        done?.();
      };
      if (!isValid(unit) || !unit.parent) return takeBack();
      const row = Config.I.Cfg_ClientSkill_Data[kind];
      if (!keepPosition || kind !== K.SKILL_ATTACK)
        root.setPosition(unit.x + (row?.BeginX ?? 0), unit.y + (row?.BeginY ?? 0));
      if (look.isBanner) root.x = 0;
      root.zIndex = zIndex;
      root.opacity = 255;
      sceneScheduler().scheduleOnce(takeBack, SHOWN_SECONDS);
      play(root.dtpz);
    });
  }

  /** How much higher a new text of that key must stand, so as not to cover the one before. */
  getY(key: Key, subkey?: Key): number {
    const name = `${key}/${subkey ?? ''}`;
    const last = this.riseTimes.get(name);
    const time = steadyMs();
    const y = last && time - last.time < this.sameIntv ? last.y + this.intvY : 0;
    this.riseTimes.set(name, { time, y });
    return y;
  }

  cleanNodePool(): void {
    for (const pool of this.riseArray.values()) pool.clear();
    this.builders.clear();
  }

  private poolOf(kind: number): NodePool<FloatRoot> {
    const pool = this.riseArray.get(kind) ?? new NodePool();
    this.riseArray.set(kind, pool);
    return pool;
  }

  /** Null for the kinds that have no text, because the figure itself shows them. */
  private lookOf(rise: Rise): Look | null {
    return this.numberLook(rise) ?? this.wordLook(rise) ?? this.captionLook(rise);
  }

  private numberLook({ kind, text, unitType, isCrowded }: Rise): Look | null {
    const byCompanion = unitType !== UNIT_TYPE.Player && unitType !== UNIT_TYPE.Monster;
    const mark = looks.GREAT_BLOWS[kind];
    const number = looks.NUMBERS[kind];
    if (mark && isCrowded) {
      const prefab = `${FLOAT_PREFABS}baoji_qun`;
      const [font, word] = [`${FLOAT_PREFABS}bjZiFont`, FLOAT_PICTURES + mark];
      return {
        sign: '-',
        build: (root, at, done) => this.builders.setMark(done, font, '', prefab, word, root, at, true),
      };
    }
    if (mark) {
      const name = unitType === UNIT_TYPE.SoulBoy ? 'baoji_xtqn' : byCompanion ? 'baoji_ts' : 'baoji';
      const font = `${FLOAT_PREFABS}bjZiFont`;
      const prefab = FLOAT_PREFABS + name;
      return {
        sign: '-',
        build: (root, at, done) => this.builders.setMark(done, font, FLOAT_PICTURES + mark, prefab, '', root, at),
      };
    }
    if (number) {
      const prefab = FLOAT_PREFABS + (byCompanion ? 'diaoxue_ts' : 'diaoxue');
      const word = number.word ? FLOAT_PICTURES + number.word : '';
      return {
        sign: number.sign,
        build: (root, at, done) => this.builders.setMark(done, number.font, '', prefab, word, root, at, true),
      };
    }
    if (kind === K.SHIELD_HURT)
      return { build: (root, at, done) => this.builders.showShieldHurt(root, at, text ? 1 : 0, done) };
    if (kind in looks.THUNDER)
      return { build: (root, at, done) => this.builders.showPoMieSkill(kind, at, root, done, text) };
    return null;
  }

  private wordLook({ kind }: Rise): Look | null {
    const word = looks.WORDS[kind];
    if (word) return { build: (root, at, done) => this.builders.showWord(word, at, root, done) };
    if (kind in looks.STAR_WORDS) return { build: (root, at, done) => this.builders.showSmljAim(kind, at, root, done) };
    if (kind in looks.RULAI_PREFABS)
      return { build: (root, at, done) => this.builders.showRulaiAim(kind, at, root, done) };
    return null;
  }

  private captionLook({ kind, unit, text, seatData }: Rise): Look | null {
    if (looks.DRAGON_KINDS.includes(kind)) {
      const { up, down, farthest } = DRAGON_CAPTION_X;
      const x = clamp(unit.x + (unit.y < 0 ? down : up), -farthest, farthest) - unit.x;
      const [skill, actor, replaced = kind === K.DragonDBTX, replacement] = seatData;
      const data: SeatData = [skill, actor, replaced, replacement];
      return { build: (root, at, done) => this.builders.showDragonCaption(data, v2(x, at.y), root, done) };
    }
    if (AWAKENINGS.includes(kind)) {
      return { isBanner: true, build: (root, at, done) => this.builders.showAwakening(kind, unit, at, root, done) };
    }
    if (kind !== CLIENT_PRIV_SHOW_TYPE.HERO_WORLD || !text) return null;
    return { isBanner: true, build: (root, at, done) => this.builders.showPairedCaption(text, at, root, done) };
  }
}

function play(effect: Node | null): void {
  try {
    const state = effect?.getComponent(Animation)?.play();
    if (state) state.wrapMode = 'once';
  } catch (error) {
    console.log(error instanceof Error ? error.stack : error);
  }
}
