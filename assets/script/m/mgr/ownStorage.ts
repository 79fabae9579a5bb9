import { RoleM } from '#m/mgr/RoleM';
import { storage } from '#m/uts/storage';

const keyOf = (name: string) => `${name}_${RoleM.I.userID}`;

/** What the browser keeps for this role alone: others play in its further tabs, or on the family's phone. Usable after the login. */
export const ownStorage = {
  get: (name: string) => storage.get(keyOf(name)),
  set: (name: string, value: string | number | boolean) => storage.set(keyOf(name), value),
  remove: (name: string) => storage.remove(keyOf(name)),
  getJson: <T>(name: string) => storage.getJson<T>(keyOf(name)),
  setJson: (name: string, value: unknown) => storage.setJson(keyOf(name), value),
};
