/*
 * Tells ProgressOf over which span of time deeds are counted.
 */
namespace Larn.Server.Missions;

public enum Period { Ever, Day, Week }
