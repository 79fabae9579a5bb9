import { art, COLOR, Plate, Text, view } from '#kit';
import { PAIRS, PLAYERS, roundOf } from '#s/m/arena/topCpt/bracket';
import { TCPrgs } from '#s/m/arena/topCpt/v/TCPrgs';

const HALF = PLAYERS / 2;
const NAME_X = 250;
const NAME_WIDTH = 126;
const PITCH = 60;
/** By round. */
const DISC_X = [158, 110, 62, 0];

/** Where each seat lies: the players down the two sides, and every pair midway between its two seats. */
const SEATS = Array.from({ length: PLAYERS }, (_, at) => ({
  x: (at < HALF ? -1 : 1) * (NAME_X - NAME_WIDTH / 2),
  y: ((HALF - 1) / 2 - (at % HALF)) * PITCH,
}));
for (let pair = 0; pair < PAIRS; pair++) {
  const [upper, lower] = SEATS.slice(2 * pair);
  SEATS.push({ x: Math.sign(upper.x) * DISC_X[roundOf(pair)], y: (upper.y + lower.y) / 2 });
}

export default view(TCPrgs, (self) => (
  <Plate name="TCPrgs" solid size={[636, 516]}>
    {SEATS.slice(0, -1).map((from, seat) => {
      const to = SEATS[PLAYERS + Math.floor(seat / 2)];
      return (
        <node node={self.paths[seat]}>
          <sprite src={art('white')} size={[Math.abs(to.x - from.x) + 3, 3]} x={(from.x + to.x) / 2} y={from.y} />
          <sprite src={art('white')} size={[3, Math.abs(to.y - from.y) + 3]} x={to.x} y={(from.y + to.y) / 2} />
        </node>
      );
    })}
    {SEATS.slice(0, PLAYERS).map(({ x, y }, seat) => (
      <Plate size={[NAME_WIDTH, 48]} x={Math.sign(x) * NAME_X} y={y}>
        <Text ref={self.nicks[seat]} role="light" size={[NAME_WIDTH - 12, 30]} />
      </Plate>
    ))}
    {SEATS.slice(PLAYERS).map((at, pair) => (
      <node name={`pair${pair}`} node={self.discs[pair]} size={[56, 56]} {...at}>
        <sprite src={art(pair === PAIRS - 1 ? 'medal-red' : 'medal-teal')} size={[48, 48]} />
        <Text ref={self.marks[pair]} role="count" fontSize={22} />
      </node>
    ))}
    <sprite src="i/m/arena/prizes" y={196} />
    <Text role="title" fontSize={30} text="冠军" y={136} />
    <Text ref={self.champion} role="light" color={COLOR.gold} size={[112, 30]} y={100} />
  </Plate>
));
