/*
 * Runs a small tower game in which a tap on a room sends the role there to fight whatever stands
 * in it. `start` sets up the role, the tower and the talk bubbles, and from then on a tap passes
 * through `onClickBox`, `arrive` and, where a monster waits, `fightSettle`. Three flags, `isBusy`,
 * `isDroping` and `isOver`, decide whether a tap counts, so each path through a move must leave
 * them right. A loss or the last win leads to `settle`, whose countdown calls `finish`; `skip`
 * goes there directly, and `finish` hands control back through `onOver`.
 */
import { act, instantiate, type Label, Node, type ProgressBar, Sprite, type Vec2 } from '#engine';
import { ACTION_DIRECT, ACTION_RES_TYPE } from '#m/cfg/actorKinds';
import { CfgPse } from '#m/cfg/CfgPse';
import { Config } from '#m/cfg/Config';
import { EId } from '#m/net/EId';
import { Report, ReportEnum } from '#m/net/Report';
import { Game } from '#m/sdk/Game';
import { CmpBse } from '#m/ui/CmpBse';
import { setSprite } from '#m/uts/sprites';
import { flash } from '#s/uts/flash';
import { loopOn } from '#s/uts/loopingSheet';
import { PataAia } from './PataAia';
import { PataBox, PataBoxType } from './PataBox';
import type { PataTalk } from './PataTalk';

const { LEFT_DOWN, RIGHT_DOWN } = ACTION_DIRECT;
/**
 * Both the spacing of the rooms and the distance they sink when one below them goes, so the stack
 * closes without a gap.
 */
const BOX_HEIGHT = 256;
/** The role and a monster stand this far from the middle of a room. */
const APART = 55;
const SOUL_SECONDS = 0.5;
const SETTLE_SECONDS = 5;

const settings = () => Config.I.Cfg_GuideGame;
const shown = (template: Node, name: string) => Object.assign(instantiate(template), { name, active: true });

/** The little game before a new player's welcome: beat the tower's monsters, the weaker first, and free the elf. */
export class PataGuide extends CmpBse {
  /**
   * Positions of the role, the souls and the bubbles are worked out in this node's coordinates,
   * through `spotOf`.
   */
  world!: Node;
  aiaPlayer!: PataAia;
  boxDragonHead!: PataBox;
  boxDragonBody!: Node;
  monsterTemplate!: Node;
  roof!: Node;
  ndRightBoxs!: Node;
  ndShouZhiDianJi!: Node;
  ndTalkPanel!: Node;
  ndSkipButton!: Node;
  effect!: Node;
  barElfExp!: ProgressBar;
  expEffect!: Node;
  ndSettlePanel!: Node;
  ndSettleElfAia!: Node;
  ndWinAnim!: Node;
  ndFalAnim!: Node;
  thanks!: PataTalk;
  confirmText!: Label;

  /**
   * From the bottom up. A room's `layer` is its present place, counted from 1, and changes as
   * rooms go; its `level` keeps the place it was built at.
   */
  private boxes: PataBox[] = [];
  /**
   * Set when a run starts, not when it ends, so during a run it is already the destination.
   */
  private currentBox!: PataBox;
  /** Moving or fighting; and sliding rooms. */
  private isBusy = false;
  /**
   * Covers the wait before the rooms sink as well as the sinking itself.
   */
  private isDroping = false;
  private isOver = false;
  private onOver: (() => void) | null = null;
  /**
   * By talk id. `playTalk` goes from one id to the next, so talks that follow each other need
   * consecutive ids.
   */
  private readonly bubbles = new Map<number, { node: Node; slide: Vec2 }>();

  override onLoad(): void {
    this.addE(EId.On_PataGuide_Shown, (_node, onOver) => this.setOverCallBack(onOver));
  }

  override start(): void {
    const { PlayerScale: Scale, PlayerHp: Hp, PlayerTalkId } = settings();
    // The platform's own buttons lie in the upper right corner.
    if (Game.I.isSmallGame()) this.ndSkipButton.setPosition(this.barElfExp.node.x, this.ndSkipButton.y - 180);
    // Layer 2 lets the role reach the two lowest rooms from its home, as `onClickBox` compares
    // layers.
    this.currentBox = Object.assign(this.boxDragonHead, { type: PataBoxType.PLAYER, layer: 2, level: 1 });
    this.currentBox.setClickCallback((box) => this.onClickBox(box));
    const Id = CfgPse.I.getRoleSkinResID().roleResID;
    this.aiaPlayer.initAvatar({ Id, Type: ACTION_RES_TYPE.ROLE, Direct: RIGHT_DOWN, Scale, Hp });
    this.aiaPlayer.node.position = this.spotOf(this.currentBox);
    this.addBubble(PlayerTalkId, this.currentBox, 170, { x: 20, y: 80 });
    this.buildTower();
    // Comes last because `playTalk` quietly stops at an id whose bubble has not been added yet.
    this.playTalk(Config.I.Cfg_GuideGameTalk[0]?.Id);
  }

  setOverCallBack(onOver: () => void): void {
    this.onOver = onOver;
  }

