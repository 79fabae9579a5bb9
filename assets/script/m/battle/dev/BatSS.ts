import type { Label } from '#engine';
import { SceneBattle } from '#m/battle/SceneBattle';
import { Config } from '#m/cfg/Config';
import { CmpBse } from '#m/ui/CmpBse';
import { SimBatM } from './SimBatM';

/** The step debugger's controls, over the fight. */
export class BatSS extends CmpBse {
  declare static readonly I: BatSS | null;

  status!: Label;
  runText!: Label;

  override start(): void {
    // A short fight is over before this layout has arrived.
    if (!SimBatM.I.isFighting) this.onClose();
  }

  override update(): void {
    this.status.string = describe(SimBatM.I);
    this.runText.string = SimBatM.I.isDeBugGame ? '连播' : '暂停';
  }

  back(): void {
    SimBatM.I.step('back');
  }

  next(): void {
    SimBatM.I.step('next');
  }

  runOrPause(): void {
    SimBatM.I.run(SimBatM.I.isDeBugGame);
  }

  endFight(): void {
    SceneBattle.instance?.skipBattle();
  }

  onClose(): void {
    this.colse();
  }
}

function describe({ isFollowing, isHeld, StepIdx, FightStepAll }: SimBatM): string {
  if (!isFollowing) return '未在调试';
  const count = `${StepIdx}/${FightStepAll.length}`;
  if (!isHeld) return `${count}  播放中`;
  const step = FightStepAll[StepIdx];
  if (!step) return `${count}  下一步：结束战斗`;
  const skill = Config.I.Cfg_Skill_Data[step.S]?.SkillName ?? '';
  const targets = [...new Set(step.U.map(({ P }) => P))].join(',');
  return `${count}  下一步：回合${step.R} ${step.P}号位 ${skill} 目标${targets}`;
}
