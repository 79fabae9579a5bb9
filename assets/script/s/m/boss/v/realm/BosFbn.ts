/*
 * Draws the realm page from the shared `BosFbnM` model, which holds the chosen layer and boss in
 * `currLayer` and `currBos`. `init` draws what the model already has and sends the requests, and
 * `On_MiJingBossInfo` later draws again through `allBossInfo`. Taps on rows and these refreshes
 * meet in `choose`, which stores the choice first, then redraws strip and list, and lets
 * `clickLayer` and `clickBoss` fill in the terms and the boss. `fight` reads the same stored
 * choice, so it acts on what the page shows.
 */
import type { Label, Node, Prefab, RichText, Sprite, Toggle } from '#engine';
import { AiaCfg } from '#m/cfg/AiaCfg';
import { Config } from '#m/cfg/Config';
import { rowsOf } from '#m/cfg/table';
import type { List } from '#m/cmp/List';
import { RoleM } from '#m/mgr/RoleM';
import { EId } from '#m/net/EId';
import { CmpBse } from '#m/ui/CmpBse';
import { MsgBoxBtnType } from '#m/ui/MbBtn';
import { MsgBox } from '#m/ui/MsgBox';
import { MsgToast } from '#m/ui/MsgToast';
import { Views } from '#m/ui/Views';
import { gtVpNl } from '#m/uts/gameTexts';
import { String2Item } from '#m/uts/itemTexts';
import { SetGrey } from '#m/uts/sprites';
import { inGreen, inLime } from '#m/uts/tints';
import { setItemIcon } from '#s/com/item/itemIcon';
import { SceQut } from '#s/com/SceQut';
import { ZhanLiNode } from '#s/com/ZhanLiNode';
import { BagM } from '#s/m/bag/BagM';
import { RedDot } from '#s/m/redDot/RedDot';
import { HostingAnswer, SetM } from '#s/m/set/SetM';
import { showBoss } from '#s/m/stage/v/BossRow';
import { REALM_MAP } from '../../ids';
import { BosFbnM } from '../../realm/BosFbnM';
import { BosFbnN } from '../../realm/BosFbnN';
import { offerLifeCard } from '../../realm/offerLifeCard';
import { instanceType } from '../../roleInScene';
import { showRewards } from '../com/rewardCells';
import type { ArrowStrip } from '../strip/ArrowStrip';
import { BosFnI } from './BosFnI';
import { BosFnL } from './BosFnL';

const BARE_POWER = 10;

/**
 * A function, so the table is read at each call and not once when the module loads.
 */
const layers = () => rowsOf(Config.I.Cfg_MiJing_Boss_Layer_Data);

/** The secret realm's page: layers, their bosses, what entering takes, and the way in. */
export class BosFbn extends CmpBse {
  leftList!: List;
  bottomList!: ArrowStrip;
  bossName!: Label;
  bltFVNode!: Node;
  aniNode!: Node;
  cellsNode!: Node;
  cell!: Prefab;
  needLabel1!: RichText;
  needIcon!: Sprite;
  needLabel2!: RichText;
  /** Its parent is the warning's plate. */
  LabelTip!: Label;
  btnFight!: Node;
  effect!: Node;
  chkWatchNode!: Toggle;
  chkAutoNode!: Toggle;
  btnStore!: Node;

  /**
   * The `MonsterId` drawn last, 0 before the first; `clickBoss` compares against it.
   */
  private shownMonster = 0;

  override onLoad(): void {
    const model = BosFbnM.I;
    const attrs = (['Level', 'VipLevel'] as const).map((name) => RoleM.I.getAttrEId(name));
    // -1 means that nothing is chosen yet. The model is shared and may still hold an earlier
    // choice, so this reset makes `allBossInfo` pick a layer afresh.
    model.currBos = -1;
    model.currLayer = 1;
    this.addEach([EId.On_MiJingBossInfo, EId.On_MiJingFocus, ...attrs], this.allBossInfo);
    RedDot.Add(model.warehouse?.RedId ?? 0, this.btnStore, { x: 30, y: 30 });
    AiaCfg.I.showEffect('e/boss/ui_8202', this.effect, 'loop');
  }

