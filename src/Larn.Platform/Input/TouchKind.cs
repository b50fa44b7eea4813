/*
 * Names finger and wheel events, both as queued and as delivered to nodes.
 */
namespace Larn.Platform.Input;

public enum TouchKind { Press, Release, Click, DragBegin, Drag, DragEnd, Drop, Wheel }
