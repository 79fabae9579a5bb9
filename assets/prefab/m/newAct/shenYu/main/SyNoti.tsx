import { Row, tappable, view } from '#kit';
import { SyNoti } from '#s/m/newAct/shenYu/v/widgets/SyNoti';

export default view(SyNoti, (self) => (
  <Row name="SyNoti" height={74} gap={10}>
    {tappable(
      <sprite name="ZhanBao" node={self.ZhanBao} src="i/m/newAct/shenYu/img_zhanbao" size={[72, 72]} active={false} />,
    )}
    {tappable(<sprite name="Gain" node={self.Gain} src="i/m/newAct/shenYu/img_qidao" size={[72, 72]} active={false} />)}
  </Row>
));
