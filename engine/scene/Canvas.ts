import { Component } from './Component';

/** Marks the node "Canvas". It is never hidden, so timers that must outlive any view are put on it. */
export class Canvas extends Component {}
