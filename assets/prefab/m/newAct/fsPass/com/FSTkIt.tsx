import { place, Text, view } from '#kit';
import { PassTaskRow } from '#prefab/com/pass';
import { FSTkIt } from '#s/m/newAct/fsPass/v/FSTkIt';

export default view(FSTkIt, (self) =>
  place(<PassTaskRow self={self} name="FSTkIt" />, {
    children: <Text name="desc" ref={self.tDesc} role="caption" fontSize={19} align="left" x={-24} y={-18} />,
  }),
);
