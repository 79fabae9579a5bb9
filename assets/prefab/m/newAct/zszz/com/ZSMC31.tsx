/*
 * Draws one quarter of a knockout as a tree growing upwards from eight players to four, two and
 * the winner. Positions are computed once at load from LEVELS. Tabs pass the chosen quarter to
 * onTog, while the lines and the slots stay where they are and only their content belongs to self.
 */
import { BigPage, Picture, Tabs, view } from '#kit';
import { part } from '#prefab/m/arena/parts';
import { ZSMC31 } from '#s/m/newAct/zszz/v/knock/ZSMC31';
import { ZSMCIt } from '#s/m/newAct/zszz/v/knock/ZSMCIt';
import { Way, Winner } from './knockParts';
import slot from './ZSMCIt';

const PITCH = 80;
/** Bottom up: the middle of the level's places, and their scale. */
const LEVELS = [
  { y: -340, scale: 1 },
  { y: -110, scale: 1.15 },
  { y: 110, scale: 1.3 },
];
/**
 * Reach from a slot's middle to the top of its head, 30 + 32, and FOOT to the bottom of its plate,
 * 41 + 35. Both follow the sizes in ZSMCIt.
 */
const HEAD = 62;
const FOOT = 76;
/** The sides of the winner's name plate. */
const WINNER_PLATE = { x: 66, y: 276 };

/**
 * Flat list that fixes the order of NodePlayers: 0 to 7 are the lowest level, 8 to 11 the next, 12
 * and 13 the last. Each x lies midway between its two feeders: -280 and -200 lead to -240.
 */
const places = LEVELS.flatMap(({ y, scale }, level) =>
  Array.from({ length: 8 / 2 ** level }, (_, at) => ({
    level,
    y,
    scale,
    x: (2 ** level * (at + 0.5) - 4) * PITCH,
    top: y + HEAD * scale,
    foot: y - FOOT * scale,
  })),
);
const at = (level: number) => places.filter((place) => place.level === level);

export default view(ZSMC31, (self) => {
  const first = at(0);
  const second = at(1);
  const third = at(2);
  // Height at which the lines of two neighbours meet, halfway between the levels: (-278 - 197.4) /
  // 2 = -237.7.
  const middle = (first[0].top + second[0].foot) / 2;
  return (
    <BigPage name="ZSMC31" grows="picture" most={320} gap={10}>
      <Tabs
        name="TogCon"
        texts={['甲组', '乙组', '丙组', '丁组']}
        refs={[0, 1, 2, 3].map((quarter) => self.TogCon[quarter])}
        chosen={-1}
        tabWidth={150}
        onChange={self.onTog}
      />
      <Picture src="i/m/newAct/zszz/bg_bracket" size={[652, 936]}>
        {first.map(({ x, top }, seat) => [
          <Way ref={self.SpLines_11[seat]} from={{ x, y: top }} to={{ x, y: middle }} />,
          <Way ref={self.SpLines_12[seat]} from={{ x, y: middle }} to={{ x: second[seat >> 1].x, y: middle }} />,
        ])}
        {second.map(({ x, top, foot }, seat) => [
          <Way ref={self.SpLines_1c[seat]} from={{ x, y: middle }} to={{ x, y: foot }} />,
          <Way ref={self.SpLines_21[seat]} from={{ x, y: top }} to={{ x: third[seat >> 1].x, y: third[0].foot }} />,
        ])}
        {third.map(({ x, top }, seat) => (
          <Way
            ref={self.SpLines_31[seat]}
            from={{ x, y: top }}
            to={{ x: Math.sign(x) * WINNER_PLATE.x, y: WINNER_PLATE.y }}
          />
        ))}
        {places.map(({ x, y, scale }, place) => part(slot, ZSMCIt, self.NodePlayers[place], { x, y, scale }))}
        <Winner ref={self.winner} rank="4" y={330} />
      </Picture>
    </BigPage>
  );
});
