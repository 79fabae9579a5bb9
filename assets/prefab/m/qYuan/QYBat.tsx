import { Btn, Plate, Text, view } from '#kit';
import { ItemRow } from '#prefab/com/bag/BgItem';
import { COLUMN, Edge, Medallion } from '#prefab/m/main/parts';
import { QYBat } from '#s/m/qYuan/v/QYBat';

export default view(QYBat, (self) => (
  <node name="QYBat">
    <Edge side="bottom">
      <Plate solid size={[500, 190]} y={-372}>
        <Text ref={self.title} role="title" fontSize={32} align="left" x={-228} y={62} />
        <Text role="light" fontSize={19} text="击败守护者即可获得" align="right" x={228} y={60} />
        <ItemRow node={self.prizes} side={76} onDark x={-92} y={-14} />
        <Btn name="btnChallenge" text="挑战" width={150} x={156} y={-22} onTap={self.challenge} />
      </Plate>
      <Medallion name="btnLeave" icon="leave" text="离开" x={COLUMN.x} y={-400} onTap={self.leave} />
    </Edge>
  </node>
));
