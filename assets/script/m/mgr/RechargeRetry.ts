import { Game, type PaidOrder } from '#m/sdk/Game';
import { Now } from '#m/uts/serverClock';
import { type Singleton, single } from '#m/uts/single';
import { storage } from '#m/uts/storage';
import { TaskQueue } from '#m/uts/TaskQueue';
import { HOUR } from '#m/uts/timeUnits';

export interface FailedOrder {
  /** The order number. */
  o: string;
  /** When it was stored, in server seconds. */
  t: number;
  /** The payment record as JSON. */
  v: string;
}

/** The pause between two requests starts at this many seconds, and grows by as many every half hour. */
const PAUSE_STEP = 5;
const GIVE_UP_AGE = 5 * HOUR;

function pauseAt(age: number): number {
  return PAUSE_STEP * (Math.floor(age / (HOUR / 2)) + 1);
}

/** Keeps paid orders whose delivery is not confirmed, and asks the web service again and again to deliver them. */
export class RechargeRetry implements Singleton {
  static get I(): RechargeRetry {
    return single(RechargeRetry);
  }

  readonly keyOrderArray = 'retry_order_array';
  private role = 0;
  private nextRun: number | undefined;
  /** By order number: when its last request before giving up went out. */
  private readonly lastCalls = new Map<string, number>();
  /** The numbers of the orders that have been delivered or given up. */
  private readonly settled = new Set<string>();

  init(): void {
    this.wake();
  }

  onDrop(): void {
    TaskQueue.I.removeTask(this.nextRun);
  }

  get roleId(): number {
    return this.role;
  }

  set roleId(id: number) {
    // What was paid during a reconnection was reported before the login has told the role.
    const early = this.role ? [] : this.getFailOrder();
    if (early.length > 0) storage.remove(this.key);
    this.role = id;
    if (early.length > 0) storage.setJson(this.key, [...this.getFailOrder(), ...early]);
    this.wake();
  }

  get key(): string {
    return `${this.keyOrderArray}_${this.role}`;
  }

  getFailOrder(): FailedOrder[] {
    const stored = storage.getJson<unknown>(this.key);
    return Array.isArray(stored) ? stored.filter((entry) => entry?.o !== undefined) : [];
  }

  /** Answers false for an order that is known already: a wallet may report it twice. */
  setFailOrder(order: PaidOrder): boolean {
    const orders = this.getFailOrder();
    const number = String(order.OrderSn);
    if (this.settled.has(number) || orders.some(({ o }) => String(o) === number)) return false;
    storage.setJson(this.key, [...orders, { o: order.OrderSn, t: Now(), v: JSON.stringify(order) }]);
    this.wake();
    return true;
  }

  /** Answers whether the order was stored. */
  delFailOrder(orderNumber: number | string): boolean {
    this.settled.add(String(orderNumber));
    const orders = this.getFailOrder();
    const index = orders.findIndex(({ o }) => String(o) === String(orderNumber));
    if (index >= 0) orders.splice(index, 1);
    storage.setJson(this.key, orders);
    return index >= 0;
  }

  private wake(): void {
    this.nextRun ??= TaskQueue.I.addTask(() => this.run(), 1);
  }

  private run(): void {
    this.nextRun = undefined;
    const orders = this.getFailOrder();
    if (orders.length > 0) this.wake();
    for (const order of orders) {
      const age = Now() - (Number(order.t) || 0);
      if (age > GIVE_UP_AGE) this.askLastTime(order);
      else if (age > 0 && age % pauseAt(age) === 0) this.ask(order);
    }
  }

  /** The order may have aged while the game was closed, so it goes only once the service has answered for it. */
  private askLastTime(order: FailedOrder): void {
    if (Now() - (this.lastCalls.get(order.o) ?? 0) < pauseAt(GIVE_UP_AGE)) return;
    this.lastCalls.set(order.o, Now());
    this.ask(order, () => this.delFailOrder(order.o));
  }

  private ask(order: FailedOrder, onAnswered?: () => void): void {
    let payment: PaidOrder;
    try {
      payment = { ...JSON.parse(order.v) };
    } catch {
      this.delFailOrder(order.o);
      return;
    }
    Game.I.ClientPayCallBack(payment, onAnswered);
  }
}
