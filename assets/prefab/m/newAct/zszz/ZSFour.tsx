/*
 * Shows two pairings in a popup, each on its own picture, with a button that calls goto.
 */
import { Btn, Picture, view } from '#kit';
import { Popup } from '#prefab/com/popup';
import { part } from '#prefab/m/arena/parts';
import { ZSFour } from '#s/m/newAct/zszz/v/notice/ZSFour';
import { ZSTopIt } from '#s/m/newAct/zszz/v/ZSTopIt';
import top from './com/ZSTopIt';

/**
 * The index picks the pairing: match 0 puts headNodel[0] and headNoder[0] on moon, match 1 the
 * second entries on ember.
 */
export default view(ZSFour, (self) => (
  <Popup self={self} name="ZSFour" size={[620, 740]} title="天榜四强">
    {['moon', 'ember'].map((vista, match) => (
      <Picture src={`i/com/vista/${vista}`} size={[560, 260]}>
        {part(top, ZSTopIt, self.headNodel[match], { x: -160 })}
        {part(top, ZSTopIt, self.headNoder[match], { x: 160 })}
        <sprite src="i/m/arena/wzzb/versus" y={20} />
      </Picture>
    ))}
    <Btn name="BtnGoto" form="l" text="前往查看" onTap={self.goto} />
  </Popup>
));
