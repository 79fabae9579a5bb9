import { Btn, DialogPage, Field, Picture, Row, Text, view } from '#kit';
import { LONGEST_NICK } from '#m/login/nick';
import { ChaNam } from '#s/m/set/v/naming/ChaNam';
import { Tick } from './parts';

export default view(ChaNam, (self) => (
  <DialogPage name="ChaNam" size={[650, 660]}>
    <Picture src="i/m/set/top" size={[590, 270]}>
      <sprite src="i/m/set/lihui_nan" x={-130} scale={0.92} />
      <sprite src="i/m/set/lihui_nv" x={130} scale={0.92} />
    </Picture>
    <Row gap={130}>
      <Tick name="boy" node={self.boy} text="少侠" width={120} onTap={self.chooseBoy} />
      <Tick name="girl" node={self.girl} text="仙子" width={120} onTap={self.chooseGirl} />
    </Row>
    <Field
      name="input"
      ref={self.input}
      size={[440, 56]}
      align="center"
      placeholder="输入新名字，不填则保留原名"
      box={{ maxLength: LONGEST_NICK }}
    />
    <Row height={40}>
      <Text text="消耗" />
      <sprite ref={self.bg} size={[34, 34]} />
      <Text ref={self.count} role="number" />
    </Row>
    <Btn name="bt_ok" form="l" text="确定" onTap={self.submit} />
  </DialogPage>
));
