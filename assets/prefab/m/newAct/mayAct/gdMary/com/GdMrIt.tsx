import { Rich, Strip, Text, view } from '#kit';
import { GdMrIt } from '#s/m/newAct/mayAct/v/GdMrIt';

export default view(GdMrIt, (self) => (
  <Strip name="GdMrIt" size={[600, 44]}>
    <Rich name="words" ref={self.words} align="left" x={-284} />
    <Text name="time" ref={self.time} role="caption" align="right" x={284} />
  </Strip>
));