  init(): void {
    // Set silently, so that showing the stored setting isn't taken for a tap that changes it.
    this.chkAutoNode.setSilently(RoleM.I.d.MiJingBoss_AutoFight === 1);
    BosFbnM.I.getTempStore();
    BosFbnN.I.askFollows();
    BosFbnN.I.askBosses();
    this.allBossInfo();
  }

  /**
   * `index` counts within the current layer, whose boss count `choose` gave to the list. The tap
   * keeps the layer and changes only the boss.
   */
  renderBoss(item: Node, index: number): void {
    const model = BosFbnM.I;
    const boss = model.bossesOf(model.currLayer)[index];
    const row = item.need('', BosFnI);
    row.setData(boss);
    row.selectNode.active = boss.BossId === model.currBos;
    row.onTap = () => this.choose(model.currLayer, boss.BossId);
  }

  /**
   * Rows count from 0 and layers from 1: row 2 stands for layer 3. A tap on another layer chooses
   * its boss 1, while a tap on the current one does nothing and so keeps the chosen boss.
   */
  renderLayer(item: Node, index: number): void {
    const row = item.need('', BosFnL);
    row.setData(index);
    row.selectTitleANode.active = index + 1 === BosFbnM.I.currLayer;
    row.onTap = () => index + 1 !== BosFbnM.I.currLayer && this.choose(index + 1, 1);
  }

  follow({ isChecked }: Toggle): void {
    const boss = BosFbnM.I.getBosInfo();
    // Nothing is sent while the model has no record of the chosen boss.
    if (boss) BosFbnN.I.follow(boss.LayerId, boss.BossId, isChecked);
  }

  /**
   * The answer decides. Declined: the toggle goes back to off and nothing is sent. Accepted
   * without a `LifeCard`: the toggle goes off, the card is offered and 0 is sent. Accepted with
   * the card: 1 or 0 is sent, as the toggle was when tapped.
   */
  switchAuto({ isChecked }: Toggle): void {
    SetM.I.stopAutoHelper((answer) => {
      const isDeclined = answer === HostingAnswer.Declined;
      const mayHave = !isDeclined && Boolean(RoleM.I.d.LifeCard);
      // The answer may come after the page is gone, so its toggle is touched only while the page
      // is valid.
      if (!mayHave && this.isValid) this.chkAutoNode.setSilently(false);
      if (isDeclined) return;
      if (!mayHave) offerLifeCard();
      BosFbnM.I.sendAutoFight(Number(mayHave && isChecked));
    });
  }

  showStore(): void {
    BosFbnM.I.showTempBag();
  }

  /**
   * A full equipment bag or an unknown layer ends the attempt before any other check. The rebirth
   * level is tested ahead of the VIP level, so a high VIP level waives the price but not the
   * rebirths.
   */
  fight(): void {
    const model = BosFbnM.I;
    const layer = Config.I.Cfg_MiJing_Boss_Layer_Data[model.currLayer];
    if (BagM.I.checkEqpFull() || !layer) return;
    const enter = () => SceQut.Show(layer.MapId, () => BosFbnN.I.join(layer.LayerId));
    const { id, num } = String2Item(layer.JoinPayItem);
    // A role already on this layer needs no entry, so the boss window just closes, even if the
    // chosen boss is still reviving.
    if (instanceType() === REALM_MAP && model.prceLayer === layer.LayerId) Views.BossP.I?.colse();
    else if (model.getBosInfo()?.ReliveTimestamp) MsgToast.Show('BOSS复活中');
    else if (RoleM.I.d.Reborn < layer.RebornLevel)
      MsgBox.ShowWithColor('转生等级不足', { btnType: MsgBoxBtnType.Confirm });
    else if (RoleM.I.d.VipLevel >= layer.JoinVipLevel) enter();
    else {
      // Reached only below `JoinVipLevel`: with a limit of 4, VIP 4 goes straight in and VIP 3 is
      // asked to pay.
      const question = `是否花费${inGreen(`${num}${Config.I.GetCfgItemName(id)}`)}进行一次挑战`;
      MsgBox.Ask(question, enter);
    }
  }

