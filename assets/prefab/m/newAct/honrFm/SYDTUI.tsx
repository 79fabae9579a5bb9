import { Line, Plate, Text, VirtualList, view } from '#kit';
import { ENTRY_SIZE, FoldButton, UnfoldButton } from '#prefab/com/scence/parts';
import { CONTROLS_Y } from '#prefab/m/boss/com/controls';
import row from '#prefab/m/com/HmRnIt';
import { Edge, Medallion } from '#prefab/m/main/parts';
import { SYDTUI } from '#s/m/newAct/honrFm/v/SYDTUI';

export default view(SYDTUI, (self) => (
  <node name="SYDTUI">
    <Edge side="topLeft">
      <Plate name="NodeRight1" node={self.NodeRight1} solid size={[256, 436]} x={-228} y={-30}>
        <Text role="title" fontSize={27} text="历届神王" y={190} />
        <FoldButton name="BtnF" x={102} y={190} onTap={self.flip} />
        <Line width={236} y={166} />
        <VirtualList
          name="ScrollView"
          ref={self.list}
          render={self.onRenderList}
          item={row}
          size={[ENTRY_SIZE[0], 372]}
          gap={3}
          y={-26}
        />
      </Plate>
      <UnfoldButton
        name="BtnUF"
        node={self.NodeRight2}
        x={-330}
        y={97}
        title={{ text: '历届神王' }}
        onTap={self.flip}
      />
    </Edge>
    <Edge side="bottomRight">
      <Medallion name="BtnExit" icon="leave" text="离开" x={308} y={CONTROLS_Y} onTap={self.exit} />
    </Edge>
  </node>
));