  skip(): void {
    Report.I.SendDelay(ReportEnum.PataGuideSkip);
    this.finish();
  }

  finish(): void {
    const { onOver } = this;
    // Cleared before the call, so that a skip during the countdown cannot run the callback twice.
    this.onOver = null;
    this.colse();
    onOver?.();
  }

  private spotOf(box: PataBox): Vec2 {
    return this.world.toLocal(box.getAvatarWorldPos());
  }

  private buildTower(): void {
    const rows = Config.I.Cfg_GuideGameMonster;
    const { RightMinLayerCount, ElfId, ElfScale, ElfOffsetX, ElfOffsetY, ElfTalkId } = settings();
    // With 3 monster rows and a minimum of 5, five rooms are built and the upper two stay empty.
    this.boxes = Array.from({ length: Math.max(rows.length, RightMinLayerCount) }, (_, at) => {
      const node = shown(this.boxDragonBody, `NdDragonBody${at + 1}`);
      node.setPosition(0, BOX_HEIGHT * at);
      this.ndRightBoxs.addChild(node);
      const box = Object.assign(node.need('', PataBox), { layer: at + 1, level: at + 1 });
      box.setClickCallback(() => this.onClickBox(box));
      if (!rows[at]) return box;
      const fighter = shown(this.monsterTemplate, `NdMonsterAia${at + 1}`);
      fighter.setPosition(APART, 0);
      box.ndPos.addChild(fighter);
      box.monster = fighter.need('', PataAia);
      box.monster.initAvatar(rows[at]);
      this.addBubble(rows[at].TalkId, box, 120, { x: -60, y: 80 });
      return box;
    });
    // Hung on the top room, so it sinks along with it.
    this.boxes.at(-1)?.node.addChild(shown(this.roof, 'roof'));
    // The pointing hand starts at the second room, or at the first if there is no other, and goes
    // away with the first fight.
    const { x, y } = this.spotOf(this.boxes[1] ?? this.boxes[0]);
    this.ndShouZhiDianJi.setPosition(x, y + 50);
    const last = this.boxes[rows.length - 1];
    // Without an elf id there is no elf in the tower or on the settle panel, and no bubble for it.
    if (!ElfId || !last) return;
    const elf = Object.assign(new Node('elf'), { scale: ElfScale, x: ElfOffsetX, y: ElfOffsetY });
    last.ndPos.addChild(elf);
    for (const holder of [elf, this.ndSettleElfAia]) {
      setSprite(holder.addComponent(Sprite), 'i/m/fuBen/xlsl/elf');
      loopOn(holder, `e/gem/gadElf/ui_${ElfId}`);
    }
    this.addBubble(ElfTalkId, last, 100, { x: -150, y: 0 });
  }

  private addBubble(id: number, box: PataBox, above: number, slide: Vec2): void {
    // An id without a talk row gets no bubble, which also ends the chain of talks there.
    if (!Config.I.Cfg_GuideGameTalk.some(({ Id }) => Id === id)) return;
    const { x, y } = this.spotOf(box);
    const node = Object.assign(new Node(`NdTalk${id}`), { x, y: y + above, scale: 0, active: false });
    setSprite(node.addComponent(Sprite), `i/m/pata/img_talk${id}`);
    this.ndTalkPanel.addChild(node);
    this.bubbles.set(id, { node, slide });
  }

  /**
   * The next talk starts once this bubble has grown and stayed, while this one still lingers for
   * `HideStayTime`. The role's bubble starts 170 above its spot and slides by 20 and 80, so it
   * comes to rest 20 to the right and 250 above.
   */
  private playTalk(id: number): void {
    const bubble = this.bubbles.get(id);
    const row = Config.I.Cfg_GuideGameTalk.find(({ Id }) => Id === id);
    if (!bubble || !row) return;
    const { node, slide } = bubble;
    node.active = true;
    node.runAction(
      act.sequence(
        act.parallel(act.scaleTo(row.ShowSpeed, 1), act.moveBy(row.ShowSpeed, slide.x, slide.y)),
        act.wait(row.ShowStayTime),
        act.call(() => this.playTalk(id + 1)),
        act.wait(row.HideStayTime),
        act.call(() => node.destroy()),
      ),
    );
  }

  private onClickBox(box: PataBox): void {
    const from = this.currentBox;
    const isInTower = from.type === PataBoxType.MONSTER;
    const goesHome = box.type === PataBoxType.PLAYER;
    if (this.isOver || this.isBusy || this.isDroping || box === from) return;
    // From home, layers 1 and 2 are open. From layer 3 in the tower the role may go to 4 or
    // anywhere below, but not to 5. The way home is always within reach.
    if (!goesHome && box.layer > from.layer + Number(isInTower)) return;
    // The room left behind is already empty: `isBusy` holds until its fight is won, and a lost
    // fight ends the game. Rooms go only while more than the minimum remain.
    if (isInTower && this.boxes.length > settings().RightMinLayerCount) {
      this.isDroping = true;
      this.after(goesHome ? 0 : 1000, () => this.dropRightLayer(from));
    }
    this.currentBox = box;
    this.isBusy = true;
    const { x, y } = this.spotOf(box);
    this.aiaPlayer.playRun(goesHome ? LEFT_DOWN : RIGHT_DOWN);
    // The first argument is a duration, so a longer way is run faster. Before a monster the role
    // stops short of the middle, leaving twice `APART` between the two.
    const run = act.moveTo(settings().PlayerMoveSpeed, box.monster ? x - APART : x, y);
    this.aiaPlayer.node.runAction(
      act.sequence(
        run,
        act.call(() => this.arrive(box)),
      ),
    );
  }

