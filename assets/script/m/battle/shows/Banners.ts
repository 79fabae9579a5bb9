import { Label, Node, Sprite } from '#engine';
import type { AiaPly } from '#m/act/AiaPly';
import type { Field } from '#m/battle/field/Field';
import type { Act } from '#m/battle/play/Playback';
import { FIXED } from '#m/battle/timing';
import { UNIT_TYPE } from '#m/cfg/battleKinds';
import { Config } from '#m/cfg/Config';
import { FLOAT_PICTURES, FLOAT_PREFABS } from '#m/uts/floats/looks';
import { setSprite } from '#m/uts/sprites';
import { fleeting, spawn } from './spawn';

/** By skill: the banner, the holder that shows one banner at a time, and the height on the enemy's side. */
const ENTRIES: Readonly<Record<number, [prefab: string, holder: string, upY: number] | undefined>> = {
  14091: ['sl_ylw', 'ylwPrefab', 350],
  14092: ['sl_wjmr', 'jxlPrefab', 200],
  14093: ['sl_crfx', 'xklPrefab', 200],
  14099: ['sl_syxz', 'yllPrefab', 200],
  14097: ['sl_xzyy', 'xklPrefab', 200],
  14061: ['sl_zsxc', 'ccjlPrefab', 200],
};
const DOWN_Y = -200;
const ENTRY_ORDER = 20;
const OVER_EFFECTS = 100;
const PASSIVE_SECONDS = 2;
const WAR_GOD = { prefab: 'ws_enter', up: { name: 'ws_posM', y: 300 }, down: { name: 'ws_posE', y: -260 } };

/** The words and banners that go before an act. */
export class Banners {
  private readonly introduced = new Set<AiaPly>();
  private readonly warGodRounds = new Set<string>();

  constructor(private readonly field: Field) {}

  /** Answers the seconds for which the act has to wait. */
  announce(act: Act, figure: AiaPly): number {
    const { actor, step } = act;
    if (act.isStill || act.isThere) return 0;
    if (actor.record.T === UNIT_TYPE.YanJia && !this.introduced.has(figure)) this.riseBuff(figure);
    if (actor.record.T === UNIT_TYPE.Warrior && figure.roleModel.d.Show_WarriorCurGC) {
      this.wsEntrerAniAct(WAR_GOD.prefab, actor.isUp, step.R);
    }
    if (step.S in ENTRIES) return this.showSLBeginFight(actor.isUp, step.S) ? FIXED.banner : 0;
    return 0;
  }

  /** The holder stands before its banner is in and goes by the clock, so that a slow load holds nothing up. */
  private showSLBeginFight(up: boolean, skillId: number): boolean {
    const entry = ENTRIES[skillId];
    if (!entry || this.field.node.getChildByName(entry[1])) return false;
    const [prefab, name, upY] = entry;
    const holder = Object.assign(new Node(name), { y: up ? upY : DOWN_Y });
    this.field.node.addChild(fleeting(holder, FIXED.banner), ENTRY_ORDER);
    spawn(FLOAT_PREFABS + prefab, holder, (banner) => holder.addChild(banner));
    return true;
  }

  /** A mecha names its passive skill when it first acts. */
  private riseBuff(figure: AiaPly): void {
    this.introduced.add(figure);
    const row = Config.I.Cfg_YanJia_zhujia[figure.roleModel.d.Show_YanJia_Skin]?.[1]?.[0];
    const skill = row && Config.I.Cfg_Skill_Data[Number(row.PassiveSkillId.split(':')[0])];
    if (!skill) return;
    spawn(`${FLOAT_PREFABS}zj_tqbz`, this.field.node, (banner) => {
      banner.position = figure.position;
      banner.need('New Node/txjxFont', Label).string = skill.SkillName;
      setSprite(banner.need('New Node/img_tianxian1', Sprite), FLOAT_PICTURES + row.HeadPic);
      this.field.battle.addChild(fleeting(banner, PASSIVE_SECONDS), OVER_EFFECTS);
    });
  }

  /** At most once a round for each side. */
  private wsEntrerAniAct(prefab: string, up: boolean, round: number): void {
    const mark = `${up ? 'r1' : 'r2'}${round}`;
    if (this.warGodRounds.has(mark)) return;
    this.warGodRounds.add(mark);
    const { name, y } = up ? WAR_GOD.up : WAR_GOD.down;
    spawn(`${FLOAT_PREFABS}wusheng/${prefab}`, this.field.node, (entry) => {
      this.field.node.addChild(fleeting(Object.assign(entry, { y }), FIXED.banner), ENTRY_ORDER, name);
    });
  }
}
