using Larn.Bench;

// Each measures one thing and prints figures, one a line: name value.
var benchmarks = new Dictionary<string, Action<string[]>>
{
    ["notes"] = Notes.Run,
    ["draw"] = Draw.Run,
    ["tables"] = TableLoading.Run,
    ["server"] = Server.Run,
    ["scores"] = Scores.Run,
    ["scene"] = Scene.Run,
    ["tiles"] = Tiles.Run,
    ["cards"] = Cards.Run,
    ["ranking"] = Ranking.Run,
};

if (args is [var name, .. var rest] && benchmarks.TryGetValue(name, out var run))
{
    run(rest);
    return 0;
}
Console.Error.WriteLine($"Name a benchmark: {string.Join(", ", benchmarks.Keys)}");
return 1;