  /** At first the lowest layer that still has drops for the role; above all of them, the highest. */
  private allBossInfo(): void {
    const model = BosFbnM.I;
    // True only on the first run after `onLoad`; later events redraw the choice made since.
    if (model.currBos < 0) {
      model.currBos = 1;
      // With layers 1 to 4 and drops from 3 up, this gives 3; with no drops anywhere, 4; with an
      // empty table, 1.
      model.currLayer = (layers().find(({ LayerId }) => model.drops(LayerId)) ?? layers().at(-1))?.LayerId ?? 1;
      this.bottomList.bringIntoView(model.currLayer - 1);
    }
    this.choose(model.currLayer, model.currBos);
  }

  private choose(currLayer: number, currBos: number): void {
    // `Object.assign` changes the shared model itself and returns it. This comes first because the
    // row renderers and both methods below read the choice from the model.
    const model = Object.assign(BosFbnM.I, { currLayer, currBos });
    // One flag for each layer, in table order: true if at least one of its bosses calls for
    // attention.
    this.bottomList.show(layers().map(({ LayerId }) => model.bossesOf(LayerId).some((boss) => model.calls(boss))));
    this.leftList.numItems = model.bossesOf(currLayer).length;
    this.clickLayer();
    this.clickBoss();
  }

  private clickLayer(): void {
    const model = BosFbnM.I;
    const layer = Config.I.Cfg_MiJing_Boss_Layer_Data[model.currLayer];
    if (!layer) return;
    const { id, num } = String2Item(layer.JoinPayItem);
    const { N, L } = gtVpNl(layer.JoinVipLevel);
    this.needLabel1.string = `${layer.RebornLevel}转以上，可消耗${inLime(num)}`;
    setItemIcon(this.needIcon, id, true);
    this.needLabel2.string = `进入，<color=#ff933d>${N}${L}</c>免费`;
    // The plate shows only for a layer that no longer has drops for the role.
    (this.LabelTip.node.parent as Node).active = !model.drops(layer.LayerId);
    this.LabelTip.string = `您的等级高于${layer.LimitLevel}，击败BOSS无掉落`;
  }

  private clickBoss(): void {
    const model = BosFbnM.I;
    const row = model.getBosCfg();
    const boss = model.getBosInfo();
    const monster = Config.I.Cfg_Monster_Data[row?.MonsterId ?? 0];
    // Without a config row or a monster, the details of the boss before stay as they are.
    if (!row || !monster) return;
    ZhanLiNode.Show({ numFP: row.FightValue, showType: BARE_POWER }, this.bltFVNode);
    this.bossName.string = monster.Name;
    // Data events run this method again for the same boss; the check keeps them from building its
    // figure anew.
    if (row.MonsterId !== this.shownMonster) showBoss(this.aniNode, monster.AnimId);
    this.shownMonster = row.MonsterId;
    showRewards(this.cellsNode, this.cell, row.ShowPrize3);
    this.chkWatchNode.setSilently(Boolean(boss && model.isFollowed(boss)));
    // Reads the toggle set one line above, so the order matters: the effect plays for a followed
    // boss that is not waiting to revive.
    this.effect.active = this.chkWatchNode.isChecked && !boss?.ReliveTimestamp;
    const rebirths = Config.I.Cfg_MiJing_Boss_Layer_Data[model.currLayer]?.RebornLevel ?? 0;
    // Grey for the same two reasons that `fight` answers with a message: a reviving boss or too
    // few rebirths.
    SetGrey(this.btnFight, Boolean(boss?.ReliveTimestamp) || RoleM.I.d.Reborn < rebirths);
  }
}
