/*
 * Checks how places become reached, first by roads alone and then by roads and source text in
 * turns. For the latter, a tiny client stands here as strings, and `missing` edits copies of them,
 * runs them through `CodeRoads` and `reachedPlaces` and returns the layouts that stayed out. A row
 * of the table thus shows which layouts hang on the link that it takes away or adds.
 */
import { expect, test } from 'vitest';
import { CodeRoads } from './CodeRoads';
import { reachableBy, reachedPlaces } from './reachable';

test('a place is reached when all that its road needs are, in whatever order the roads were seen', () => {
  // The first round opens only the road from nothing and reaches page; the next ones add frame,
  // then dialog, then prize. Nothing leads to sample, so hidden stays out.
  const roads = [
    { from: ['frame', 'page'], to: ['dialog'] },
    { from: ['page'], to: ['frame'] },
    { from: ['dialog'], to: ['prize'] },
    { from: ['sample'], to: ['hidden'] },
    { from: [], to: ['page'] },
  ];
  expect([...reachableBy(roads)].sort()).toEqual(['dialog', 'frame', 'page', 'prize']);
});

const layoutOf = (view: string, more = '') =>
  `import { ${view} } from '#s/m/x/v/${view}';\nexport default view(${view}, (self) => <node onTap={self.tapped} />);${more}`;
const opens = (layout: string) => `UIMgr.I.showPrefab('p/m/x/${layout}')`;
const LAYOUTS = ['Hall', 'Deep', 'Row', 'Prize', 'Pushed', 'Season', 'Jumped'];
/**
 * Hall's tap leads to Deep and, through `fill` and `draw`, to Row, whose path is joined from
 * `FOLDER` and a name. Deep's `start` leads on to Prize. Season hangs on an activity's `open`
 * alone.
 */
const CODE = {
  'assets/prefab/m/x/Hall.tsx': layoutOf('Hall'),
  'assets/prefab/m/x/Deep.tsx': layoutOf('Deep'),
  'assets/script/s/m/x/v/Hall.ts': `
    import { Rows } from '../Rows';
    import { Views } from '#m/ui/Views';
    export class Hall extends Page { rows = new Rows(); tapped() { Views.Deep.Show(); this.rows.fill(); } }`,
  'assets/script/s/m/x/v/Deep.ts': `export class Deep { static Show() { ${opens('Deep')} } onGain() { ${opens('Prize')} } start() { this.onGain(); } }`,
  'assets/script/s/m/x/Rows.ts': `
    const FOLDER = 'p/m/x/';
    export class Rows { fill() { this.draw('Row'); } draw(name: string) { load(\`\${FOLDER}\${name}\`); } }`,
  'assets/script/s/m/x/XN.ts': `export class XN { static get I() { return single(XN); } init() { bus.addNE(1, () => ${opens('Pushed')}); } }`,
  'assets/script/s/m/x/feature.ts': `
    import { XN } from './XN';
    import { XFn } from './ids';
    export default {
      packets: () => XN.I,
      models: () => ActKinds.I.add(7, { open: () => ${opens('Season')} }),
      routes: { [XFn.x]: () => ${opens('Jumped')} },
    };`,
  'assets/table/x.ts':
    "export const Cfg_Client_Func = [{ Id: XFn.x, Name: '' }]; export const Cfg_Item = [{ ClientFunc: XFn.x }];",
};
const layouts = new Map(LAYOUTS.map((name) => [`p/m/x/${name}`, `assets/prefab/m/x/${name}.tsx`]));
const lobby = { from: [], to: ['p/m/x/Hall'] };

function missing(change: Record<string, [string, string]>, roads = [lobby]): string[] {
  const sources = Object.entries(CODE).map(([file, text]): [string, string] => {
    // A file that no change names gets two empty strings, which pass the check and alter nothing.
    // 'Hall.ts' does not match 'Hall.tsx'.
    const [from, to] = Object.entries(change).find(([name]) => file.endsWith(name))?.[1] ?? ['', ''];
    // Without this, a row whose text no longer occurs in `CODE` would test the unchanged client.
    expect(text).toContain(from);
    return [file, text.replace(from, to)];
  });
  const reached = reachedPlaces(roads, new CodeRoads(sources, layouts));
  // The result keeps the order of `LAYOUTS`, so the expected lists must follow it too.
  return LAYOUTS.filter((name) => !reached.has(`p/m/x/${name}`));
}

test.each<[string, Parameters<typeof missing>, string[]]>([
  ['an activity without an entrance', [{}], ['Season']],
  ['an activity whose entrance was tapped', [{}, [lobby, { from: [], to: ['p/m/x/Season'] }]], []],
  ['a hall that no tap opens', [{}, []], ['Hall', 'Deep', 'Row', 'Prize', 'Season']],
  ['a button that opens nothing more', [{ 'Hall.ts': ['Views.Deep.Show();', ''] }], ['Deep', 'Prize', 'Season']],
  ['a method that nothing calls any more', [{ 'Deep.ts': ['start() { this.onGain(); }', ''] }], ['Prize', 'Season']],
  ['a path whose end nobody names', [{ 'Rows.ts': ["this.draw('Row')", ''] }], ['Row', 'Season']],
  ['a message that is not heard', [{ 'feature.ts': ['packets: () => XN.I,', ''] }], ['Pushed', 'Season']],
  ['a jump to which no table leads', [{ 'table/x.ts': ['ClientFunc: XFn.x', ''] }], ['Season', 'Jumped']],
])('%s leaves what lies behind it unreached', (_, [change, roads], expected) => {
  expect(missing(change, roads)).toEqual(expected);
});
