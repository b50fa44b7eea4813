namespace Larn.Platform.Views;

/// <summary>Nodes one below the other, from the top.</summary>
public class Column() : Line(isUpright: true);
