/** What belongs to a scene, where a price may be taken for something that nobody can use any more. */
const IN_SCENE = /\b(?:sceneOf|enterScene|enterInstance|bossScene|warScene)\(|\bscenes: \[/;
const PRICE = /(?<!function )\b(?:pay|buyAttempt)\(player/g;
/** What is handed to `help(…).buy`. */
const DECLARED = /\.buy\(player, \(\) =>[^;]*$/;
const DOER = /^(?:export )?(?:function|const) (\w+)|^ {4}(C2\w+)/gm;

/** By file and function: why it is of use whenever it is sold. */
export const NO_HELP: Record<string, string> = {
  'boss/stamina.ts usePill': 'stamina is kept',
  'dungeon/shared.ts buyAttempt': 'whoever calls it declares it',
  'features/beastIslands.ts C2SXsdBossPurchase': 'a try is good for the whole day',
  'features/beastPark.ts search': 'it brings its points at once',
  'features/bossArea.ts usePill': 'power is kept',
  'features/bossBounty.ts refresh': 'a bounty keeps its quality until it is hunted',
  'features/bossBounty.ts buy': 'a hunt is good for the whole day',
  'features/bossMulti.ts buy': 'tries are kept',
  'features/bossRealm.ts openBox': 'it brings the goods at once',
  'features/bossRealm.ts takePass': 'the bosses return',
  'features/cityWar.ts donate': 'it takes what the war has given, and only while that runs',
  'features/demonGate.ts collect': 'a key opens its chest at once',
  'features/pasture.ts setTrap': 'a trap catches at any hour',
  'features/peakContest.ts entrust': 'it is refused once the role is out',
  'features/peakContest.ts guess': 'a pair is guessed only before it has fought',
  'features/treasureDig.ts spend': 'it brings the goods at once',
  'features/trial.ts C2SInsSLPurchase': 'a try is good for the whole day',
};

function doerAt(text: string, index: number): string {
  const [, name, request] = [...text.slice(0, index).matchAll(DOER)].at(-1) ?? [];
  return name ?? request ?? '';
}

/** Whoever takes a price in a scene without saying until when that helps, and reasons that nobody needs. */
export function checkHelps(sources: Record<string, string>, except: Record<string, string>): string[] {
  const unsaid = Object.entries(sources).flatMap(([file, text]) => {
    if (!file.startsWith('sandbox/') || file.endsWith('.test.ts') || !IN_SCENE.test(text)) return [];
    const prices = [...text.matchAll(PRICE)].filter(({ index }) => !DECLARED.test(text.slice(0, index)));
    return prices.map(({ index }) => `${file.slice('sandbox/'.length)} ${doerAt(text, index)}`);
  });
  return [
    ...[...new Set(unsaid)].flatMap((where) =>
      where in except ? [] : `${where} takes a price in a scene; declare with \`help\` until when it is of use`,
    ),
    ...Object.keys(except).flatMap((where) =>
      unsaid.includes(where) ? [] : `${where} has a reason in tools/wires/helps.ts and needs none`,
    ),
  ];
}
