/** The domain's maps as the client has them. */
import { readFileSync } from 'node:fs';
import { join } from 'node:path';
import { parseTmx } from '#engine/tiled/parseTmx';
import { type DomainMap, readDomainMap } from '#s/m/newAct/shenYu/main/domainMap';
import { ROOT } from '#tools/lib/files';

const FOLDER = join(ROOT, 'assets/res/i/m/newAct/shenYu/map');
const maps = new Map<string, DomainMap>();

/** @param resId the file's name, as the scene row has it */
export function domainMap(resId: string): DomainMap {
  const known = maps.get(resId) ?? readDomainMap(parseTmx(readFileSync(join(FOLDER, `${resId}.tmx`), 'utf8')));
  maps.set(resId, known);
  return known;
}
