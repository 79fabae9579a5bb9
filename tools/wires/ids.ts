import { type Exports, evaluate } from '../build/evaluate';
import { listModules } from '../lib/files';

/** Below it lie the function ids that the tables fix, which two features may both have a name for. */
const FIRST_OWN_ID = 100_000;
/** Tables that many features add rows to, and the field by which a row is known. */
const SHARED_TABLES: Record<string, string | undefined> = {
  Cfg_Msg: 'Id',
  Cfg_ClientMsg: 'Id',
  Cfg_Item: 'Id',
  Cfg_Client_Func: 'Id',
  Cfg_ShopCityType: 'Id',
  Cfg_ShopCity: 'GoodsID',
  Cfg_Monster: 'MonsterId',
  Cfg_Attribute: 'Id',
  Cfg_Attribute_Grade: 'Id',
  Cfg_Attr_PetA: 'Id',
};
/** These are read as one table. */
const PARTS_OF: Record<string, string | undefined> = {
  Cfg_Attribute_Grade: 'Cfg_Attribute',
  Cfg_Attr_PetA: 'Cfg_Attribute',
};
const DECLARING = /^assets\/table\/|\/(ids|RId|battleKinds|roleAttrs)\.ts$/;

interface Claim {
  kind: string;
  id: number;
  /** Claims of one holder are one claim: a file may pass on the rows and enumerations of another. */
  holder: unknown;
  name: string;
}

/** What an exported enumeration or record holds the ids of, by its name. */
function kindOf(name: string): string | undefined {
  if (name === 'RId' || name.endsWith('Badge')) return 'badge';
  if (name.endsWith('Fn')) return 'function';
  if (name.endsWith('_ATTRS')) return 'role attribute';
  return name === 'BATTLE_TYPE' ? 'battle kind' : undefined;
}

function claimsOf(name: string, value: unknown): Claim[] {
  const key = SHARED_TABLES[name];
  if (key) {
    const kind = PARTS_OF[name] ?? name;
    return (value as Record<string, number>[]).map((row) => ({ kind, id: row[key], holder: row, name: 'a row' }));
  }
  const kind = kindOf(name);
  if (!kind) return [];
  return Object.entries(value as object)
    .filter(([, id]) => typeof id === 'number' && (kind !== 'function' || id >= FIRST_OWN_ID))
    .map(([member, id]) => ({ kind, id, holder: `${name}.${member}`, name: `${name}.${member}` }));
}

/** Every id that two declarations take, given the exports of each file. */
export function findClashes(modules: Iterable<[file: string, exports: Exports]>): string[] {
  const taken = new Map<string, Claim & { file: string }>();
  const problems: string[] = [];
  for (const [file, exported] of modules) {
    for (const claim of Object.entries(exported).flatMap(([name, value]) => claimsOf(name, value))) {
      const key = `${claim.kind} ${claim.id}`;
      const first = taken.get(key);
      if (!first) taken.set(key, { ...claim, file });
      else if (first.holder !== claim.holder) {
        problems.push(`${file}: ${claim.name} takes ${key}, as does ${first.name} of ${first.file}`);
      }
    }
  }
  return problems;
}

/** The clashes of all ids but those of messages, which the schema finds. */
export async function checkIds(): Promise<string[]> {
  const files = [...listModules('assets/script'), ...listModules('assets/table')];
  const { value, problems } = await evaluate(files.filter((file) => DECLARING.test(file)));
  return [...problems, ...findClashes(value)];
}
