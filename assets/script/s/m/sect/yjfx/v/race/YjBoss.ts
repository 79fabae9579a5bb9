import { act, instantiate, type Label, type Node, type Sprite } from '#engine';
import { AiaCfg } from '#m/cfg/AiaCfg';
import type { Row } from '#m/cfg/Config';
import { Config } from '#m/cfg/Config';
import { AutoResolution } from '#m/com/AutoResolution';
import { CmpBse } from '#m/ui/CmpBse';
import { toDateFormat2 } from '#m/uts/durations';
import { Now } from '#m/uts/serverClock';
import { setSprite } from '#m/uts/sprites';
import { BarText } from '#s/com/PrgBase';
import type { PrgPro } from '#s/com/PrgPro';
import type { S2CYJFXBoss } from '#types/proto';
import { YJFXM } from '../../YJFXM';

const ROWS = 3;
const ROW_Y = 432;
const SLIDE_SECONDS = 0.5;
const SHOWN_SECONDS = 2;

/** The boss that holds up the own sword, and who strikes it. */
export class YjBoss extends CmpBse {
  logTpl!: Node;
  fgtUIP!: Node;
  aniUIP!: Node;
  head!: Sprite;
  titleLab!: Label;
  nameLab!: Label;
  pgr!: PrgPro;
  timeLab!: Label;
  timeBox!: Node;

  private readonly logObjPool: Node[] = [];
  private readonly logDtArr: string[] = [];
  private bosCfg: Row<'Cfg_YJFX_Boss'> | null = null;
  private runingLog = false;
  private currHp = 0;
  private _leftTime = 0;

  override onLoad(): void {
    AiaCfg.I.showEffect('e/boss/ui_6121', this.fgtUIP, 'loop');
    for (let at = 0; at < ROWS; at++) this.logObjPool.push(instantiate(this.logTpl));
  }

  override onDestroy(): void {
    for (const row of this.logObjPool) row.destroy();
    if (YJFXM.I.matchBoss === this) YJFXM.I.matchBoss = null;
  }

  setData({ Id, Hp, MaxHp, BossDownTimes, PlayerHurts }: S2CYJFXBoss): void {
    this._leftTime = BossDownTimes;
    if (this.currHp && Hp !== this.currHp) AiaCfg.I.showEffect('e/yjfx/ui_8257', this.aniUIP);
    this.currHp = Hp;
    this.pgr.setNewData(Hp, MaxHp, BarText.Percent);
    this.logDtArr.push(...PlayerHurts.map(({ Nick }) => Nick));
    if (Id !== this.bosCfg?.Id) {
      this.bosCfg = YJFXM.I.bossRow(Id) ?? null;
      this.titleLab.string = this.bosCfg ? `减缓飞剑${this.bosCfg.DownSpeed}%速度` : '';
      this.nameLab.string = this.boss?.Name ?? '';
      setSprite(this.head, `i/m/pHdIcn/${this.boss?.AnimId}`);
    }
    if (!this.runingLog) this.showLog();
  }

  override uptPerS(): void {
    this.timeBox.active = this._leftTime > Now();
    if (this.timeBox.active) this.timeLab.string = toDateFormat2(this._leftTime, 'H:i:s');
  }

  showLog(): void {
    this.runingLog = Boolean(this.bosCfg && this.logDtArr.length && this.logObjPool.length);
    if (!this.runingLog) return;
    const row = this.logObjPool.shift()!;
    const width = AutoResolution.rootWidth;
    row.need('Label1').$Label!.string = this.logDtArr.shift()!;
    row.need('Label2').$Label!.string = `剑出如龙，对${this.boss?.Name}造成了伤害`;
    row.active = true;
    row.setPosition(width, ROW_Y);
    if (!row.parent) this.node.addChild(row);
    const putBack = () => {
      row.x = width;
      this.logObjPool.push(row);
    };
    row.runAction(
      act.sequence(
        act.moveTo(SLIDE_SECONDS, 0, ROW_Y),
        act.wait(SHOWN_SECONDS),
        act.call(() => this.showLog()),
        act.moveTo(SLIDE_SECONDS, -width, ROW_Y),
        act.call(putBack),
      ),
    );
  }

  private get boss() {
    return Config.I.Cfg_Monster_Data[this.bosCfg?.BossId ?? 0];
  }
}
