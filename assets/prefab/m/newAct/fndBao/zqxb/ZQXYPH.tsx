import { BIG, BigPage, Text, view } from '#kit';
import { ActivityHead } from '#prefab/com/activity';
import { PrizePlaces } from '#prefab/com/prizeRank';
import { ZQXYPH } from '#s/m/newAct/fndBao/v/rank/ZQXYPH';

export default view(ZQXYPH, (self) => (
  <BigPage name="ZQXYPH" grows="places/list">
    <ActivityHead ref={self.head} src="i/com/top/moon" />
    <PrizePlaces ref={self.places} size={[BIG.width, 706]} />
    <Text role="caption" text="活动结束时按消耗仙玉排名，奖励通过邮件发放" />
  </BigPage>
));
