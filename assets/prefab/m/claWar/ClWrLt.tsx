import { BigPage, Btn, COLOR, Field, Picture, RoundBtn, Text, VirtualList, view } from '#kit';
import { Help } from '#prefab/com/widgets';
import { CLAN_RULES } from '#s/m/claWar/ids';
import { ClWrLt } from '#s/m/claWar/v/ClWrLt';
import Row from './com/ClWLIt';

export default view(ClWrLt, (self) => (
  <BigPage name="ClWrLt" grows="list">
    <Picture src="i/m/claWar/banner" height={200}>
      <Help msgId={CLAN_RULES} x={290} y={64} />
    </Picture>
    <node size={[652, 56]}>
      <Field
        name="searchBox"
        ref={self.searchBox}
        placeholder="输入战队名称"
        width={450}
        x={-100}
        box={{ maxLength: 12 }}
      />
      <RoundBtn kind="close" name="clear" node={self.clearBtn} scale={0.8} x={158} active={false} onTap={self.clear} />
      <Btn name="search" text="搜索" tone="jade" form="s" x={262} onTap={self.search} />
    </node>
    <VirtualList ref={self.list} render={self.renderRow} item={Row} size={[652, 628]}>
      <Text node={self.noDataTip} role="heading" text="暂无战队，快来创建一支吧" active={false} />
    </VirtualList>
    <node size={[652, 78]}>
      <Btn name="create" node={self.createBtn} text="创建战队" form="l" onTap={self.create} />
      <Text ref={self.limitLab} color={COLOR.red} align="left" x={134} />
    </node>
  </BigPage>
));
