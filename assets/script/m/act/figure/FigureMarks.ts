/*
 * Shows and hides the signs around a figure: icons of its head-up node, effects and shields on the
 * figure itself, a progress ring and a countdown. The icons are pieces of a prefab that comes
 * late, so requests go through one private method that acts at once or queues the work until the
 * node is in, and queued work then runs in the order of the calls. The ring and the countdown tick
 * on named timers of the figure, which stop when it is released. The countdown's end time is a
 * single field, shared by the shield and the name plate.
 */
import { isValid, Node, Sprite } from '#engine';
import { ACTION_RES_TYPE, AiaCfg } from '#m/cfg/AiaCfg';
import { Config } from '#m/cfg/Config';
import { toDateFormat } from '#m/uts/durations';
import { Now } from '#m/uts/serverClock';
import { setSprite } from '#m/uts/sprites';
import { AiaCom } from '../AiaCom';
import type { AiaPly } from '../AiaPly';
import { ORDER } from './layers';

const INVINCIBLE_EFFECT = 5107;
const COUNTDOWN_TIP = 'p/m/boss/bosFbn/com/SpriteTip';
const COUNTDOWN_ABOVE_BAR = 60;
const COUNTDOWN_COLOR = '#3eff3e';
const ABOVE_SHIELD = 110;
const SPRINT = 'e/player/sprint';
const SEEN_FROM_ABOVE = 0.45;
const CLASH = 'e/player/ui_6574';
const DIGGING = 6575;
const KEYS = ['i/m/player/key-silver', 'i/m/player/key-gold'];
/**
 * The pieces that go when the time is up. `SpriteState` is not among them, so the picture of the
 * activity stays, and shows without a ring when the seconds are 0.
 */
const RING_PARTS = ['SpriteTime', 'SpriteTimeBg', 'LabelDesc', 'LabelTime'];
/** By the kind of `showLoad`. */
const RING_STATES: Record<number, { sheet: string; y: number } | undefined> = {
  1: { sheet: CLASH, y: 8 },
  2: { sheet: 'e/player/ui_6575', y: 0 },
  3: { sheet: 'e/zoo/ui_8200', y: 0 },
};

type MarkName = 'fightNow' | 'fightNewAni' | 'TreaNow' | 'keyNow' | 'ghost' | 'ArrowNow' | 'TipsNode' | 'chouIcon';

/** The marks that the map puts on a figure. */
export class FigureMarks {
  ipeIcon: Node | null = null;
  chouIcon: Node | null = null;
  imageChat: Node | null = null;
  MonsHltBar: Node | null = null;
  fightNow: Node | null = null;
  fightNewAni: Node | null = null;
  TreaNow: Node | null = null;
  keyNow: Node | null = null;
  ghost: Node | null = null;
  roleShield: Node | null = null;
  ArrowNow: Node | null = null;
  TipsNode: Node | null = null;
  Thunder: Node | null = null;
  /** The progress ring. */
  cicBarAni: Node | null = null;
  /** The shield of a monster that cannot be attacked yet, its countdown, and the server time at which both go. */
  shield: AiaCom | null = null;
  shieldDesc: Node | null = null;
  timeJumpStamp = 0;

  /**
   * `Tailing` takes the id of each print from here, so a figure without a track leaves no trail.
   */
  trail: AiaCom | null = null;

  constructor(private readonly figure: AiaPly) {}

  showFightNow(): void {
    // A repeated call while the mark shows does not start its effect again.
    if (!this.fightNow?.active) this.mark('fightNow', true, showClash);
  }

  showNewFightNow(): void {
    this.mark('fightNewAni', true, showClash);
  }

  /** Hides both fight marks. */
  hideFightNow(): void {
    this.mark('fightNow', false);
    this.mark('fightNewAni', false);
  }

  /** The mark of digging or collecting, as the animation of that id. */
  TreaS(animationId = DIGGING): void {
    this.mark('TreaNow', true, (mark) => AiaCfg.I.showEffect(`e/player/ui_${animationId}`, mark, 'loop'));
  }

  HTreaS(): void {
    // Emptied as well as hidden, so that the next animation, perhaps of another id, does not join
    // the old one.
    this.mark('TreaNow', false, (mark) => mark.clearChildren());
  }

  /** 0 is the silver key, 1 the golden one. */
  SJxKey(kind: number): void {
    this.mark('keyNow', true, (mark) => setSprite(mark.$Sprite, KEYS[kind]));
  }

  HJxKey(): void {
    this.mark('keyNow', false);
  }

  SArrow(): void {
    this.mark('ArrowNow', true);
  }

  HArrow(): void {
    this.mark('ArrowNow', false);
  }

