import { BIG, Column, Heading, Scroll, Text, view } from '#kit';
import { CfgTemp } from '#m/battle/dev/cfg/CfgTemp';
import { Templates } from '../pieces';

export default view(CfgTemp, (self) => (
  <Column name="CfgTemp" size={[BIG.width, BIG.height]} gap={12}>
    <Templates ref={self.templates} height={140} />
    <Heading text="模板内容" />
    <Scroll size={[BIG.width, 790]}>
      <Text
        ref={self.content}
        text="请选择一个模板"
        fontSize={19}
        width={BIG.width - 24}
        lineHeight={32}
        horizontalAlign="left"
      />
    </Scroll>
  </Column>
));
