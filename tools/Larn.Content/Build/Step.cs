namespace Larn.Content.Build;

/// <summary>
/// One part of the content. It is made again when a file among its sources, its data or a file it made has changed.
/// Sources are files and folders below the repository's root, also those of the code that draws or plays the part.
/// </summary>
public sealed record Step(string Name, string[] Sources, Action<StepOutput> Make)
{
    /// <summary>What else the part is made from, for instance the one row of a table that concerns it.</summary>
    public object? Data { get; init; }

    /// <summary>The files among its own that clients fetch one by one.</summary>
    public IReadOnlyList<Download> Serves { get; init; } = [];

    /// <summary>The class that wrote the step; its file is a source too.</summary>
    public Type Author { get; } = Outermost(Make.Method.DeclaringType!);

    /// <summary>Long steps start first, so that none is left running alone at the end.</summary>
    public bool Long { get; init; }

    private static Type Outermost(Type type) => type.DeclaringType is { } outer ? Outermost(outer) : type;
}
