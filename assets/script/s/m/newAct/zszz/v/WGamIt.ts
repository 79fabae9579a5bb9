import type { Label, Sprite } from '#engine';
import { CmpBse } from '#m/ui/CmpBse';
import { dateFormat } from '#m/uts/calendar';
import { setSprite } from '#m/uts/sprites';
import { monthDay, type SeasonEntry } from '../season';

const PICTURES = 'i/m/newAct/zszz/';
const PHASES = ['font_baoming2', 'font_saiqufenpei', 'font_jifensai2', 'font_taotaisai2', 'font_zhengbasai2'];
const STATES = [
  ['img_weolaoqo', 1],
  ['img_jinxingzhong', 0.7],
  ['img_yijieshu', 1],
] as const;
const ALLOCATION = 1;

/** A day of the season. */
export class WGamIt extends CmpBse {
  SpName!: Sprite;
  SpState!: Sprite;
  LabDay!: Label;
  LabTime!: Label;

  init({ startT, endT, jieduan, state }: SeasonEntry): void {
    const isAllocation = jieduan === ALLOCATION;
    const [picture, scale] = STATES[state];
    setSprite(this.SpName, PICTURES + PHASES[jieduan]);
    setSprite(this.SpState, PICTURES + picture);
    this.SpState.node.scale = scale;
    this.LabDay.string = monthDay(isAllocation ? endT : startT);
    this.LabTime.string = isAllocation ? '' : `${dateFormat(startT, 'H:i')}~${dateFormat(endT, 'H:i')}`;
  }
}
