using Larn.App;

try
{
    var line = CommandLine.Parse(args);
    if (!line.WantsHelp) return await Run.Play(line);
    Console.WriteLine(CommandLine.Help);
    return 0;
}
catch (Exception error) when (error is FormatException or CannotStartException)
{
    Console.Error.WriteLine(error.Message);
    return 2;
}
