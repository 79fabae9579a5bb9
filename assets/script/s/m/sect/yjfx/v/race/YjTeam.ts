import type { Label, Node } from '#engine';
import { AiaCom } from '#m/act/AiaCom';
import { AiaCfg } from '#m/cfg/AiaCfg';
import { ACTION_DIRECT, ACTION_RES_TYPE, ACTION_TYPE } from '#m/cfg/actorKinds';
import { Config } from '#m/cfg/Config';
import { CmpBse } from '#m/ui/CmpBse';
import { UIMgr } from '#m/ui/UIMgr';
import { Now } from '#m/uts/serverClock';
import type { ShowYJFXMatchData } from '#types/proto';
import { PROP_ITEM, type Prop } from '../../ids';
import { YJFXM } from '../../YJFXM';
import { FJDBff, type SpeedChange } from './FJDBff';
import type { LaneClock } from './LaneClock';
import { Yjfx } from './Yjfx';
import type { YjSword } from './YjSword';

const EFFECTS: Record<Prop, string> = {
  YuJian: 'e/yjfx/ui_8252',
  ZhangQi: 'e/yjfx/ui_8249',
  QiangHua: 'e/yjfx/ui_8253',
  HuDun: 'e/yjfx/ui_8255',
};
const FLYING = 'e/yjfx/ui_8251';
const FLYING_SCALE = 1.4;
const HALF_SCREEN = 360;
const HIT_EFFECT = 5010;
const HIT_AFTER_MS = 350;
const REST_MS = 2000;
const BUFF_LIFT = 10;
const TABS_Y = 46;
const MARKS_Y = -30;
const PLATES_Y = -16;
/** From the middle of the sword to its edge. */
const BLADE = 28;

/** Which tabs of a lane are shown. */
export enum LaneTabs {
  none,
  open,
  folded,
}

/** One sect's sword on the course, with what it says about itself. */
export class YjTeam extends CmpBse {
  bossUIP!: Node;
  swordUIP!: Node;
  aniBuff!: Node;
  sectNLab!: Label;
  numLab!: Label;
  disLab!: Label;
  speedLab!: Label;
  naiJiuLab!: Label;
  durability!: Node;
  swordSp!: Node;
  shuxingZ!: Node;
  shuxingH!: Node;
  rankZ!: Label;
  rankH!: Label;
  hzyPanel!: Node;
  hudun!: LaneClock;
  zhangqi!: LaneClock;
  yujian!: LaneClock;
  flage!: Node;
  rank!: Label;

  private data: ShowYJFXMatchData | null = null;
  private isStatic = false;
  private shownList: 'faster' | 'slower' | null = null;

  override start(): void {
    this.pinTabs();
    if (!this.isStatic) AiaCfg.I.showEffect(FLYING, this.swordUIP, 'loop', (sword) => (sword.scale = FLYING_SCALE));
    for (const clock of [this.hudun, this.zhangqi, this.yujian]) clock.onOver = () => this.showAllBuff(false);
    this.listWhilePressed(this.zhangqi.node, 'faster');
    this.listWhilePressed(this.yujian.node, 'slower');
    this.closeTips(this.isStatic ? LaneTabs.none : LaneTabs.open);
  }

  fold(): void {
    this.closeTips(LaneTabs.folded);
  }

  unfold(): void {
    this.closeTips(LaneTabs.open);
  }

  closeTips(tabs: LaneTabs): void {
    this.shuxingZ.active = tabs === LaneTabs.open;
    this.shuxingH.active = tabs === LaneTabs.folded;
    this.hzyPanel.active = tabs === LaneTabs.open && !this.data?.JieSuan;
    if (tabs === LaneTabs.none) this.flage.active = false;
  }

  uptSect(sect: ShowYJFXMatchData): void {
    this.data = sect;
    this.pinTabs();
    this.sectNLab.string = YJFXM.nameOf(sect);
    this.numLab.string = `${sect.DengJianCount}人`;
    this.disLab.string = YJFXM.metres(sect.Distance);
    this.speedLab.string = `${YJFXM.metres(sect.Speed)}/秒`;
    this.flage.active = true;
    this.rank.string = `排名${sect.Rank}`;
    this.rankZ.string = this.rankH.string = `排\n名\n${sect.Rank}`;
    this.uptNJD(sect.Durable);
    this.hudun.setEnd(sect.HuDunTimes);
    this.zhangqi.setEnd(Math.max(sect.BossUpTimes, sect.QiangHuaTimes));
    this.yujian.setEnd(Math.max(sect.BossDownTimes, sect.ZhangQiTimes, sect.DurableTimes));
    if (sect.JieSuan) this.hzyPanel.active = false;
    this.showBos(sect.Id > 0 && sect.BossHp > 0, YJFXM.I.bossRow(sect.Id)?.BossId);
    if (sect.YuJian) this.showEff('YuJian');
    // The same record is drawn again each second.
    sect.YuJian = false;
    this.loopEffects();
  }

  showStatic(): void {
    this.isStatic = true;
    AiaCfg.I.delEffect(FLYING, this.swordUIP);
    this.closeTips(LaneTabs.none);
    this.swordSp.active = true;
  }

  uptNJD(durability: number): void {
    this.naiJiuLab.string = `${durability}%`;
    this.durability.active = true;
  }

