/*
 * Presents a zone's champion in a popup: the figure on a picture, three lines of text on a plate,
 * and a button that calls goto.
 */
import { Btn, COLOR, Picture, Plate, Text, view } from '#kit';
import { Popup } from '#prefab/com/popup';
import { Stand } from '#prefab/m/arena/parts';
import { ZSTTJS } from '#s/m/newAct/zszz/v/notice/ZSTTJS';

/**
 * The texts have fixed sizes and lie 32 apart, at y 32, 0 and -32, which keeps them inside the
 * plate's height of 116.
 */
export default view(ZSTTJS, (self) => (
  <Popup self={self} name="ZSTTJS" size={[620, 800]} title="战区冠军">
    <Picture src="i/m/newAct/zszz/bg_juesai" size={[560, 590]}>
      <Stand figure={self.roleNode} scale={1.2} y={-130} />
      <Plate solid size={[360, 116]} y={-224}>
        <Text ref={self.labOne} role="light" fontSize={24} color={COLOR.gold} size={[340, 34]} y={32} />
        <Text ref={self.labName} role="light" fontSize={24} size={[340, 34]} />
        <Text ref={self.labXzName} role="light" fontSize={20} size={[340, 30]} y={-32} />
      </Plate>
    </Picture>
    <Btn name="BtnGoto" form="l" text="前往查看" onTap={self.goto} />
  </Popup>
));
