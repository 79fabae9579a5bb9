/*
 * Previews rewards in a dialog whose two tabs share a single list.
 */
import { Card, DialogPage, Row, Tabs, VirtualList, view } from '#kit';
import { Help } from '#prefab/com/widgets';
import { ZSZZ_RULES } from '#s/m/newAct/zszz/ids';
import { ZSRdPv } from '#s/m/newAct/zszz/v/ZSRdPv';
import row from './com/ZSRdPI';

/**
 * choose receives the tab changes and renderRow fills the rows, so both have to agree on the
 * chosen tab. The dialog's title goes in as view's third argument, not as a prop.
 */
export default view(
  ZSRdPv,
  (self) => (
    <DialogPage name="ZSRdPv" size={[650, 860]}>
      <Row gap={24}>
        <Tabs texts={['积分赛', '淘汰赛']} tabWidth={180} refs={self.toggles} onChange={self.choose} />
        <Help msgId={ZSZZ_RULES.prizes} />
      </Row>
      <VirtualList
        ref={self.list}
        render={self.renderRow}
        item={row}
        size={[590, 660]}
        gap={4}
        inset={8}
        ground={<Card deep />}
      />
    </DialogPage>
  ),
  { title: '奖励预览' },
);
