/*
 * Draws a bracket of 32 players, 16 on each side, that narrows towards the winner in the middle.
 * The coordinates are worked out once when the module loads: levels holds the places first, then
 * the junctions of each later round. The page walks through these levels to place lines, seats and
 * signs, and ties each to the field of ZSDZX2 with the same index.
 */
import { BigPage, Picture, Plate, Row, Text, tappable, view } from '#kit';
import { part } from '#prefab/m/arena/parts';
import { KnockTab } from '#s/m/newAct/zszz/ids';
import { ZSDZX2 } from '#s/m/newAct/zszz/v/knock/ZSDZX2';
import { OWN_HEAD, ZSSeat } from '#s/m/newAct/zszz/v/knock/ZSSeat';
import { RoundBar, Signs, Way, Winner } from './knockParts';

const PLAYERS = 32;
const HALF = PLAYERS / 2;
/**
 * Height from one seat to the next; a seat is 50 high, which leaves a gap of 3.
 */
const PITCH = 53;
const NAME_WIDTH = 124;
/**
 * Middle of a name plate. Its inner edge is at 258 - 62 = 196, where the lines begin.
 */
const NAME_X = 258;
/** The junctions of rounds 1, 3, 5 and 7 on either side, and the edge of the winner's box. */
const COLUMNS = [172, 134, 96, 96, 72];

/** Where the places and the junctions of each level lie, the places first. */
const levels = [
  Array.from({ length: PLAYERS }, (_, at) => ({
    x: (at < HALF ? -1 : 1) * (NAME_X - NAME_WIDTH / 2),
    y: ((HALF - 1) / 2 - (at % HALF)) * PITCH,
  })),
];
// The last column is left out because it is where the final lines end, not a junction. The other
// four give levels of 16, 8, 4 and 2.
for (const column of COLUMNS.slice(0, -1)) {
  const before = levels[levels.length - 1];
  // A junction lies midway between its two feeders and keeps their side: places at y 397.5 and
  // 344.5 meet at x -172, y 371.
  levels.push(
    Array.from({ length: before.length / 2 }, (_, at) => ({
      x: Math.sign(before[2 * at].x) * column,
      y: (before[2 * at].y + before[2 * at + 1].y) / 2,
    })),
  );
}

/**
 * The head starts inactive; the text is 8 narrower than the plate and wraps.
 */
const seat = view(ZSSeat, (self) =>
  tappable(
    <Plate solid name="seat" size={[NAME_WIDTH, 50]}>
      <Row gap={2} height={46}>
        <sprite ref={self.NodeHead} size={[OWN_HEAD, OWN_HEAD]} active={false} />
        <Text ref={self.LabNL} role="light" fontSize={17} lineHeight={21} size={[NAME_WIDTH - 8, 46]} wrap />
      </Row>
    </Plate>,
    { onTap: self.openCard },
  ),
);

export default view(ZSDZX2, (self) => {
  // Level 3 has no entry: its junctions share column 96 with the next level, so there is nothing
  // to cross.
  const across = [self.SpLine11, self.SpLine21, self.SpLine31];
  const upright = [self.SpLine12, self.SpLine22, self.SpLine32, self.SpLine41];
  // marks[place] belongs to levels[level + 1], since level 0 holds players and no junctions.
  const junctions = [self.NodeB1, self.NodeB2, self.NodeB3, self.NodeB4];
  return (
    <BigPage name="ZSDZX2" grows="bracket" most={320} gap={10}>
      <RoundBar tab={KnockTab.upper} />
      <Picture name="bracket" src="i/m/newAct/zszz/bg_bracket" size={[652, 898]}>
        {levels.slice(0, -1).flatMap((places, level) =>
          places.flatMap((from, at) => {
            // Halving the index pairs neighbours: places 4 and 5 both lead to junction 2.
            const to = levels[level + 1][at >> 1];
            // The line goes sideways first, then up or down to the junction.
            const corner = { x: to.x, y: from.y };
            return [
              across[level] && <Way ref={across[level][at]} from={from} to={corner} />,
              <Way ref={upright[level][at]} from={corner} to={to} />,
            ];
          }),
        )}
        {levels[4].map((from, at) => (
          <Way ref={self.SpLine51[at]} from={from} to={{ x: Math.sign(from.x) * COLUMNS[4], y: from.y }} />
        ))}
        {levels[0].map(({ x, y }, at) => part(seat, ZSSeat, self.NodeLab[at], { x: Math.sign(x) * NAME_X, y }))}
        {junctions.flatMap((marks, level) =>
          levels[level + 1].map((at, place) => <Signs ref={marks[place]} {...at} />),
        )}
        <sprite src="i/m/arena/prizes" scale={1.2} y={300} />
        <Text role="title" text="天榜" y={226} />
        <Winner ref={self.winner} rank="1" vacancy="天榜冠军" />
      </Picture>
    </BigPage>
  );
});
