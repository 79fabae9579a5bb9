import type { Label, Node, RichText } from '#engine';
import { escapeRichText } from '#engine';
import { GmMgr } from '#m/mgr/GmMgr';
import { EId } from '#m/net/EId';
import { CmpBse } from '#m/ui/CmpBse';
import { UIMgr } from '#m/ui/UIMgr';
import { WorldStrFormat } from '#m/uts/texts';
import { inGreen } from '#m/uts/tints';
import { OwnExit, sceneExits } from '#s/com/SceQut';
import { instanceType } from '#s/m/boss/roleInScene';
import type { S2CCityWarWinner } from '#types/proto';

export interface SectResult {
  ShowAreaId: number;
  World: string;
  SectName: string;
  CityName: string;
  EndWay: number;
  IsMySect: number;
}

const SECONDS = 10;
/** By `EndWay`, then by `IsMySect`. */
const REASONS: Record<number, readonly string[] | undefined> = {
  1: ['时间到且己方积分落后敌方', '时间到且己方积分领先敌方'],
  2: ['敌方积分率先达到上限', '己方积分率先达到上限'],
  3: ['己方水晶先被攻破', '率先攻破敌方水晶'],
};

const green = (text: string) => inGreen(escapeRichText(text));

/** The end of a war's battle. Closing it leaves the map. */
export class CWNte extends CmpBse {
  static Show(fill: (notice: CWNte) => void): void {
    const callFunc = (node: Node) => fill(node.need('', CWNte));
    UIMgr.I.createUi({ prefabName: 'p/m/ctyWar/CWNte', parent: GmMgr.I.topUI, callFunc });
  }

  lines: RichText[] = [];
  exitIn!: Label;

  private left = SECONDS;

  override start(): void {
    this.addE(EId.On_CityWarLeave, () => super.colse());
    this.showTime();
    this.schedule(() => (--this.left > 0 ? this.showTime() : this.colse()), 1);
  }

  setData({ FamilyId, FamilyWorld, FamilyName, CityName }: S2CCityWarWinner, nextTime = ''): void {
    if (FamilyId)
      this.congratulate(WorldStrFormat(FamilyWorld) + FamilyName, CityName, nextTime, ',请家族族长及时宣战');
    else this.lines[0].string = '参战家族均为0积分，均未成功占领城池！';
    this.lines[2].node.active = false;
  }

  setData2({ ShowAreaId, World, SectName, CityName, EndWay, IsMySect }: SectResult, nextTime = ''): void {
    const reason = ShowAreaId && REASONS[EndWay]?.[IsMySect];
    if (ShowAreaId) this.congratulate(WorldStrFormat(World) + SectName, CityName, nextTime);
    else this.lines[0].string = '参战仙宗均为0积分，均未成功占领城池！';
    if (reason) this.lines[2].string = `战况:${green(reason)}`;
  }

  override colse(): void {
    const kind = instanceType();
    if (kind === OwnExit.CityWar || kind === OwnExit.SectWar) sceneExits[kind]?.();
    super.colse();
  }

  private congratulate(winner: string, city: string, nextTime: string, call = ''): void {
    this.lines[0].string = `恭喜${green(winner)}成功占领${escapeRichText(city)}`;
    this.lines[1].string = nextTime
      ? `下一阶段城池争夺时间为${green(nextTime)}${call}`
      : '活动奖励将通过邮件发放，请注意查收！';
  }

  private showTime(): void {
    this.exitIn.string = `${this.left}秒后自动退出`;
  }
}
