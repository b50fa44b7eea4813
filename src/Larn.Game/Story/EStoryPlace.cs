namespace Larn.Game.Story;

/// <summary>Where a member stands, and who speaks: one of the places, or none of them with all members lit or dark.</summary>
public enum EStoryPlace { Left, CentreLeft, Right, CentreRight, Centre, AllLit, AllDark, Nobody }
