import type { Label, Node, RichText, Sprite } from '#engine';
import { Config } from '#m/cfg/Config';
import { AttrType } from '#m/mgr/PlyArT';
import type { RoleAttrs } from '#m/mgr/RoleMD';
import { EId } from '#m/net/EId';
import { CmpBse } from '#m/ui/CmpBse';
import { getNamecolor } from '#m/uts/colors';
import { String2Items } from '#m/uts/itemTexts';
import { Now } from '#m/uts/serverClock';
import { DAY } from '#m/uts/timeUnits';
import { inLime } from '#m/uts/tints';
import { setItemIcon } from '#s/com/item/itemIcon';
import type { TimeDw } from '#s/com/TimeDw';
import { FuncType } from '#s/m/grade/FuncType';
import { RedDot } from '#s/m/redDot/RedDot';
import { RId } from '#s/m/redDot/RId';
import { ACTRankParam, ACTRankType } from '#s/m/xinFCB/kinds';
import { RushM } from '#s/m/xinFCB/RushM';
import { RushN } from '#s/m/xinFCB/RushN';
import type { ChaseAnswer } from '#s/m/xinFCB/records';
import { type Activity, Msg, type S2CActScore } from '#types/proto';
import { ActM } from '../../ActM';
import { EntranceShow } from '../../EntranceByType';
import { hangBadge } from '../../hangBadge';
import { ENTRANCE_KIND } from '../../kinds';
import { VACANT } from '../../rankPrizes';

const named = (firstIcon: number, names: string) =>
  names.split(' ').map((name, at) => [firstIcon + at, `${name}榜`] as const);

/** The category's name, by the icon that the activity has in the area. */
const iconMap = new Map([
  ...named(30_000, '坐骑 光武 天仙 羽翼 战神 战骑 法宝 宠物 战力 神阶 仙阶 仙童 魅力 侠义 酒仙'),
  ...named(30_021, '偃甲 Zorvan 英雄 异兽'),
  ...named(30_101, '鲜花 魅力 侠义 酒仙'),
]);

/** By category: the line whose changes move the bubble. */
const LINES: Partial<Record<number, FuncType>> = {
  [ACTRankParam.CWCB]: FuncType.Pet,
  [ACTRankParam.FBCB]: FuncType.Precious,
  [ACTRankParam.ZQCB]: FuncType.WarriorPet,
  [ACTRankParam.ZSCB]: FuncType.Warrior,
  [ACTRankParam.YYCB]: FuncType.Wing,
  [ACTRankParam.TXCB]: FuncType.Fairy,
  [ACTRankParam.GWCB]: FuncType.Weapon,
  [ACTRankParam.ZQICB]: FuncType.Horse,
  [ACTRankParam.XTCB]: FuncType.FairyBoy,
  [ACTRankParam.YJCB]: FuncType.YanJa,
  [ACTRankParam.ZVCB]: FuncType.Zorvan,
  [ACTRankParam.YXCB]: FuncType.Hero,
  [ACTRankParam.YSCB]: FuncType.YIShowLevel,
};

/** The lobby button of a ranking rush: who leads, how long it runs, and what the player lacks to climb. */
export class ActCbB extends CmpBse {
  iconSp!: Label;
  nameSp!: Label;
  reddd!: Node;
  tmNd!: TimeDw;
  timeLb!: Label;
  qipao!: Node;
  qipaoLab!: RichText;
  roleAni!: Node;
  /** The first place's prize, where it has no figure. */
  prize!: Sprite;

  areaId = 0;
  data: Activity = new Msg.Activity();
  /** The rush itself: the first child of the container. */
  actIId = 0;

  private get clientP() {
    return RushM.I.gRType(this.actIId);
  }

