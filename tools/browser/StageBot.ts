import { attrs } from '#sandbox/features/role';
import { levelNeeded } from '#sandbox/features/stage/stages';
import { FastForward } from './FastForward';
import type { Client, GamePage } from './GamePage';

const MOST_TRIES = 3;
const SHOW = 'FlyIcn/bgNode';

type Bag = Client<typeof import('#s/m/bag/BagM') & typeof import('#m/mgr/RoleM')>;

/** Runs in the page: the cell of a piece in sight that can be worn and beats the worn one. */
function betterPiece({ BagM, RoleM }: Bag): string | undefined {
  return Object.keys(BagM.I.bagUnEquiped)
    .filter((id) => BagM.I.rules.isBetterEquip(id))
    .flatMap((id) => BagM.I.getItemDataById(id)?.cfg_Item ?? [])
    .filter(({ EquipPart, Level }) => EquipPart && Level <= RoleM.I.getLevel())
    .map(({ Id }) => `item${Id}`)
    .find((cell) => typeof __probe.tapPoint(cell) !== 'string');
}

/** Plays the stage line at speed, through the windows, as an eager player would. */
export class StageBot {
  losses = 0;
  private readonly fast: FastForward;
  private secondsOnServer = 0;

  constructor(private readonly game: GamePage) {
    this.fast = new FastForward(game);
  }

  /** Of the game's time. */
  get seconds(): number {
    return this.fast.seconds;
  }

  private get role() {
    return attrs(this.game.player);
  }

  /** Plays the next stage until it is won, or leaves it for later when the role is too weak for it. */
  async clearStage(): Promise<void> {
    const stage = this.role.CurrStage + 1;
    const isReady = () => this.role.Level >= levelNeeded(stage);
    if (!isReady()) await this.growStronger();
    for (let tries = 0; isReady() && this.role.CurrStage < stage && tries < MOST_TRIES; tries++) {
      if (tries > 0) await this.growStronger();
      await this.fight();
    }
    if (this.role.CurrStage < stage) return;
    await this.tap('MainTask');
    await this.closeWindows();
    if (stage % 3 === 0) await this.dress();
  }

  /** Leaves the role to the monsters of the field, and keeps the server's clock in step. */
  async strollUntil(seconds: number): Promise<void> {
    await this.fast.pass(seconds - this.seconds);
    const { player } = this.game;
    player.setNow(player.now() + 1000 * (this.seconds - this.secondsOnServer));
    this.secondsOnServer = this.seconds;
  }

  private async fight(): Promise<void> {
    await this.tap('btnGKa');
    await this.look('GuanKa/btnGo');
    if (this.role.StageDrawTimes > 0) await this.spin();
    await this.tap('GuanKa/btnGo');
    await this.look('btn_skip');
    const result = await this.look('BatGKW/btnGet', 'BatGKF/paper/node_1');
    if (result !== 'BatGKW/btnGet') this.losses++;
    await this.tap(result);
    await this.fast.pass(2);
  }

  private async spin(): Promise<void> {
    await this.tap('GuanKa/GKRun');
    await this.tap('BeginBtn');
    await this.look('Reward1');
    await this.game.page.mouse.click(4, 4);
    await this.tap('GKRun/closeBtn');
  }

  private async growStronger(): Promise<void> {
    await this.dress();
    await this.tap('btn_pkg');
    await this.tap('btnItm');
    await this.tap('bOneK');
    await this.look('OneKUs');
    await this.fast.pass(0.5);
    await this.tap((await this.game.shows('OneKUs/btnUse')) ? 'OneKUs/btnUse' : 'WinFS1/btn_close');
    await this.closeWindows();

    await this.tap('btnIdle');
    await this.look('OnHook');
    if (await this.game.shows({ text: '免费获取' })) await this.tap('OnHook/btnGet');
    if (this.role.AFKExp > 0) await this.tap('BtnInc');
    await this.closeWindows();
  }

  private async dress(): Promise<void> {
    await this.tap('btn_pkg');
    await this.look('BagPg');
    await this.fast.pass(0.5);
    for (let piece = await this.game.evaluate(betterPiece); piece; piece = await this.game.evaluate(betterPiece)) {
      await this.tap(piece);
      await this.tap('bEquip');
      await this.fast.pass(1);
    }
    await this.closeWindows();
  }

  private async closeWindows(): Promise<void> {
    for (await this.fast.pass(0.6); await this.game.shows('WinFrm'); await this.fast.pass(0.6)) {
      await this.fast.tap(SHOW, 'Reward1/bConf', 'WinFS1/btn_close', 'btn_back');
    }
  }

  /** The show of a new function may come in between at any time. */
  private async tap(target: string): Promise<void> {
    while ((await this.fast.tap(SHOW, target)) === SHOW);
  }

  /** Only what is drawn takes its pictures to the graphics card. */
  private async look(...targets: string[]): Promise<string> {
    const found = await this.fast.until(...targets);
    await this.game.ask('drawFrame');
    return found;
  }
}
