import { guarded } from '../core/guard';
import type { Node } from '../scene/Node';

/** A call set in a prefab: a method, found by name at call time, of a component on a node. */
export class EventHandler<Values extends unknown[] = []> {
  constructor(
    readonly target: Node,
    readonly component: string,
    readonly handler: string,
    /** Handed to the method after the values of the event. */
    readonly customEventData = '',
  ) {}

  emit(...values: Values): void {
    if (!this.target.isValid) return;
    const receiver = this.target.getComponent(this.component);
    guarded(`${this.component}.${this.handler}`, () => {
      const method: unknown = receiver && Reflect.get(receiver, this.handler);
      if (typeof method !== 'function') throw new Error(`no such method on "${this.target.path}"`);
      method.call(receiver, ...values, this.customEventData);
    });
  }
}
