/*
 * Lets the player choose partners to lend to sect members, using the same slots and candidates as
 * the dispatch dialog but without owner tabs.
 */
import { Btn, DialogPage, Text, view } from '#kit';
import { OfHelp } from '#s/m/sect/offRwd/v/OfHelp';
import { Candidates, Slots } from './parts';

export default view(OfHelp, (self) => (
  <DialogPage name="OfHelp" size={[690, 800]}>
    <Text text="协助伙伴可供同宗成员派遣，不影响自己使用" />
    <Slots self={self} />
    <Candidates self={self} height={400} />
    <Btn name="submit" text="保存" onTap={self.submit} />
  </DialogPage>
));
