import type { Label, Sprite } from '#engine';
import { Config } from '#m/cfg/Config';
import { RoleM } from '#m/mgr/RoleM';
import { UIMgr } from '#m/ui/UIMgr';
import type { WinFS1 } from '#m/ui/WinFS1';
import { WinSm } from '#m/ui/WinSm';
import { num2Word } from '#m/uts/numbers';
import { AttrModel } from '#s/com/attr/AttrModel';
import type { AttrBlock } from '#s/com/v/AttrBlock';
import { SkillIcon } from '#s/uts/SkillIcon';
import { FlyUpM } from '../FlyUpM';
import { DetailKind, PERIODS_PER_ORDER } from '../ids';
import { RealM } from '../RealM';

function ofOrder(order: number) {
  const last = RealM.I.getLevInfo(order * PERIODS_PER_ORDER);
  const row = RealM.I.getOrderInfo(order);
  if (!row || !last) return undefined;
  const isReached = RoleM.I.d.RealmLevel >= last.Level;
  return {
    ...row,
    name: `${num2Word(order)}阶·${last.RealmName}期`,
    heading: '圆满属性',
    setId: last.AttrId,
    isReached,
  };
}

function ofAscension(step: number) {
  const row = Config.I.Cfg_FeiSheng_Data[step];
  if (!row) return undefined;
  const name = `${row.LevelName}·${FlyUpM.I.stageText(step)}`;
  return { ...row, name, heading: '飞升属性', setId: row.AttrId, isReached: FlyUpM.I.step >= step };
}

/** What a realm order or a step of ascension is, and what it gives. */
export class RmDtl extends WinSm<WinFS1> {
  static Show(id: number, kind = DetailKind.order): void {
    const title = kind === DetailKind.order ? '境界详情' : '飞升详情';
    UIMgr.I.showWinFSmall1<RmDtl>({ prefabName: 'p/m/xiuXan/RmDtl', title }, id, kind);
  }

  icon!: Sprite;
  stepName!: Label;
  state!: Label;
  words!: Label;
  heading!: Label;
  attrs!: AttrBlock;

  override onShow([id, kind]: [number, DetailKind]): void {
    const detail = kind === DetailKind.order ? ofOrder(id) : ofAscension(id);
    if (!detail) return void this.colse();
    SkillIcon.I.setSprite(detail.IconId, this.icon);
    this.stepName.string = detail.name;
    this.state.string = detail.isReached ? '已达成' : '未达成';
    this.state.node.color = detail.isReached ? this.color_g : this.color_r;
    this.words.string = detail.Desc;
    this.heading.string = detail.heading;
    this.attrs.show(AttrModel.GetAttribute(detail.setId));
  }
}
