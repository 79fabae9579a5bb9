import { Btn, DialogPage, Gap, Tabs, Text, view } from '#kit';
import { Picker } from '#prefab/com/pet/picker';
import { TmPtSl } from '#s/m/pet/v/totem/TmPtSl';
import Head from './com/ToteHed';

export default view(TmPtSl, (self) => (
  <DialogPage name="TmPtSl" size={[650, 835]} gap={8}>
    <Tabs
      texts={['我的宠物', '家族外援']}
      tabWidth={170}
      refs={[self.sources[0], self.sources[1]]}
      onChange={self.togEvent}
    />
    <Text name="hint" ref={self.hint} size={[580, 32]} />
    <Picker ref={self.picker} size={[590, 540]} item={Head} />
    <Gap size={20} />
    <Btn name="confBtn" form="l" text="确定" onTap={self.okEvent} />
  </DialogPage>
));