  /** The emptied room goes, and all above it sink, with the role if it stands in one. The top room stays. */
  private dropRightLayer(gone: PataBox): void {
    // Rooms drop only if there were more monster rows than the minimum, and then the top room's
    // level equals the number of rows.
    if (gone.level === Config.I.Cfg_GuideGameMonster.length) {
      this.isDroping = false;
      return;
    }
    const seconds = settings().LayerLiftSpeed;
    const above = this.boxes.filter(({ level }) => level > gone.level);
    // `currentBox` is by now the room the role is heading for or stands in, so the role sinks just
    // when that room does.
    const sinking = [...above, ...(above.includes(this.currentBox) ? [this.aiaPlayer] : [])];
    for (const { node } of sinking) node.runAction(act.moveBy(seconds, 0, -BOX_HEIGHT, 'sineInOut'));
    this.boxes = this.boxes.filter((box) => box !== gone);
    // If level 2 goes from levels 1 to 4, the rooms 1, 3 and 4 get layers 1, 2 and 3. From level 3
    // the role can then still climb to level 4.
    for (const [at, box] of this.boxes.entries()) box.layer = at + 1;
    this.after(1000 * seconds, () => {
      gone.node.destroy();
      this.isDroping = false;
    });
  }

  private arrive(box: PataBox): void {
    const { monster } = box;
    if (!monster) {
      this.rest();
      return;
    }
    this.ndShouZhiDianJi.active = false;
    this.aiaPlayer.playAttack(RIGHT_DOWN);
    monster.playAttack(LEFT_DOWN);
    this.after(1000 * settings().FightEndTime, () => this.fightSettle(box, monster));
  }

  private rest(): void {
    this.aiaPlayer.playStand(RIGHT_DOWN);
    this.isBusy = false;
  }

  private fightSettle(box: PataBox, monster: PataAia): void {
    const player = this.aiaPlayer;
    // A tie goes to the role: 50 against 50 wins, and the monster's 50 is then passed to `addHp`.
    // This gain is why the order of the fights matters. On a loss `isBusy` is never released.
    if (player.hp < monster.hp) {
      monster.playStand(LEFT_DOWN);
      this.end(ReportEnum.PataGuideFail);
      player.playDead(() => this.settle(false));
      return;
    }
    player.addHp(monster.hp);
    player.node.scale += settings().PlayerWinScale;
    flash(this.effect, 'e/player/levelUp');
    // Must be cleared before the count below, or the beaten monster would still be among those
    // left. With 4 monsters and 1 left the bar goes to 0.75.
    box.monster = null;
    monster.playDead(() => monster.colse());
    const left = this.boxes.filter((one) => one.monster).length;
    this.flySoul(box, 1 - left / Config.I.Cfg_GuideGameMonster.length);
    this.rest();
    if (left) return;
    this.end(ReportEnum.PataGuideWin);
    // The soul needs half a second to land, so the bar is full before the panel opens.
    this.after(1000, () => this.settle(true));
  }

  private flySoul(box: PataBox, progress: number): void {
    const soul = Object.assign(new Node('soul'), { position: this.spotOf(box) });
    const { x, y } = this.world.toLocal(this.expEffect.toWorld({ x: 0, y: 0 }));
    // The bar moves only when the soul arrives, not when the fight is won.
    const land = () => {
      soul.destroy();
      this.barElfExp.progress = progress;
      flash(this.expEffect, 'e/com/ui_6032');
    };
    this.world.addChild(soul);
    loopOn(soul, 'e/pata/Linghun');
    soul.runAction(
      act.sequence(act.parallel(act.moveTo(SOUL_SECONDS, x, y), act.scaleTo(SOUL_SECONDS, 0.2)), act.call(land)),
    );
  }

  private end(point: ReportEnum): void {
    this.isOver = true;
    Report.I.SendDelay(point);
  }

  private settle(hasWon: boolean): void {
    let seconds = SETTLE_SECONDS;
    const tick = () => {
      this.confirmText.string = `确定(${seconds}s)`;
      // The text runs from 5 to 0, and the tick that shows 0 finishes the game, five seconds after
      // the panel opened. The direct call of `tick` below shows the 5 without waiting for the
      // timer.
      if (seconds-- === 0) this.finish();
    };
    this.ndSettlePanel.active = true;
    this.ndWinAnim.active = hasWon;
    this.ndFalAnim.active = !hasWon;
    this.thanks.setMsg(hasWon ? '多谢相救，今后我陪你修仙！' : '别灰心，先去修炼变强吧！');
    this.thanks.play();
    this.every(1000, tick);
    tick();
  }
}
