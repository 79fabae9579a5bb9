import { Btn, place, Row, use, view } from '#kit';
import { Popup } from '#prefab/com/popup';
import { MRSk } from '#s/m/marry/v/ring/MRSk';
import { MSItem } from '#s/m/marry/v/ring/MSItem';
import Skill from './com/MSItem';

export default view(MRSk, (self) => (
  <Popup self={self} name="MRSk" size={[650, 360]} title="缘戒技能" gap={36}>
    <Row name="skills" gap={28}>
      {[0, 1, 2, 3].map((at) => place(Skill, { with: [use(MSItem, { ref: self.cells[at] })] }))}
    </Row>
    <Row gap={48}>
      <Btn name="learn" tone="off" text="学习" />
      <Btn name="raise" tone="off" text="升级" />
    </Row>
  </Popup>
));
