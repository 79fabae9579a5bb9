import { centreOf, type Node, stage, Toggle, touches } from '#engine';
import { Config } from '#m/cfg/Config';
import { MapCfg, MapType } from '#m/cfg/MapCfg';
import { rowsOf } from '#m/cfg/table';
import { GmMgr } from '#m/mgr/GmMgr';
import { OpenLmtM } from '#m/mgr/OpenLmtM';
import { RoleM } from '#m/mgr/RoleM';
import { CmpBse } from '#m/ui/CmpBse';
import { windowLayers } from '#m/ui/createUi';
import { WinFrm } from '#m/ui/WinFrm';
import { GuideM } from '#s/m/guide/GuideM';
import { Bottom1 } from '#s/m/main/Bottom1';
import { RDM } from '#s/m/redDot/RDM';
import { RedDot } from '#s/m/redDot/RedDot';
import { TaskData } from '#s/m/task/TaskData';
import { TaskState } from '#s/m/task/TaskType';
import { shown, textOf } from '../browser/Sight';
import { HeadlessGame } from '../headless/HeadlessGame';
import { fingerprintOf, isTab, tappablesOf } from './buttons';
import { onLayers } from './SampleGame';
import { ServerState } from './ServerState';

const DAY_MS = 86_400_000;
/** A fight that lasts longer hangs. */
const LONGEST_FIGHT_SECONDS = 300;
const LONGEST_WAIT_SECONDS = 30;
/** How often a day one control is followed for its badge. */
const PATIENCE = { lobby: 2, button: 12, offer: 3 };
/** How often a control that brings nothing is tried before the player leaves it for today. */
const MOST_IN_VAIN = 2;
const MOST_TRIED_IN_WINDOW = 8;
/** Of windows that have opened each other. */
const DEEPEST = 6;
/** In place of a badge's id. */
const MAIN_TASK = -1;
/** In place of a count, for a control whose tap changed nothing. */
const VAIN = 99;
/** After a vain try at the main task the player grows for a while, and after some waits for tomorrow. */
const TAPS_BETWEEN_TASKS = 30;
const MOST_VAIN_TRIES = 5;
const MOST_TAPS_IN_SCENE = 30;
const SECONDS_OF_SCENE_FIGHTS = 60;
/** Who taps again, or leaves, breaks off a walk or a dig. */
const SECONDS_OF_SCENE_DEEDS = 15;
const WORTH_A_TAP =
  /领取|领奖|收取|取出|一键|挑战|前往|出战|上阵|升级|提升|激活|突破|^(自动|一键)?(进阶|升阶|培养|升星|修炼|镶嵌|喂养|服用|洗炼|膜拜)|穿戴|^装备\(|使用|确定|确认|开启|免费|参与|报名|继续|扫荡|签到|合成|打造|觉醒|学习|领悟|孵化|召唤|挖宝|^进攻|^强化|祈福|^自选|^再签|^(立即|开始)?护送|^开始|点击/;
const LEADS_ELSEWHERE = /^前往|^挑战关卡|^开启宝箱|^输入/;
/** For money, or not to be undone. */
const UNWISE = /出售|\d[级阶转重]开启|充值|购买|[¥￥]|\d元|退出|切换|删除|注销|下阵|卸下/;
/** A dot that its view switches by itself. */
const PLAIN_DOT = /^(img_hongdian|red.*|dot)$/i;
const WAY_BACK = /back|clos|quit|cancel|^x$|^btnX$/i;
const WORDS_OF_LEAVING = /^(关闭|返回|取消|知道了|我知道了|稍后|离开|退出|确定)/;

/** What a day has brought. */
export interface DayRecord {
  day: number;
  level: number;
  stage: number;
  might: number;
  task: string;
  /** Names of the functions that opened on this day, and how many are open by now. */
  opened: string[];
  open: number;
  taps: number;
  minutes: number;
  /** What can be tapped in the lobby at the day's end. */
  lobby: number;
  /** Badges that are lit at the day's end though the player has followed them. */
  lit: string[];
  /** Controls with a badge whose taps, and those in the windows that they opened, have changed nothing. */
  vain: string[];
  errors: string[];
  stuck: string[];
}

interface Choice {
  key: string;
  node: Node;
  badge?: Dot;
}

type Dot = Pick<RedDot, 'badgeId' | 'node'>;

/** The control that has opened a window. */
interface Opener {
  key: string;
  name: string;
  window?: Node;
  /** It had a badge. */
  isLit: boolean;
}

/** A player who begins as a new role, and day by day follows the guide, the badges and the main task, by taps alone. */
export class Bot {
  private home = new Set<string>();
  private taps = 0;
  /** The badge that has led from the lobby to where the player is now, or 0. */
  private ledBy = 0;
  private isLastRound = false;
  private tapsInScene = 0;
  private readonly known = new Set<number>();
  /** By the control's key, the taps of this day, and those since one has changed anything on the server. */
  private followed = new Map<string, number>();
  private vain = new Map<string, number>();
  /** By the control's key, the way to a badge that was left lit. */
  private vainBadges = new Map<string, { badgeId: number; way: string }>();
  private readonly openers = new WeakMap<Node, Opener>();
  /** By window, the key of the tab or choice that was tapped last. */
  private readonly pages = new WeakMap<Node, string>();
  private readonly server: ServerState;
  /** By badge, where it was followed on this day. */
  private badges = new Map<number, string>();
  /** By window, what was tapped in it since it opened. */
  private tried = new WeakMap<Node, Map<string, number>>();
  private trail: string[] = [];
  private errors = new Map<string, string>();
  private stuck = new Map<string, number>();
  private vainTries = 0;
  private lastTask = 0;
  private progress = '';

  private constructor(
    private readonly game: HeadlessGame,
    private dice: number,
    private readonly tells: boolean,
  ) {
    this.server = new ServerState(game.player);
  }

  /** Without a query, from the creation of the role. */
  static async create(seed: number, tells: boolean, query = ''): Promise<Bot> {
    const bot = new Bot(await HeadlessGame.create(), seed, tells);
    await bot.game.open(query || { new: 1, day: 1 });
    if (!query) await bot.game.tap('CreateRole/BtnStart');
    await bot.game.inGame();
    if (!query) await bot.game.see('Welcom/BtnGo');
    // A season may have opened at the login.
    const isWindow = (view: Node) => windowLayers().includes(view.parent!);
    bot.home = new Set(onLayers().flatMap((view) => (isWindow(view) ? [] : view.name)));
    bot.home.delete('Welcom');
    if (query) return bot;
    if (tells) process.stderr.write(`home: ${[...bot.home].join(' ')}\n`);
    await bot.game.tap('Welcom/BtnGo');
    await bot.game.pass(3);
    return bot;
  }

  async playDay(day: number, mostTaps: number): Promise<DayRecord> {
    const { game } = this;
    this.followed = new Map();
    this.vain = new Map();
    this.vainBadges = new Map();
    this.badges = new Map();
    this.errors = new Map();
    this.stuck = new Map();
    this.vainTries = 0;
    this.isLastRound = false;
    const began = { taps: this.taps, seconds: game.seconds };
    if (day > 1) {
      game.player.setNow(game.player.now() + DAY_MS - ((game.player.now() + DAY_MS / 6) % DAY_MS));
      await game.pass(5);
    }
    while (this.taps - began.taps < mostTaps) if (!(await this.act())) break;
    await this.goHome();
    this.noteErrors();
    const opened = this.newFunctions();
    return {
      day,
      level: RoleM.I.getSLevel(),
      stage: RoleM.I.d.CurrStage,
      might: RoleM.I.d.FightValue,
      task: this.taskInWords(),
      opened,
      open: this.known.size,
      taps: this.taps - began.taps,
      minutes: Math.round((game.seconds - began.seconds) / 60),
      lobby: tappablesOf(onLayers()).size,
      lit: this.litBadges(),
      vain: [...this.vainBadges].flatMap(([key, { badgeId, way }]) =>
        this.isInVain(litKey(key)) && (!badgeId || RDM.I.isRed(badgeId)) ? `${badgeId} ${way}` : [],
      ),
      errors: [...this.errors].map(([error, where]) => `${where}: ${error}`),
      stuck: [...this.stuck].map(([what, times]) => (times > 1 ? `${what} (${times} times)` : what)),
    };
  }

  close(): Promise<void> {
    return this.game.close();
  }

  /** The next thing that a player would do; false when there is nothing left for today. */
  private async act(): Promise<boolean> {
    this.noteErrors();
    if (GmMgr.I.loginUI) await this.game.inGame(60);
    if (RoleM.I.isFighting) return this.sitOutFight();
    const choices = await this.choices();
    // A fight may have begun meanwhile.
    if (choices.length === 0) return RoleM.I.isFighting;
    const guide = GuideM.I.anchor?.Node;
    const guided = choices.find(
      ({ node }) => guide && (node === guide || node.isWithin(guide) || guide.isWithin(node)),
    );
    if (guided && this.count(`guide ${guided.key}`) < PATIENCE.lobby) {
      return this.tap(guided, `guide ${guided.key}`);
    }
    const front = this.frontWindow();
    const isInScene = (MapCfg.I.currentMap?.InstanceType ?? MapType.Default) !== MapType.Default;
    if (!front && isInScene) return this.playScene(choices);
    if (!isInScene) this.tapsInScene = 0;
    const menu = Bottom1.I?.zhuZhanMore;
    if (!front && menu?.active) return this.useMenu(menu, choices);
    const isReady = TaskData.I.mainTask()?.task.State === TaskState.Done;
    if (!front && isReady && choices.some(isMainTask)) return this.followTask(choices);
    const isDue = this.vainTries === 0 || this.taps - this.lastTask > TAPS_BETWEEN_TASKS;
    const isTime = isDue && this.vainTries <= MOST_VAIN_TRIES;
    if (!front && isTime) return this.followTask(choices);
    const badge = this.badgeToFollow(choices, front);
    const mayWait = front && badge && (this.tried.get(front)?.has(badge.key) || isTab(badge.node));
    if (front && (!badge || mayWait || this.ledBy === MAIN_TASK) && (await this.takeOffer(front, choices))) return true;
    if (badge) return this.tap(badge);
    if (front && (await this.seeMoreTabs(front))) return true;
    if (front) return (await this.lookAround(front, choices)) || (await this.leave(front, choices));
    return this.followTask(choices);
  }

  /** The unfolded menu lies over the lobby. */
  private async useMenu(menu: Node, choices: Choice[]): Promise<boolean> {
    const badge = this.badgeToFollow(
      choices.filter(({ node }) => node.isWithin(menu)),
      undefined,
    );
    const fold = choices.find(({ node }) => node.name === 'btn_more' || node.name === 'nodeClose');
    if (!badge && !fold) this.noteStuck('the menu cannot be folded away');
    return this.tap(badge ?? fold ?? choices[0]);
  }

  /** Waits while a fight, a journey or a picture covers everything. */
  private async choices(): Promise<Choice[]> {
    for (let seconds = 0; seconds < LONGEST_WAIT_SECONDS && !RoleM.I.isFighting; seconds++) {
      const found = [...tappablesOf(onLayers())];
      if (found.length > 0) return found.map(([key, node]) => ({ key, node }));
      if (seconds > 2) tapBeside();
      await this.game.pass(1);
    }
    if (!RoleM.I.isFighting) this.noteStuck(`nothing can be tapped: ${this.game.screen().slice(0, 300)}`);
    return [];
  }

  private async sitOutFight(): Promise<boolean> {
    const end = this.game.seconds + LONGEST_FIGHT_SECONDS;
    while (RoleM.I.isFighting && this.game.seconds < end) {
      if (typeof this.game.reach('btn_skip') !== 'string') await this.game.tap('btn_skip', 5).catch(() => {});
      await this.game.pass(1);
    }
    if (RoleM.I.isFighting) {
      this.noteStuck(`a fight does not end: ${this.game.screen().slice(0, 300)}`);
      await this.game.visit({});
      await this.game.inGame(60);
    }
    return true;
  }

  private frontWindow(): Node | undefined {
    return onLayers().findLast((view) => view.active && !this.home.has(view.name) && tappablesOf([view]).size > 0);
  }

  private badgeToFollow(choices: Choice[], front: Node | undefined): Choice | undefined {
    const dots = onLayers()
      .flatMap(shown)
      .flatMap(
        (node): Dot | Dot[] => node.getComponent(RedDot) ?? (PLAIN_DOT.test(node.name) ? { badgeId: 0, node } : []),
      );
    const all = [...tappablesOf(onLayers(), Number.POSITIVE_INFINITY)].map(([key, node]) => ({ key, node }));
    const reached = front ? all.filter(({ node }) => node.isWithin(front)) : choices;
    const lit = dots.flatMap((badge) => {
      const host = badge.node.parent;
      if (!host || (front && !host.isWithin(front))) return [];
      const choice =
        reached.find(({ node }) => node === host) ??
        reached.find(({ node }) => host.isWithin(node) && node.width < stage.size.width) ??
        nearest(
          badge.node,
          // A plain dot may mark something that is only looked at, unless a control of its own lies beside it.
          reached.filter(({ node }) => node.isWithin(host) && (badge.badgeId || node.parent === host || isPage(node))),
        );
      if (!choice || UNWISE.test(wordsOf(choice.node))) return [];
      const isChoice = isPage(choice.node);
      const taps = this.count(choice.key);
      const isInVain = this.isInVain(litKey(choice.key));
      if (isInVain) this.vainBadges.set(choice.key, { badgeId: badge.badgeId, way: this.wayTo(choice.node) });
      const here = front ? (this.tried.get(front)?.get(choice.key) ?? 0) : 0;
      return taps < PATIENCE.button && here < (isChoice ? 1 : VAIN) && !isInVain
        ? [{ ...choice, badge, taps: taps + (isChoice ? 100 : 0) }]
        : [];
    });
    const least = Math.min(...lit.map(({ taps }) => taps));
    return this.pick(lit.filter(({ taps }) => taps === least));
  }

  /** Of a long row, the next tabs and their badges lie beyond its end. */
  private async seeMoreTabs(front: Node): Promise<boolean> {
    const row = front.getComponent(WinFrm)?.node_SV;
    const view = row?.$ScrollView;
    const at = -(view?.getScrollOffset().x ?? 0);
    const end = view?.getMaxScrollOffset().x ?? 0;
    if (!row || !view || at >= end - 1) return false;
    view.scrollToOffset({ x: Math.min(end, at + row.width / 2), y: 0 });
    await this.game.pass(0.2);
    return true;
  }

  /** Taps what a window offers, several times where a badge has led. */
  private async takeOffer(front: Node, choices: Choice[]): Promise<boolean> {
    const tried = this.tried.get(front);
    const offer = this.ownButtons(front, choices).find(({ key, node }) => {
      // Whoever wants to leave a scene is asked each time.
      if (node.name === 'confirm' && this.tapsInScene > 1 && !tried?.has(key)) return true;
      const words = wordsOf(node);
      const most = this.ledBy ? PATIENCE.offer : 1;
      const times = tried?.get(key) ?? 0;
      // Of a list's rows many may have the same button.
      const isHopeful = times < most || (times < PATIENCE.button && !this.vain.has(key));
      const isWorth = isWorthATap(words) || this.isForTask(node);
      return isHopeful && !this.isInVain(key) && isWorth && !LEADS_ELSEWHERE.test(words);
    });
    return offer !== undefined && this.tap(offer);
  }

  /** What the main task leads to may have its price in the game. */
  private isForTask(node: Node): boolean {
    return this.ledBy === MAIN_TASK && wordsOf(node) === '购买';
  }

  /** While the badge that has led here is lit, and nothing says what it wants. */
  private async lookAround(front: Node, choices: Choice[]): Promise<boolean> {
    const tried = this.tried.get(front) ?? new Map<string, number>();
    const isPromising = front.getComponent(WinFrm) ? RDM.I.isRed(this.ledBy) : this.openers.get(front)?.isLit;
    if (!isPromising || tried.size >= MOST_TRIED_IN_WINDOW) return false;
    const unknown = this.ownButtons(front, choices).find(({ key }) => !tried.has(key) && this.count(key) < 2);
    return unknown !== undefined && this.tap(unknown);
  }

  private ownButtons(front: Node, choices: Choice[]): Choice[] {
    return choices.filter(({ key, node }) => {
      if (!node.isWithin(front) || (this.count(key) >= PATIENCE.button && node.name !== 'confirm')) return false;
      if (isPage(node)) return false;
      return !UNWISE.test(this.isForTask(node) ? '' : wordsOf(node)) && !WAY_BACK.test(node.name);
    });
  }

  private async leave(front: Node, choices: Choice[]): Promise<boolean> {
    // Other players take their time.
    for (let seconds = 0; seconds < LONGEST_WAIT_SECONDS && isSearching(front); seconds++) await this.game.pass(1);
    if (RoleM.I.isFighting || !front.isValid) return true;
    const own = choices.filter(({ node }) => node.isWithin(front));
    const tried = this.tried.get(front);
    const way =
      own.find(({ node, key }) => WAY_BACK.test(node.name) && (tried?.get(key) ?? 0) < 2) ??
      own.find(({ node, key }) => WORDS_OF_LEAVING.test(wordsOf(node)) && (tried?.get(key) ?? 0) < 2) ??
      own.find(({ node, key }) => node.width >= stage.size.width * 0.9 && (tried?.get(key) ?? 0) < 2) ??
      own.find(({ node, key }) => !UNWISE.test(wordsOf(node)) && !tried?.has(key));
    if (way) return this.tap(way);
    tapBeside();
    await this.game.pass(12);
    if (front.isValid && front.activeInHierarchy && !RoleM.I.isFighting && this.frontWindow() === front) {
      this.noteStuck(`no way out of ${front.name}: ${own.map(({ node }) => node.name).join(' ')}`);
      front.getComponent(CmpBse)?.colse();
      if (front.isValid) front.destroy();
      await this.game.pass(0.5);
    }
    return true;
  }

  private async playScene(choices: Choice[]): Promise<boolean> {
    const map = MapCfg.I.currentMap;
    const fighting = this.tapsInScene === 0 && choices.find(({ node }) => node.name === 'atFgt');
    if (fighting) {
      this.tapsInScene++;
      await this.tap(fighting);
      await this.game.pass(SECONDS_OF_SCENE_FIGHTS);
      return true;
    }
    if (this.tapsInScene++ < MOST_TAPS_IN_SCENE) {
      const offer = choices.find(({ key, node }) => {
        const words = wordsOf(node);
        if (/\/(Bottom1|Top1)\//.test(node.path)) return false;
        return isWorthATap(words) && !UNWISE.test(words) && this.count(key) < PATIENCE.lobby;
      });
      if (offer) {
        await this.tap(offer);
        await this.game.pass(SECONDS_OF_SCENE_DEEDS);
        return true;
      }
    }
    const exit = choices.find(({ node }) => node.name === 'leave' || /退出|离开/.test(wordsOf(node)));
    if (exit && this.tapsInScene < 2 * MOST_TAPS_IN_SCENE) return this.tap(exit, `exit ${exit.key}`);
    // The divine domain keeps its controls among the map's.
    const door = this.game.reach({ text: '离开' });
    if (typeof door !== 'string' && this.tapsInScene < 2 * MOST_TAPS_IN_SCENE) {
      touches.tap(door);
      await this.game.pass(1);
      return true;
    }
    // Its guide comes first: a place on the map, and then what that offers.
    const domain = this.game.find('SYMap');
    const steps = domain ? [...tappablesOf([domain]).values()] : [];
    const step =
      steps.find(({ name }) => !/^(GuideGrid|camp)$/.test(name)) ?? steps.find((node) => node.name !== 'camp');
    if (step && this.tapsInScene < 2 * MOST_TAPS_IN_SCENE) {
      touches.tap(step);
      await this.game.pass(4);
      return true;
    }
    // The controls of a map may come after it, and a scene whose boss is gone puts everybody out after ten seconds.
    await this.game.pass(12);
    if (typeof this.game.reach({ text: '离开' }) !== 'string' || (await this.choices()).length !== choices.length) {
      return true;
    }
    this.noteStuck(`no way out of map ${map?.MapId} ${map?.Name}: ${choices.map(({ node }) => node.name).join(' ')}`);
    const MapId = Config.I.Cfg_Stage_Data[RoleM.I.d.CurrStage + 1]?.MapId ?? 1;
    const { sendToMap } = await import('#sandbox/features/map');
    sendToMap(this.game.player, MapId);
    await this.game.pass(3);
    return true;
  }

  private async followTask(choices: Choice[]): Promise<boolean> {
    const { d } = RoleM.I;
    const progress = `${d.CurrStage} ${this.taskInWords()}`;
    this.vainTries = progress === this.progress ? this.vainTries + 1 : 0;
    this.progress = progress;
    if (this.vainTries === 0) this.forget();
    if (this.vainTries > MOST_VAIN_TRIES) {
      if (this.isLastRound) return false;
      // What is lit now was perhaps not yet when it was last looked at.
      this.isLastRound = true;
      this.forget();
      return true;
    }
    const task = choices.find(isMainTask);
    const road = task ?? choices.find(({ node }) => node.name === 'btnGKa');
    if (!road) {
      this.noteStuck(`the lobby shows no task: ${choices.map(({ node }) => node.name).join(' ')}`);
      return false;
    }
    this.lastTask = this.taps;
    await this.tap(road, 'task');
    this.ledBy = MAIN_TASK;
    return true;
  }

  private async goHome(): Promise<void> {
    for (let taps = 0; taps < 20; taps++) {
      const front = this.frontWindow();
      if (RoleM.I.isFighting) await this.sitOutFight();
      else if (front)
        await this.leave(
          front,
          [...tappablesOf(onLayers())].map(([key, node]) => ({ key, node })),
        );
      else return;
    }
  }

  private async tap({ node, key, badge }: Choice, countAs = key): Promise<boolean> {
    const window = onLayers().find((view) => node.isWithin(view));
    const words = wordsOf(node).slice(0, 12);
    this.trail.push(words ? `${node.name}"${words}"` : node.name);
    this.trail.splice(0, this.trail.length - 6);
    if (this.tells) process.stderr.write(`${badge ? `•${badge.badgeId} ` : ''}${window?.name}/${this.trail.at(-1)}\n`);
    this.followed.set(countAs, this.count(countAs) + 1);
    if (!window || this.home.has(window.name)) this.ledBy = badge?.badgeId ?? 0;
    if (badge?.badgeId) this.badges.set(badge.badgeId, `${window?.name}/${this.trail.at(-1)}`);
    if (window) {
      const tried = this.tried.get(window) ?? new Map<string, number>();
      this.tried.set(window, tried.set(key, (tried.get(key) ?? 0) + 1));
    }
    this.taps++;
    const state = () => `${onLayers().map((view) => view.name)} ${window?.isValid && fingerprintOf([window])}`;
    const before = state();
    const views = new Set(onLayers());
    const name = `${window?.name}/${this.trail.at(-1)}`;
    if (window && isPage(node)) this.pages.set(window, key);
    this.server.mark();
    await this.game.pause();
    touches.tap(node);
    await this.game.pass(0.4);
    for (const view of onLayers())
      if (!views.has(view)) this.openers.set(view, { key, name, window, isLit: badge !== undefined });
    const countsAs = badge ? litKey(key) : key;
    this.vain.set(countsAs, (this.vain.get(countsAs) ?? 0) + 1);
    if (this.server.hasChanged) this.praise(key, window);
    if (window && state() === before) this.tried.get(window)?.set(key, VAIN);
    return true;
  }

  /** The tap has brought something, and so have those that led to it. */
  private praise(key: string, window: Node | undefined, depth = 0): void {
    for (const each of [key, (window && this.pages.get(window)) ?? key]) {
      this.vain.delete(each);
      this.vain.delete(litKey(each));
    }
    const opener = window && this.openers.get(window);
    if (opener && depth < DEEPEST) this.praise(opener.key, opener.window, depth + 1);
  }

  private isInVain(key: string): boolean {
    return (this.vain.get(key) ?? 0) >= MOST_IN_VAIN;
  }

  private forget(): void {
    this.followed.clear();
    this.vain.clear();
  }

  private wayTo(node: Node): string {
    const names = [`${node.name}"${wordsOf(node).slice(0, 12)}"`];
    let window = onLayers().find((view) => node.isWithin(view));
    for (let depth = 0; window && depth < DEEPEST; depth++) {
      const opener = this.openers.get(window);
      if (!opener) break;
      names.unshift(opener.name);
      window = opener.window;
    }
    return names.join(' > ');
  }

  private count(key: string): number {
    return this.followed.get(key) ?? 0;
  }

  private pick<Item>(items: Item[]): Item | undefined {
    this.dice = (this.dice * 48_271) % 0x7fffffff;
    return items[this.dice % items.length];
  }

  private noteErrors(): void {
    const { errors, player } = this.game;
    for (const error of [...errors.splice(0), ...player.problems.splice(0)]) {
      const text = error.split('\n').slice(0, 4).join('\n');
      if (!this.errors.has(text)) this.errors.set(text, this.trail.join(' > '));
    }
  }

  private noteStuck(what: string): void {
    this.stuck.set(what, (this.stuck.get(what) ?? 0) + 1);
  }

  private newFunctions(): string[] {
    const rows = rowsOf(Config.I.Cfg_Client_Func_Data).filter(({ Id }) => !this.known.has(Id) && OpenLmtM.isOpen(Id));
    for (const { Id } of rows) this.known.add(Id);
    return rows.map(({ Id, Name }) => `${Name}(${Id})`);
  }

  private taskInWords(): string {
    const current = TaskData.I.mainTask();
    return current ? `${current.row.Id} ${current.row.Name} ${current.task.Count}/${current.row.Param}` : 'all done';
  }

  /** The lowest lit badges, each with where it was followed. */
  private litBadges(): string[] {
    const leaves = [...RDM.I.getDataMap().values()].filter(
      ({ isShow, childArray }) => isShow && !childArray.some((child) => RDM.I.isRed(child)),
    );
    // A closed function hides what lies below it.
    const isReached = (id: number): boolean => !id || (RDM.I.isRed(id) && isReached(RDM.I.getDataById(id).parentId));
    const wayTo = (id: number): string => {
      const { parentId } = RDM.I.getDataById(id);
      const place = this.badges.get(id);
      return place ? `at ${place}` : parentId ? `under ${parentId} ${wayTo(parentId)}` : '';
    };
    return leaves
      .filter(({ id }) => isReached(id))
      .map(({ id }) => `${id} ${wayTo(id)}`)
      .filter((line) => line.includes(' at '));
  }
}

/** Closes notices and popups without a button for it. */
function tapBeside(): void {
  touches.tap({ x: stage.size.width / 2, y: 40 });
}

function isMainTask({ node }: Choice): boolean {
  return node.path.includes('MainTask');
}

function nearest(dot: Node, choices: Choice[]): Choice | undefined {
  const at = centreOf(dot);
  const distance = ({ node }: Choice) => Math.hypot(centreOf(node).x - at.x, centreOf(node).y - at.y);
  return choices.sort((a, b) => distance(a) - distance(b))[0];
}

/** A control may do nothing while its badge is dark, and something when it is lit. */
const litKey = (key: string) => `lit ${key}`;

const isSearching = (window: Node) => window.isValid && wordsOf(window).includes('取消匹配');

function isPage(node: Node): boolean {
  return isTab(node) || node.getComponent(Toggle) !== null;
}

function isWorthATap(words: string): boolean {
  return words.length < 12 && WORTH_A_TAP.test(words);
}

function wordsOf(node: Node): string {
  return shown(node).map(textOf).join('');
}
