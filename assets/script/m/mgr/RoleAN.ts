import type { AttrName } from '#m/mgr/RoleMD';
import { NUMBER_ATTRS, TEXT_ATTRS } from '#m/mgr/roleAttrs';

/** The role's attribute names as members: `RoleAN.N.Level` is "Level". The plain texts are checked just as well. */
export class RoleAN {
  static readonly N = Object.fromEntries(
    Object.keys({ ...NUMBER_ATTRS, ...TEXT_ATTRS }).map((name) => [name, name]),
  ) as { readonly [Name in AttrName]: Name };
}