  /** The layer is shared, so the list of another lane goes. */
  showAllBuff(show = true): void {
    const layer = Yjfx.I?.layerBuff;
    if (!layer || (!show && !this.shownList)) return;
    layer.clearChildren();
    if (!show) {
      this.shownList = null;
      return;
    }
    const { x, y } = this.durability.toNode(layer.parent!);
    layer.setPosition(x, y + BUFF_LIFT);
    for (const change of this.shownList === 'faster' ? this.boosts() : this.hindrances()) {
      const callFunc = (node: Node) => node.need('', FJDBff).setData(change);
      UIMgr.I.createUi({ prefabName: 'p/m/sect/yjfx/com/FJDBff', parent: layer, callFunc });
    }
  }

  showEff(prop: Prop): void {
    AiaCfg.I.showEffect(EFFECTS[prop], this.aniBuff, prop === 'YuJian' ? 'once' : 'loop', (effect) => {
      if (prop !== 'HuDun') return;
      effect.y = -15;
      effect.scale = 1.5;
    });
  }

  showBos(show: boolean, monsterId?: number): void {
    if (!show) this.bossUIP.clearChildren();
    const look = Config.I.Cfg_Monster_Data[monsterId ?? 0]?.AnimId;
    if (!show || !look || this.bossUIP.childrenCount) return;
    const boss = new AiaCom(look, ACTION_RES_TYPE.PET, ACTION_DIRECT.LEFT, ACTION_TYPE.STAND);
    const hit = new AiaCom(HIT_EFFECT, ACTION_RES_TYPE.SKILL, undefined, ACTION_TYPE.DEFAULT, 'once');
    boss.setPosition(200, 100);
    this.bossUIP.addChild(boss);
    this.bossUIP.addChild(hit);
    this.bosAtk(boss, hit);
  }

  bosAtk(boss: AiaCom, hit: AiaCom): void {
    boss.playAction(ACTION_TYPE.ATTACK, ACTION_DIRECT.LEFT, 'once', () => {
      if (boss.isValid) this.after(REST_MS, () => boss.isValid && this.bosAtk(boss, hit));
    });
    this.after(HIT_AFTER_MS, () => hit.isValid && hit.replay('once'));
  }

  override uptPerS(): void {
    this.loopEffects();
  }

  /** What a lane says keeps its size, and its tabs the left edge of the screen, wherever the sword is. */
  private pinTabs(): void {
    const { x, scaleX } = this.node.parent as YjSword;
    const parts: [part: Node, x: number, y: number][] = [
      [this.shuxingZ, -HALF_SCREEN - x, TABS_Y],
      [this.shuxingH, -HALF_SCREEN - x, TABS_Y],
      [this.hzyPanel, -HALF_SCREEN - x, MARKS_Y],
      [this.durability, 0, PLATES_Y - BLADE * scaleX],
      [this.flage, 104, PLATES_Y - BLADE * scaleX],
    ];
    for (const [part, left, up] of parts) {
      part.scale = 1 / scaleX;
      part.setPosition(left / scaleX, up / scaleX);
    }
  }

  private listWhilePressed(mark: Node, list: NonNullable<YjTeam['shownList']>): void {
    mark.on(
      'touchstart',
      () => {
        this.shownList = list;
        this.showAllBuff();
      },
      this,
    );
    for (const end of ['touchend', 'touchcancel'] as const) mark.on(end, () => this.showAllBuff(false), this);
  }

  private loopEffects(): void {
    if (!this.data) return;
    const { HuDunTimes, QiangHuaTimes, ZhangQiTimes } = this.data;
    const ends = { HuDun: HuDunTimes, QiangHua: QiangHuaTimes, ZhangQi: ZhangQiTimes };
    for (const prop of Object.keys(ends) as (keyof typeof ends)[]) {
      if (ends[prop] > Now()) this.showEff(prop);
      else AiaCfg.I.delEffect(EFFECTS[prop], this.aniBuff);
    }
  }

  private boosts(): SpeedChange[] {
    const { Id = 0, BossUpTimes = 0, QiangHuaTimes = 0 } = this.data ?? {};
    const color = '#00ff00';
    return [
      { name: '【BOSS加速】', amount: `+${YJFXM.I.bossRow(Id)?.UpSpeed ?? 0}`, color, end: BossUpTimes },
      { name: '【强化加速】', amount: `+${effectOf(PROP_ITEM.QiangHua)}`, color, end: QiangHuaTimes },
    ].filter(({ end }) => end);
  }

  private hindrances(): SpeedChange[] {
    const { Id = 0, BossDownTimes = 0, ZhangQiTimes = 0, DurableTimes = 0 } = this.data ?? {};
    const slowdown = Config.I.Cfg_Config_YJFX.StartDurableSpeed;
    return [
      { name: '【BOSS减速】', amount: `-${YJFXM.I.bossRow(Id)?.DownSpeed ?? 0}`, color: '#ff0000', end: BossDownTimes },
      { name: '【瘴气减速】', amount: `-${effectOf(PROP_ITEM.ZhangQi)}`, color: '#ed2df2', end: ZhangQiTimes },
      { name: '【耐久减速】', amount: `-${slowdown}`, color: '#ffd541', end: DurableTimes },
    ].filter(({ end }) => end);
  }
}

const effectOf = (prop: number) => Config.I.Cfg_YJFX_ItemUse[prop]?.Effect ?? 0;
