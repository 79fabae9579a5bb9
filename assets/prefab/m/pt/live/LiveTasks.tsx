import { Text, VirtualList, view } from '#kit';
import { Popup } from '#prefab/com/popup';
import task from '#prefab/m/main/com/LiveStreamingItem';
import { LiveTasks } from '#s/m/pt/v/live/LiveTasks';
import { INNER, Poster } from '../poster';

export default view(LiveTasks, (self) => (
  <Popup self={self} name="LiveTasks" size={[660, 720]} title="直播任务">
    <Poster vista="storm" title="观战有礼" line="看直播，做任务，领元宝" icon={207} />
    <VirtualList ref={self.list} render={self.renderTask} item={task} size={[INNER, 360]}>
      <Text node={self.empty} role="heading" text="暂无直播任务" />
    </VirtualList>
  </Popup>
));
