import { BIG, BigPage, Row, Strip, Text, view } from '#kit';
import { ActivityHead } from '#prefab/com/activity';
import { GoodsList } from '#prefab/com/activityLists';
import { ActSC } from '#s/m/newAct/comPnl/v/ActSC';

export default view(ActSC, (self) => (
  <BigPage name="ActSC" grows="goods/list">
    <ActivityHead ref={self.head} src="i/m/newAct/com/banner" />
    <Strip name="held" size={[BIG.width, 46]}>
      <Row gap={8} height={40}>
        <Text ref={self.l_Name} fontSize={24} />
        <sprite ref={self.n_ItIcon} size={[34, 34]} />
        <Text ref={self.l_Num} role="number" fontSize={25} />
      </Row>
    </Strip>
    <GoodsList ref={self.m_scroll} tiles height={690} />
  </BigPage>
));
