import { Btn, DialogPage, Gap, Tabs, view } from '#kit';
import { Picker } from '#prefab/com/pet/picker';
import { TmPnSl } from '#s/m/pet/v/totem/TmPnSl';
import Head from './com/ToteHed';

export default view(TmPnSl, (self) => (
  <DialogPage name="TmPnSl" size={[650, 863]}>
    <Tabs texts={['全部', '普通', '精英', '史诗', '传说', '神话']} tabWidth={94} gap={4} onChange={self.togEvent} />
    <Picker ref={self.picker} size={[590, 590]} item={Head} />
    <Gap size={16} />
    <Btn name="confBtn" form="l" text="确定" onTap={self.okEvent} />
  </DialogPage>
));
