import { BigPage, Heading, view } from '#kit';
import { CusComBat } from '#m/battle/dev/CusComBat';
import { Templates } from './pieces';

export default view(
  CusComBat,
  (self) => (
    <BigPage name="CusComBat" grows="templates/list">
      <Heading text="选择模板开战" />
      <Templates ref={self.templates} height={900} />
    </BigPage>
  ),
  { defultTitle: '测试战斗' },
);
