import { escapeRichText, type Label, type RichText } from '#engine';
import { Config } from '#m/cfg/Config';
import { EId } from '#m/net/EId';
import { CmpBse } from '#m/ui/CmpBse';
import { gWeekDay } from '#m/uts/calendar';
import { toDateFormat } from '#m/uts/durations';
import { ConvertNum } from '#m/uts/numbers';
import { inGreen } from '#m/uts/tints';
import type { S2CSectMyRank } from '#types/proto';
import { ActId, ContestStage } from '../../ids';
import { SectM } from '../../SectM';
import { SectN } from '../../SectN';
import { roleName } from '../../texts';

/** A heading, a rich text, and what is counted down to. */
type Strip = [title: string, text: string, until: string, time?: number];

function waiting({ SectInfo, contest: { TStamp } }: SectM): Strip {
  const { StartTime = '', EndTime = '' } = Config.I.Cfg_Active_Data[ActId.Act_SFight] ?? {};
  const day = TStamp ? gWeekDay(TStamp.StartTime || TStamp.OverTime) : '';
  const next = `${day}${StartTime}-${EndTime}开启第${(SectInfo?.Session ?? 0) + 1}任宗主争夺战`;
  return [
    '下次争夺时间',
    SectInfo?.Leader ? next : '宗主之位虚位以待，对神兽伤害最高者将成为宗主',
    '距离开始',
    TStamp?.StartTime,
  ];
}

function firstStage({ isMaster, contest }: SectM): Strip {
  const threshold = `<color=#8D4A2C>最高伤害达到</c>${inGreen(ConvertNum(contest.getLeadFightB()))}<color=#8D4A2C>可上榜</color>`;
  const bye = `您是宗主，直接晋级守擂赛（${contest.getShouLS()}~${contest.getShouLE()}）`;
  return ['挑战神兽', isMaster ? bye : threshold, '本阶段剩余', contest.TStamp?.FirstOverTime];
}

function defence({ LeaderInfo, contest }: SectM): Strip {
  const { duelWinner, CandiInfo } = contest;
  const nameOf = (role: SectM['LeaderInfo']) => (role ? escapeRichText(roleName(role.d)) : '');
  const result =
    duelWinner === 'candidate'
      ? `宗主候选人 ${nameOf(CandiInfo)} 夺得宗主之位！`
      : `宗主 ${nameOf(LeaderInfo)} 卫冕成功！`;
  const clock = [`${contest.getShouLS()}-${contest.getShouLE()}　剩余`, contest.TStamp?.OverTime] as const;
  return duelWinner
    ? ['宗主守擂结果', result, ...clock]
    : ['宗主守擂目标', '与宗主对决3回合，胜场多的一方获胜', ...clock];
}

const STRIPS = { [ContestStage.waiting]: waiting, [ContestStage.first]: firstStage, [ContestStage.defence]: defence };

/** The strip under the contest's stage: what is at stake now, and for how long. */
export class SWBotUI extends CmpBse {
  title!: Label;
  text!: RichText;
  clock!: Label;
  own!: Label;

  override onLoad(): void {
    this.addEach([EId.On_Sect_TimeSam, EId.On_Sect_StateChange, EId.On_Sect_FReports], this.follow);
    this.addEach([EId.On_ActivityKuaFuIconChange, EId.On_SectInfo], () => SectN.I.CSSASTime());
    this.addE(EId.On_Sect_MyRank, this.showOwn);
  }

  override onEnable(): void {
    this.own.node.active = false;
    this.follow();
  }

  override uptPerS(): void {
    if (!SectM.I.contest.TStamp?.StartTime) SectN.I.CSSASTime();
    this.follow();
  }

  /** With the first stage the player's own rank comes into sight, and again with each visit. */
  private follow(): void {
    const wasRanked = this.own.node.active;
    this.draw();
    if (this.own.node.active && !wasRanked) SectN.I.CSLFMRank();
  }

  private draw(): void {
    const model = SectM.I;
    if (!model.SectInfo) return;
    const stage =
      model.contest.stage === ContestStage.defence && !model.SectInfo.Leader ? ContestStage.first : model.contest.stage;
    const [title, text, until, time] = STRIPS[stage](model);
    this.title.string = title;
    this.text.string = text;
    this.clock.string = time ? `${until}：${toDateFormat(time, 'd天H时i分s秒')}` : '';
    this.own.node.active = stage === ContestStage.first && !model.isMaster;
  }

  private showOwn({ MyRank, MyHurtVal }: S2CSectMyRank): void {
    this.own.string = `我的排名：${MyRank || '--'}　　最高伤害：${MyHurtVal ? ConvertNum(MyHurtVal) : '--'}`;
  }
}
