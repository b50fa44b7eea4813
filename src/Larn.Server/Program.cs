using System.Globalization;
using Larn.Protocol;
using Larn.Server;
using Larn.Server.Transport;

// Usage: [--data FOLDER] [--address http://127.0.0.1:5080] [--content FOLDER]
// For developers: [--generous yes] [--fault KIND] [--fault-endpoint NAME.php] [--fault-times N]
var settings = new ConfigurationBuilder().AddCommandLine(args).Build();
var options = new ServerOptions
{
    DataFolder = settings["data"] ?? Path.Combine(Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData), "Larn", "server"),
    Address = settings["address"] ?? "http://127.0.0.1:5080",
    ContentFolder = settings["content"] ?? ContentFolder.Host,
    IsGenerous = settings["generous"] == "yes",
    IsCommon = true,
};
GameServer started;
try { started = await GameServer.Start(options); }
catch (IOException error)
{
    // The port is taken, or the folder can't be made.
    Console.Error.WriteLine(error.Message);
    return 1;
}
await using var server = started;
if (settings["fault"] is { } fault) server.Faults.Fault = Enum.Parse<Fault>(fault, ignoreCase: true);
server.Faults.Endpoint = settings["fault-endpoint"] ?? "";
if (settings["fault-times"] is { } times) server.Faults.Times = int.Parse(times, CultureInfo.InvariantCulture);
Console.WriteLine($"Larn's server listens on {server.Address}. Ctrl+C ends it.");
var ended = new TaskCompletionSource();
Console.CancelKeyPress += (_, press) =>
{
    press.Cancel = true;
    ended.TrySetResult();
};
await ended.Task;
return 0;
