/*
 * Message dialog with a medal above a rich text that wraps at 470, using the page's buttons
 * option.
 */
import { DialogPage, Rich, view } from '#kit';
import { DLMsg } from '#s/m/kuaFu/drmLnd/v/msg/DLMsg';

export default view(DLMsg, (self) => (
  <DialogPage name="DLMsg" size={[650, 450]} buttons>
    <sprite src="i/com/medal/time" size={[74, 74]} />
    <Rich ref={self.tip} fontSize={25} width={470} />
  </DialogPage>
));
