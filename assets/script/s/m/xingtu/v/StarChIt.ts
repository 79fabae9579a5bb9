import { act, type Label, type Node, type Sprite } from '#engine';
import { Config } from '#m/cfg/Config';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { CmpBse } from '#m/ui/CmpBse';
import { SetGrey, setSprite } from '#m/uts/sprites';
import { emptyHolder, loopOn } from '#s/uts/loopingSheet';
import { SkillIcon } from '#s/uts/SkillIcon';
import { STAR_ART, StarState } from '../ids';
import type { StarRow } from '../rules';
import { XTM } from '../XTM';
import { StarPosInfo } from './StarPosInfo';

const LOOKS = {
  attr: {
    side: 40,
    ring: 43,
    ringArt: 'img_xxquan',
    frame: 70,
    frameArt: 'img_xxquan2',
    mark: 80,
    arrow: 10,
    label: -20,
    call: 0.5,
    effect: 1,
  },
  skill: {
    side: 65,
    ring: 65,
    ringArt: 'img_jinengk',
    frame: 60,
    frameArt: 'img_jinengk',
    mark: 115,
    arrow: 20,
    label: -30,
    call: 0.67,
    effect: 0.8,
  },
};
const FRAME_RATE = 10;
const BOB = { from: -2, by: 9, seconds: 0.8 };

const square = (node: Node, side: number) => Object.assign(node, { width: side, height: side });

/** One position of either chart. */
export class StarChIt extends CmpBse {
  attr!: Sprite;
  skill!: Node;
  icon!: Sprite;
  quan!: Sprite;
  kuang!: Sprite;
  sel!: Node;
  redUp!: Node;
  effect!: Node;
  cname!: Label;

  pCfg!: StarRow;
  level = 0;
  actState = StarState.locked;

  private look = LOOKS.attr;

  override onLoad(): void {
    this.addE(EId.On_StarPosNodeSel, () => this.select(false));
  }

  upD(row: StarRow, level: number, state: StarState): void {
    const { SkillId = 0, SkillEffect = 0, ShowAttr = '' } = XTM.I.getXXPower(row.PowerId) ?? {};
    const isSkill = Boolean(SkillId || SkillEffect);
    const look = isSkill ? LOOKS.skill : LOOKS.attr;
    [this.pCfg, this.level, this.actState, this.look] = [row, level, state, look];
    this.skill.active = isSkill;
    this.attr.node.active = !isSkill;
    if (SkillEffect) SkillIcon.I.setSprite(ShowAttr, this.icon);
    else if (SkillId) SkillIcon.I.setSpriteBySId(SkillId, this.icon);
    else setSprite(this.attr, `i/com/g/img_attr_${ShowAttr}`);
    setSprite(this.quan, STAR_ART + look.ringArt);
    this.kuang.node.active = row.IsSpecial > 0;
    if (row.IsSpecial) setSprite(this.kuang, STAR_ART + look.frameArt);
    square(this.node, look.side);
    square(this.quan.node, look.ring);
    square(this.kuang.node, look.frame);
    square(this.sel, look.mark);
    this.upState(state);
    this.drawArrow();
  }

  labShow(isShown: boolean): void {
    this.cname.node.active = isShown;
    if (!isShown) return;
    const { PowerId, Name } = this.pCfg;
    const { SkillId = 0, SkillEffect } = XTM.I.getXXPower(PowerId) ?? {};
    const skillName = SkillId ? Config.I.Cfg_Skill_Data[SkillId]?.SkillName : undefined;
    const words = skillName ?? (SkillEffect ? Name : XTM.I.gStarPwrAttrLab(PowerId, this.level));
    this.cname.string = this.level ? `${words}\nLv.${this.level}` : words;
    this.cname.node.y = this.look.label;
  }

  drawArrow(): void {
    const { PowerId, LevelItems } = this.pCfg;
    const isShown = this.level < (XTM.I.getXXPower(PowerId)?.MaxLevel ?? 0) && XTM.I.gRedState(this.level, LevelItems);
    this.redUp.active = isShown;
    this.redUp.stopAllActions();
    if (!isShown) return;
    this.redUp.position = { x: this.look.arrow, y: this.look.arrow + BOB.from };
    this.redUp.runAction(
      act.repeatForever(act.sequence(act.moveBy(BOB.seconds, 0, BOB.by), act.moveBy(BOB.seconds, 0, -BOB.by))),
    );
  }

  clk(): void {
    StarPosInfo.Show(this.pCfg, this.level, this.actState !== StarState.locked);
    E.I.onE(EId.On_StarPosNodeSel);
    this.select(true);
  }

  select(isSelected: boolean): void {
    this.sel.active = isSelected;
  }

  private upState(state: StarState): void {
    const isActive = state === StarState.active;
    for (const { node } of [this.attr, this.icon, this.quan, this.kuang]) SetGrey(node, !isActive);
    const sheet = isActive ? this.pCfg.ShowEffect : state === StarState.reachable && 9132;
    this.effect.scale = isActive ? this.look.effect : this.look.call;
    if (sheet) loopOn(this.effect, `e/xingtu/ui_${sheet}`, FRAME_RATE);
    else emptyHolder(this.effect);
  }
}
