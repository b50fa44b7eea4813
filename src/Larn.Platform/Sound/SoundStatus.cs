/*
 * States of a started sound, which turns from Preparing to Playing with its first mixed frames.
 */
namespace Larn.Platform.Sound;

public enum SoundStatus { Stop, Preparing, Playing, PlayEnd, Error }
