import { BigPage, view } from '#kit';
import { ActivityHead } from '#prefab/com/activity';
import { GoodsList } from '#prefab/com/activityLists';
import { ActGf } from '#s/m/newAct/comPnl/v/ActGf';

export default view(ActGf, (self) => (
  <BigPage name="ActGf" grows="goods/list">
    <ActivityHead ref={self.head} src="i/m/newAct/com/banner" />
    <GoodsList ref={self.m_scroll} />
  </BigPage>
));
