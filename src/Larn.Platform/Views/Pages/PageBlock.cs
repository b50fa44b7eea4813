namespace Larn.Platform.Views.Pages;

public enum PageBlockKind { Title, Heading, Text, Item, Link, Picture }

/// <summary>One piece of a page, from top to bottom.</summary>
/// <param name="Target">Where a link leads or a picture lies, as the page says it.</param>
public readonly record struct PageBlock(PageBlockKind Kind, string Text, string Target = "");
