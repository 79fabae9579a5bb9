/*
 * Lays out a settings dialog in which each setting is a card with a caption and one control, and
 * the button calls `self.colse`.
 */
import { SampleForm } from '#dev/SampleForm';
import type { Children } from '#engine/markup';
import { Btn, Card, Check, DialogPage, DropDown, Field, Slide, Switch, Text, view } from '#kit';

/**
 * Later siblings draw over earlier ones, so the row with the drop-down passes 1 to keep its opened
 * list above the cards below it.
 */
const setting = (name: string, control: Children, zIndex = 0) => (
  <Card size={[580, 76]} zIndex={zIndex}>
    <Text text={name} align="left" x={-268} />
    {control}
  </Card>
);

export default view(
  SampleForm,
  (self) => (
    <DialogPage size={[650, 680]}>
      {setting('自动分解', <DropDown ref={self.quality} x={150} />, 1)}
      <Text ref={self.note} role="caption" />
      {setting('音乐', <Switch checked x={230} />)}
      {setting('音量', <Slide progress={0.6} x={80} />)}
      {setting('道号', <Field placeholder="请输入道号" x={110} />)}
      <Check text="屏蔽其他玩家" checked />
      <Btn text="保存" onTap={self.colse} />
    </DialogPage>
  ),
  { title: '挂机与声音设置' },
);
