import { Btn, COLOR, Field, Row, Text, view } from '#kit';
import { LONGEST_NICK } from '#m/login/nick';
import { Popup } from '#prefab/com/popup';
import { Head } from '#prefab/com/widgets';
import { ChgNam } from '#s/m/plymsg/v/ChgNam';
import { RENAME_JADE } from '#s/m/set/ids';

export default view(ChgNam, (self) => (
  <Popup self={self} name="ChgNam" size={[600, 440]} title="修改名字" gap={18}>
    <Head ref={self.head} side={112} />
    <Field
      name="EditBox"
      ref={self.EditBox}
      size={[400, 56]}
      align="center"
      placeholder="请输入新名字"
      box={{ maxLength: LONGEST_NICK }}
    />
    <Text node={self.txt_First} text="首次改名免费" color={COLOR.green} />
    <Text node={self.ChangeNameCar} text="本次改名消耗改名卡×1" active={false} />
    <Text node={self.Xianyu} text={`本次改名消耗${RENAME_JADE}仙玉`} active={false} />
    <Row gap={50}>
      <Btn name="btn_canel" tone="paper" text="取消" leaves onTap={self.colse} />
      <Btn name="btn_ok" text="确定" onTap={self.submit} />
    </Row>
  </Popup>
));
