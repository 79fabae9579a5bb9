/*
 * Draws one person with portrait, name and a choose button, for the lists of both the giving and
 * the search dialog.
 */
import { Btn, Card, COLOR, Text, view } from '#kit';
import { Holder } from '#prefab/m/xinFCB/com/places';
import { MCBSIt } from '#s/m/mulCB/v/send/MCBSIt';

/**
 * The name box runs from -190 to 130, clear of the button around 210.
 */
export default view(MCBSIt, (self) => (
  <Card name="MCBSIt" size={[574, 84]}>
    <Holder ref={self.portrait} side={64} x={-236} />
    <Text name="nick" ref={self.nick} role="name" color={COLOR.text} align="left" size={[320, 32]} x={-190} />
    <Btn name="send" form="s" tone="jade" text="选择" x={210} onTap={self.choose} />
  </Card>
));
