import { BIG, BigPage, Plate, Text, tappable, VirtualList, view } from '#kit';
import { ActivityHead } from '#prefab/com/activity';
import { TaskRow } from '#prefab/com/widget/ActTaskItem';
import { HGFL } from '#s/m/newAct/playerBack/v/HGFL';
import { HGFLIt } from '#s/m/newAct/playerBack/v/HGFLIt';

const HEIGHT = 156;

const row = view(HGFLIt, (self) => (
  <node name="HGFLIt" size={[BIG.width, HEIGHT]}>
    <TaskRow ref={self.row} />
    <Text name="level" ref={self.lvLab} role="name" align="left" x={26 - BIG.width / 2} y={50} />
    {tappable(
      <Plate name="condition" node={self.condition} size={[164, 44]} x={232} y={-22}>
        <Text ref={self.labGetCond} role="light" size={[150, 34]} />
      </Plate>,
      { onTap: self.sayLevel },
    )}
  </node>
));

export default view(HGFL, (self) => (
  <BigPage name="HGFL" grows="rebates">
    <ActivityHead rules ref={self.head} src="i/m/newAct/banner/back-rebate" />
    <VirtualList name="rebates" ref={self.listCpt} render={self.renderRow} item={row} size={[BIG.width, 748]} />
  </BigPage>
));
