import { test } from 'vitest';
import { Config, rowsOf } from '#m/cfg/Config';
import { GmMgr } from '#m/mgr/GmMgr';
import { Link } from '#m/mgr/Link';
import { OpenLmtM } from '#m/mgr/OpenLmtM';
import { playHeadless } from '#tests/support/headless';
import { AddPry } from './v/AddPry';

test('growth pages', async () => {
  const game = await playHeadless({
    veteran: 1,
    forged: 1,
    dressed: 1,
    mecha: 2,
    heroes: 1,
    beasts: 1,
    kids: 1,
    merged: 1,
  });
  const now = () => process.cpuUsage().user / 1000;
  const seen = new Set<string>();
  for (const { Id, Name } of rowsOf(Config.I.Cfg_Client_Func_Data)) {
    if (!Link.I.serves(Id) || !OpenLmtM.isOpen(Id)) continue;
    const t = now();
    try {
      Link.I.To(Id);
      await game.pass(0.8);
    } catch (e) {
      console.log(Id, Name, String(e).slice(0, 80));
    }
    const layers = [GmMgr.I.defaultUI, GmMgr.I.topUI];
    const rows = layers
      .flatMap((l) => l.getComponentsInChildren(AddPry))
      .filter((r) => r.node.activeInHierarchy && r.arrow.active);
    const where = layers
      .flatMap((l) => l.children)
      .filter((c) => c.active)
      .map((c) => c.name)
      .join();
    const key = rows
      .map((r) => r.node.parent?.parent?.name + r.attrName.string + r.value.string + r.gain.string)
      .join('|');
    if (rows.length && !seen.has(key)) console.log('PAGE', Id, Name, where, Math.round(now() - t), key.slice(0, 160));
    seen.add(key);
    for (const l of layers) l.clearChildren();
    await game.pass(0.2);
  }
});
