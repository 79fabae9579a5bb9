import { BIG, Column, Heading, Text, view } from '#kit';
import { CfgModify } from '#m/battle/dev/cfg/CfgModify';

export default view(CfgModify, (self) => (
  <Column name="CfgModify" size={[BIG.width, BIG.height]} gap={16}>
    <Heading text="状态" label={{ ref: self.title }} />
    <Text
      ref={self.fields}
      text="请先在列表中选择一个BUFF"
      width={BIG.width - 40}
      lineHeight={40}
      horizontalAlign="left"
    />
  </Column>
));
