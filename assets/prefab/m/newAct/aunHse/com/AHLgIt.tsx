import { Card, Rich, Text, view } from '#kit';
import { AHLgIt } from '#s/m/newAct/aunHse/v/AHLgIt';

export default view(AHLgIt, (self) => (
  <Card name="AHLgIt" size={[574, 132]}>
    <Text name="time" ref={self.timeLab} role="caption" fontSize={19} align="left" x={-274} y={46} />
    <Rich
      name="text"
      ref={self.cntRT}
      imageFolder=""
      fontSize={20}
      lineHeight={28}
      align="left"
      width={540}
      x={-268}
      y={-14}
    />
  </Card>
));
