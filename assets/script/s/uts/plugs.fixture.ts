import { onTestFinished } from 'vitest';
import { type Plugs, plugs } from './plugs';

type Some<Plug> = Plug extends (...args: never[]) => unknown ? Plug : Partial<Plug>;

/** Plugs in just the members that a test needs, until it ends. */
export function plug<Name extends keyof Plugs>(name: Name, members: Some<Plugs[Name]>): void {
  Object.assign(plugs, { [name]: members });
  onTestFinished(() => void Reflect.deleteProperty(plugs, name));
}
