/*
 * Draws a name down a narrow board, with a sprite above and a star label below.
 */
import { art, Text, view } from '#kit';
import { DeName } from '#s/m/grade/v/cells/DeName';

/**
 * Two full-width characters at size 28 need 56, more than the 40 given.
 */
export default view(DeName, (self) => (
  <node name="DeName" size={[60, 280]}>
    <sprite src={art('board-teal')} size={[48, 200]} />
    <Text name="SkNa" ref={self.SkNa} role="title" fontSize={28} lineHeight={31} size={[40, 160]} />
    <sprite name="SkXY" ref={self.SkXY} y={122} />
    <Text name="StarL" ref={self.StarL} role="count" fontSize={22} color="#ffd877" y={-118} />
  </node>
));