  STipsNode(imagePath: string, name = 'tip'): void {
    this.mark('TipsNode', true, (holder) => {
      // The holder's first child is used again, so a second call changes the picture instead of
      // adding a tip.
      const tip = holder.children[0] ?? new Node();
      holder.addChild(tip, 0, name);
      setSprite(tip.getOrAddComponent(Sprite), imagePath);
    });
  }

  HTipsNode(): void {
    this.mark('TipsNode', false);
  }

  /** The foe mark. */
  showHideChou(shown: boolean): void {
    this.mark('chouIcon', shown);
  }

  /** The mark of the dead, who fight no more. */
  showGhost(shown: boolean): void {
    if (shown) {
      // The health goes to 0 in the record and on the figure. Hiding the ghost later does not
      // bring it back.
      this.figure.roleModel.d.NowHp = 0;
      this.figure.hp = 0;
      this.hideFightNow();
    }
    this.mark('ghost', shown, (ghost) => {
      // `showLoad` uses this node as the holder of its ring and turns the picture off, so it has
      // to be turned on again here.
      if (ghost.$Sprite) ghost.$Sprite.enabled = true;
    });
  }

  /** 0 hides the icon. */
  setInspire(state: number): void {
    this.figure.withHeadUp(() => {
      if (!this.ipeIcon) return;
      this.ipeIcon.active = state > 0;
      if (state > 0) setSprite(this.ipeIcon.$Sprite, `i/m/player/guwu_${state}`);
    });
  }

  setInvincible(on: boolean): void {
    // The child's name is the only record of this state. Looking it up keeps a second call from
    // adding another shield, and a call to turn it off without one does nothing.
    const shield = this.figure.getChildByName('statusShield');
    if (!on) shield?.destroy();
    else if (!shield)
      this.figure.addChild(new AiaCom(INVINCIBLE_EFFECT, ACTION_RES_TYPE.SKILL), ORDER.effect, 'statusShield');
  }

  /** The track that the role's record names, under its mount. */
  showTrack(): void {
    const { HorseFoot, Show_Horse_Skin } = this.figure.roleModel.d;
    // The id is 0, meaning no track, when the mount's skin is not shown, the table has no such
    // row, or its `AnimId` is no number.
    const id = Show_Horse_Skin ? Number(Config.I.Cfg_Ride_Track_Data[HorseFoot]?.AnimId) || 0 : 0;
    if ((this.trail?.resourceID ?? 0) === id) return;
    this.trail?.destroy();
    this.trail = id ? new AiaCom(id, ACTION_RES_TYPE.SKILL) : null;
    if (this.trail) this.figure.addChild(this.trail, ORDER.ground, 'track');
  }

  showSprint(): void {
    AiaCfg.I.showEffect(SPRINT, this.figure, 'loop', (whirl) => whirl.setScale(1, SEEN_FROM_ABOVE));
  }

  hideSprint(): void {
    AiaCfg.I.delEffect(SPRINT, this.figure);
  }

  /** Shows what the figure is busy with, and a ring that runs out in `seconds`; with 0 it calls back after one. */
  showLoad(kind: number, seconds: number, callback: (() => void) | null = null, y = 0): void {
    // Two waits: first for the head-up node, then for the ring's prefab. The ghost node is looked
    // at again after the second, since the figure may have gone by then.
    this.figure.withHeadUp(() =>
      this.figure.spawn(
        'p/m/player/CthTim',
        () => isValid(this.ghost),
        (ring) => {
          this.cicBarAni?.destroy();
          this.cicBarAni = ring;
          this.mark('ghost', true, (ghost) => {
            if (ghost.$Sprite) ghost.$Sprite.enabled = false;
            ghost.addChild(ring);
            // Subtracting the ghost's own height cancels it: with the ghost at 80, a `y` of 100
            // puts the state 20 above it.
            showRingState(ring.need('SpriteState'), kind, y - ghost.y);
          });
          this.runRing(ring, seconds, callback);
        },
      ),
    );
  }

  /** Shields a monster until a server time, and counts down to it. */
  addMonsterShield(shield: AiaCom, until: number): void {
    this.shield?.destroy();
    // Set before the countdown starts, because a time that has already passed ends it at once and
    // must find this shield to destroy.
    this.shield = shield;
    this.figure.addChild(shield, ORDER.effect);
    this.timeJumpStamp = until;
    this.timeJump();
  }

  /** Counts down in the name to the server time at which the unit goes. */
  setDisp(until: number): void {
    this.timeJumpStamp = until;
    this.timeJump('剩余', '消失');
  }

