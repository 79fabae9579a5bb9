/*
 * Feeds picked items to a dragon soul: the soul's state is on top, the grid to pick from below,
 * and the merge button at the foot.
 */
import { BigPage, Btn, Picture, Text, view } from '#kit';
import { PickGrid } from '#prefab/com/pickYield';
import { DrgTun } from '#s/m/dragon/v/raise/DrgTun';
import { STATUS_HEIGHT, Status } from './parts';

/**
 * The hint starts hidden and has the same height as Status, so swapping them does not move the
 * grid.
 */
export default view(DrgTun, (self) => (
  <BigPage name="DrgTun" grows="pick">
    <Status name="hChose" ref={self.status} />
    <Picture name="noChose" node={self.noChose} src="i/m/dragon/altar" height={STATUS_HEIGHT} active={false}>
      <Text role="title" text="请选择要升级的龙魂" />
    </Picture>
    <PickGrid ref={self.pick} height={468} bare none="暂无可处理的物品" />
    <Btn name="btnTun" form="l" text="吞噬" onTap={self.onMerge} />
  </BigPage>
));
