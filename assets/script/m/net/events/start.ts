import type { Node } from '#engine';

declare module '#m/net/EId' {
  interface Events {
    On_Config_init: [];
    /** The last loading step is done: the game side may start. */
    On_StartSub: [];
    On_Login_Return_RoleInfo: [];
    /** All login data is in: features may ask for their own. */
    On_Login_Success: [];
    /** Both the role's data and the first map are in. */
    On_LoginCheck_EntranceOpen: [];
    On_ServerTime: [];
    /** The day has turned, whether or not the server has said so. It comes with the login, too. */
    On_Game_ServerAge: [];
    /** A lost connection is back without a restart. */
    On_ReLogin_Success: [];
    On_StartHearBeat: [];
    /** The tower guide is on screen: its view calls `onOver` at its end. */
    On_PataGuide_Shown: [guide: Node, onOver: () => void];
    On_WelComeClose: [];
    /** Asks for the soft restart. */
    On_exitGame_close: [];
    /** The host has another build by now, and what this page still needs of its own may be gone. */
    On_Page_Outdated: [];
    /** The restart's first step: stop whatever moves or waits. Views and singletons go 500 ms later. */
    On_Game_Stop: [];
    On_Game_Hide: [hidden: boolean];
  }
}