  stData(record: Activity, areaId: number): void {
    if (record.Type === ENTRANCE_KIND.none) {
      this.node.destroy();
      return;
    }
    const [actIId = 0] = ActM.I()
      .getChildActivitys(record.ActId)
      .sort((a, b) => a - b);
    if (actIId !== this.actIId) this.resetQipao(1);
    this.data = record;
    this.areaId = areaId;
    this.actIId = actIId;
    hangBadge(RId.ActBase + record.ActId, RId.ActArea_2);
    RedDot.Add(RId.ActBase + record.ActId, this.node, this.reddd.position);
    RedDot.Add(RushM.I.gActRd(actIId) ?? RId.False, this.reddd, { x: 0, y: 0 });
    this.addE(EId.On_ActivityIconChange, this.changeIcon);
    this.addE(EId.On_S2CActScore, this.ListenActScore);
    this.addE(EId.On_Act_Rank, this.onRank);
    this.addE(EId.On_ActCbFightVChange, this.listenFV);
    this.addE(EId.On_RoleAttr_Change, this.listenRoleFV);
    this.changeIcon();
    if (actIId) RushN.I.CActRank(actIId);
  }

  open(): void {
    EntranceShow(this.data);
  }

  followBubble(): void {
    this.closeBubble();
    this.open();
  }

  closeBubble(): void {
    this.qipao.active = false;
  }

  changeIcon(): void {
    this.iconSp.string = iconMap.get(ActM.I().getIconByPosAct(this.areaId, this.data.ActId) ?? 0) ?? this.data.Name;
  }

  showRkInf(): void {
    const end = RushM.I.gEndTime(this.data.ActId);
    // The last day is counted in seconds, also when it begins under the player's eyes.
    const chooseFormat = (now: number) => {
      this.tmNd.timeFm = end - now > DAY ? 'd天H时' : 'H:i:s';
    };
    this.tmNd.timeLb = this.timeLb;
    chooseFormat(Now());
    this.tmNd.stTime(Now(), end, null, 0, chooseFormat);
    const [first] = RushM.I.gRank3(this.actIId, false);
    if (!first) return;
    this.nameSp.string = first.role ? first.name : VACANT;
    const { param } = this.clientP;
    const figure = RushM.I.getCurRkShowRole(first, this.actIId, param === ACTRankParam.XTCB ? 0.7 : 0.4, true);
    for (const child of [...this.roleAni.children]) child.destroy();
    this.roleAni.addChild(figure);
    setItemIcon(this.prize, figure.childrenCount ? 0 : (String2Items(first.bPrize)[0]?.id ?? 0));
    this.listenOtherFV(LINES[param], RushM.I.gBaseInf(this.actIId).fv);
  }

  ListenActScore({ ActId, ActScore }: S2CActScore): void {
    if (ActId === this.actIId) this.listenOtherFV(LINES[this.clientP.param], ActScore);
  }

  listenRoleFV({ PetFV }: Partial<RoleAttrs>): void {
    if (PetFV !== undefined && this.clientP.param === AttrType.AttrType_PetFV) this.checkQipao(PetFV);
  }

  listenFV({ FunType, Fv }: { FunType: number; Fv: number }): void {
    if (this.clientP.type === ACTRankType.UPCB) this.listenOtherFV(FunType, Fv);
  }

  checkQipao(value: number): void {
    const answer = this.actIId ? RushM.I.checkQPAction(this.actIId, value) : false;
    if (answer) this.resetQipao(answer);
  }

  resetQipao(answer: Exclude<ChaseAnswer, false | undefined>): void {
    this.qipao.active = answer !== 1;
    if (answer === 1) {
      this.qipaoLab.string = '';
      return;
    }
    const { id = 0, num = 0 } = String2Items(answer.selfData.BasePrize)[0] ?? {};
    const item = Config.I.GetCfgItem(id);
    const prize = item ? `<color=${getNamecolor(item.Quality)}>${item.Name}${num > 1 ? `X${num}` : ''}</c>` : '';
    const unit = this.clientP.type === ACTRankType.UPCB ? '战力' : '积分';
    const place = answer.R || answer.selfData.RankMax;
    this.qipaoLab.string = `您还差${inLime(answer.disFv)}${unit}超过第${inLime(place)}名，获得<color=#fefb45>极品</c>道具${prize}`;
  }

  private onRank({ ActId }: { ActId: number }): void {
    if (ActId === this.actIId) this.showRkInf();
  }

  private listenOtherFV(line: number | undefined, value: number): void {
    if (line !== undefined && line === LINES[this.clientP.param]) this.checkQipao(value);
  }
}
