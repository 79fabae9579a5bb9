import { Label, type Node } from '#engine';
import { Config } from '#m/cfg/Config';
import { rowsOf } from '#m/cfg/table';
import { EId } from '#m/net/EId';
import { setTap, showEach } from '#m/ui/cells';
import { MsgToast } from '#m/ui/MsgToast';
import { Views } from '#m/ui/Views';
import { String2Items } from '#m/uts/itemTexts';
import { jsonList } from '#m/uts/records';
import { BgItem } from '#s/com/item/BgItem';
import { showEntries } from '#s/com/item/itemLists';
import { SkItem } from '#s/com/v/SkItem';
import type { J2CSZBuilding } from '#types/proto';
import { looksOf } from '../../Buffs';
import type { GridInfo } from '../../GridInfo';
import { gBeastBuff, gName, guardOf } from '../../gridTypes';
import { ShenYM } from '../../ShenYM';
import { ShenYN } from '../../ShenYN';
import { SYConfig } from '../../SYConfig';
import { SYRGIndex } from '../../SYRGIndex';
import { SyMapM } from '../../SyMapM';
import { SYStage } from '../../stages';
import { Guardian } from '../altar/Guardian';
import { BeastBox } from './BeastBox';
import { SYHmRk } from './SYHmRk';

/** So many stand one below the other; more are drawn smaller. */
const BUFFS = { pitch: 122, room: 2.5 };

const amount = (key: number) => Config.I.Cfg_GodAttribute_Data[key]?.IntValue ?? 0;
const awards = () => rowsOf(Config.I.Cfg_ShenWeiShenShou_Data).toSorted((a, b) => a.Id - b.Id);

/** The beast of the own camp: its health with a box at each threshold, and the attacks of the day. */
export class SYSHSS extends Guardian {
  beastName!: Label;
  opentime!: Label;
  Layout!: Node;
  LayoutR!: Node;
  node_progress!: Node;
  tips!: Node;
  text1!: Label;
  img_hongdian!: Node;

  private attack_num = 0;
  private cur_hp = 0;
  private refusal = '';

  init([grid]: [grid: GridInfo | null]): void {
    this.index = grid?.index ?? 0;
    this.gid = grid?.gid ?? 0;
  }

  override onLoad(): void {
    super.onLoad();
    const { beast } = SyMapM.I;
    this.monster_max_hp = beast.getSSBossMaxHp();
    this.addEach([EId.On_SYMap_UpdateBossAward, EId.On_SYMap_UpdateBossAllAward], this.drawBoxes);
    this.addEach([EId.On_SYMap_UpdateBossGuiShu, EId.On_SYMap_UpdateCampFlag], this.drawState);
    this.addE(EId.On_SYMap_UpdateAltrData, this.onData);
    ShenYN.I.c_C2JSZShenshouRewardInfo();
  }

  override start(): void {
    const { times } = ShenYM.I;
    const span = [times.getNyStartTime(), times.getNyFbStartTime()];
    this.opentime.string = span.map((moment) => times.gTimeChangeformat(moment)).join('-');
    this.beastName.string = gName(this.gid);
    showEntries(this.LayoutR, SYRGIndex.I.itemsOf(amount(SYConfig.key61)), { needName: true });
    this.showBuffs();
    this.buildBoxes();
    this.timePlate.active = false;
    this.showMonster(guardOf(this.gid));
    const building = SyMapM.I.beast.getCampBossBuildingInfo();
    if (building) this.onData(building);
    else this.updateProgress(0);
    if (this.index) this.ask();
  }

  private showBuffs(): void {
    const rows = jsonList<[id: number]>(gBeastBuff(this.gid)).flatMap(([id]) => Config.I.Cfg_GodBuff_Data[id] ?? []);
    this.Layout.scale = Math.min(1, BUFFS.room / rows.length);
    showEach(this.Layout, rows, (holder, row, at) => {
      const looks = looksOf(row);
      holder.y = -BUFFS.pitch * at;
      SkItem.Show(holder.need('cell'), looks);
      holder.need('plate/name', Label).string = row.BuffName;
      setTap(holder, () => Views.BuffTp.Show(looks));
    });
  }

