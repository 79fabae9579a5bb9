import { RoleM } from '#m/mgr/RoleM';
import { type AskOptions, MsgBox } from '#m/ui/MsgBox';
import { lasting } from '#m/uts/single';

type Key = string | number;

/** The questions in which the player has ticked "do not ask again". It holds until the client restarts. */
class Ticked {
  roleId = 0;
  readonly keys = new Set<Key>();
}

function ownKeys(): Set<Key> {
  const ticked = lasting(Ticked);
  const { UserId } = RoleM.I.d;
  if (ticked.roleId !== UserId) ticked.keys.clear();
  ticked.roleId = UserId;
  return ticked.keys;
}

export const isUnasked = (key: Key): boolean => ownKeys().has(key);

export function setUnasked(key: Key, ticked: boolean): void {
  if (ticked) ownKeys().add(key);
  else ownKeys().delete(key);
}

export interface Question extends AskOptions {
  key: Key;
  /** Rich text. */
  text: string;
}

/** Asks in a message box, unless the player has ticked "do not ask again" in it. */
export function askUnlessTicked({ key, text, ...options }: Question, go: () => void): void {
  if (isUnasked(key)) {
    go();
    return;
  }
  MsgBox.Ask(text, go, { hasCheck: ({ isChecked }) => setUnasked(key, isChecked), ...options });
}