  /** Counts down to `timeJumpStamp`: with a prefix in the name plate, else in a tip above the health bar. */
  timeJump(prefix = '', suffix = ''): void {
    const { figure } = this;
    if (this.timeJumpStamp <= Now()) {
      this.endTimeJump(prefix !== '');
      return;
    }
    // Each call arms the next one, a second later, until the server clock reaches the stamp. With
    // two seconds to go it draws twice, and the third call ends it.
    figure.timers.after('timeJump', 1, () => this.timeJump(prefix, suffix));
    figure.withHeadUp(() => {
      if (!prefix) return this.showCountdownTip();
      if (figure.roleAttr) figure.roleAttr.zIndex = ABOVE_SHIELD;
      figure.plates.userName = prefix + toDateFormat(this.timeJumpStamp, 'i:s') + suffix;
      figure.plates.setNameColor(COUNTDOWN_COLOR);
    });
  }

  /** Binds the pieces of the head-up node. */
  initLayout(root: Node): void {
    // Has to run before the queued work does: once `roleAttr` is set, `mark` drops a request whose
    // piece is still null.
    this.ipeIcon = root.find('nickBox/layout/txtName/follower/ipeIcon');
    this.chouIcon = root.find('nickBox/layout/txtName/follower/chouIcon');
    this.Thunder = root.find('ssThunder');
    this.roleShield = root.find('shield');
    // These are at once field names of this class and node names in the prefab, so renaming one
    // means renaming both.
    const named = ['imageChat', 'MonsHltBar', 'fightNow', 'fightNewAni', 'TreaNow', 'keyNow', 'ghost'] as const;
    for (const name of [...named, 'ArrowNow', 'TipsNode'] as const) this[name] = root.find(name);
  }

  private mark(name: MarkName, shown: boolean, then?: (mark: Node) => void): void {
    const mark = this[name];
    if (mark) {
      mark.active = shown;
      then?.(mark);
    } else if (!this.figure.roleAttr) {
      // Only a missing head-up node is waited for. When it is in but lacks this piece, the request
      // ends silently.
      this.figure.withHeadUp(() => this.mark(name, shown, then));
    }
  }

  private runRing(ring: Node, seconds: number, callback: (() => void) | null): void {
    const end = Now() + seconds;
    let left = seconds;
    const draw = () => {
      for (const name of RING_PARTS) ring.need(name).active = left > 0;
      // The fill follows the ticks: 3 seconds give 1, 2/3, 1/3 and then 0. The test also avoids
      // dividing 0 by 0.
      ring.need('SpriteTime', Sprite).fillRange = left > 0 ? left / seconds : 0;
      const label = ring.need('LabelTime').$Label;
      if (label && left > 0) label.string = toDateFormat(end, 's');
    };
    draw();
    this.figure.timers.every('ring', 1, () => {
      left--;
      draw();
      if (left > 0) return;
      // Cancelled before the callback, which may start another ring under the same timer name.
      this.figure.timers.cancel('ring');
      callback?.();
    });
  }

  private showCountdownTip(): void {
    const { figure } = this;
    const label = this.shieldDesc?.find('LabelTime')?.$Label;
    if (label) label.string = toDateFormat(this.timeJumpStamp, 's');
    // Ticks may ask for the prefab several times before it comes. This test runs again on each
    // arrival, so one tip is placed, and none after the countdown has ended.
    const isLacking = () => !this.shieldDesc && this.timeJumpStamp > Now();
    if (!isLacking()) return;
    figure.spawn(COUNTDOWN_TIP, isLacking, (tip) => {
      this.shieldDesc = tip;
      // With the health bar at 90 the tip stands at 150, and without a bar at 60.
      tip.y = (figure.plates.healthBar?.node.y ?? 0) + COUNTDOWN_ABOVE_BAR;
      figure.roleAttr?.addChild(tip);
      // Writes the time into the new tip. It goes no deeper, since `shieldDesc` is now set.
      this.showCountdownTip();
    });
  }

  private endTimeJump(wasInName: boolean): void {
    this.figure.timers.cancel('timeJump');
    // A stamp of 0 also turns away a tip whose prefab is still on its way.
    this.timeJumpStamp = 0;
    this.shield?.destroy();
    this.shieldDesc?.destroy();
    this.shield = this.shieldDesc = null;
    if (wasInName) this.figure.plates.userName = '';
  }
}

function showClash(mark: Node): void {
  AiaCfg.I.showEffect(CLASH, mark, 'loop');
}

function showRingState(holder: Node, kind: number, y: number): void {
  holder.y = y;
  const state = RING_STATES[kind];
  // For an unknown kind the holder is moved but gets no effect.
  if (!state) return;
  AiaCfg.I.showEffect(state.sheet, holder, 'loop', (effect) => {
    effect.name = state.sheet.slice(state.sheet.lastIndexOf('/') + 1);
    effect.y = state.y;
  });
}
