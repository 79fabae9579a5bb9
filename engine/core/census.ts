/** How much is alive right now. Leak tests compare a copy from before with one from after. */
export const census = { nodes: 0, listeners: 0, timers: 0, actions: 0, textures: 0 };
