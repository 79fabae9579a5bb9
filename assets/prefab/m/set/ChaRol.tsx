import { Btn, Field, Picture, Row, tappable, view } from '#kit';
import { LONGEST_NICK } from '#m/login/nick';
import { Popup } from '#prefab/com/popup';
import { ChaRol } from '#s/m/set/v/naming/ChaRol';
import { Tick } from './parts';

export default view(ChaRol, (self) => (
  <Popup self={self} name="ChaRol" size={[650, 720]} title="道友尊名">
    <Picture src="i/m/set/naming" size={[590, 380]}>
      <sprite ref={self.roleSp} y={20} />
    </Picture>
    <Row gap={80}>
      <Tick name="btnNan" node={self.btnNan} text="少侠" width={120} onTap={self.chooseMale} />
      <Tick name="btnNv" node={self.btnNv} text="仙子" width={120} onTap={self.chooseFemale} />
    </Row>
    <Row>
      <Field
        name="edit"
        ref={self.edit}
        size={[360, 56]}
        align="center"
        placeholder="请输入名字"
        box={{ maxLength: LONGEST_NICK }}
      />
      {tappable(<sprite name="btnRand" src="i/m/login/dice" size={[64, 64]} />, { onTap: self.getRandomNick })}
    </Row>
    <Btn name="btnOk" form="l" text="确定" onTap={self.submit} />
  </Popup>
));
