using Larn.Platform.Drawing;

namespace Larn.Game.Rhythm;

/// <summary>The party's pictures, by lane.</summary>
/// <param name="SkillCutinCards">Absent when skills fire without a card.</param>
public sealed record PartyPictures(Picture?[] UnitIcons, Picture?[]? SkillCutinCards);