  private onData(building: J2CSZBuilding): void {
    const { Block: record } = building;
    if (record?.Block !== this.index) return;
    this.monster_max_hp = SyMapM.I.beast.getSSBossMaxHp() || this.monster_max_hp;
    this.attack_num = record.Attacked;
    this.showMonster(building.Monster);
    this.updateProgress(record.Hp);
    if (building.RecoverTime) this.updateShowTime(building.RecoverTime, 1);
  }

  // Health and boxes

  private buildBoxes(): void {
    const rows = awards();
    const step = this.node_progress.width / Math.max(1, rows.length);
    showEach(this.node_progress, rows, (dot, row, at) => {
      dot.name = `dian${at}`;
      dot.x = step * (at + 1) - this.node_progress.width * this.node_progress.anchorX;
      dot.need('', BeastBox).build(row.HPPercent, () => this.openBox(row.Id));
    });
  }

  /** No health is full health, unless the beast has fallen. */
  private updateProgress(hp: number): void {
    this.cur_hp = SyMapM.I.beast.isGetGuiShuBoss() ? hp : hp || this.monster_max_hp;
    this.drawHealth(this.cur_hp);
    this.drawBoxes();
    this.drawState();
  }

  private get lost(): number {
    return this.monster_max_hp > 0 ? 100 * (1 - Math.min(1, this.cur_hp / this.monster_max_hp)) : 0;
  }

  private drawBoxes(): void {
    for (const [at, { Id, HPPercent }] of awards().entries()) {
      const box = this.node_progress.getChildByName(`dian${at}`)?.getComponent(BeastBox);
      box?.show(this.lost >= HPPercent, SyMapM.I.beast.isRecvAward(Id));
    }
  }

  private openBox(id: number): void {
    const row = Config.I.Cfg_ShenWeiShenShou_Data[id];
    if (!row) return;
    if (this.lost < row.HPPercent) {
      const [first] = String2Items(SYRGIndex.I.itemsOf(row.Prize));
      if (first) BgItem.showTip(first.id);
    } else if (SyMapM.I.beast.isRecvAward(id)) MsgToast.Show('奖励已领取');
    else ShenYN.I.c_C2JSZShenshouReward(this.index, id);
  }

  protected override onHealed(): void {
    this.updateProgress(this.monster_max_hp);
  }

  // The attack

  /** Why the beast cannot be attacked; empty if it can. */
  private getButtonTips(): string {
    if (SyMapM.I.beast.isGetGuiShuBoss()) return '已获得阵营神兽归属';
    return ShenYM.I.getNewSyStage() >= SYStage.SY_OVER ? '云顶天宫已进入休战期，不可挑战' : '';
  }

  private drawState(): void {
    const total = amount(SYConfig.key62);
    const left = Math.max(total - this.attack_num, 0);
    this.refusal = this.getButtonTips();
    this.tips.active = !this.refusal;
    this.img_hongdian.active = !this.refusal && left > 0;
    this.text1.string = `${left}/${total}`;
    this.text1.node.color = left > 0 ? this.color_g : this.color_r;
  }

  attack(): void {
    if (this.refusesAttack()) return;
    this.drawState();
    if (this.refusal) MsgToast.Show(this.refusal);
    else if (this.attack_num >= amount(SYConfig.key63)) MsgToast.Show('今日攻击次数已满');
    else this.sendAttack(SyMapM.I.getMinerId(this.index) || this.refresh_boss_id);
  }

  showRanks(): void {
    SYHmRk.Show();
  }

  /** The window round it closes, and opens again after the fight. */
  protected override onFight(): void {}
}
