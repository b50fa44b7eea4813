namespace Larn.Server.Transport;

/// <param name="Request">A digest.</param>
/// <param name="Connection">The digest of the connection that it came by.</param>
/// <param name="Date">Unix seconds.</param>
public sealed record LastAnswer(string Request, string Answer, string Connection, int Date)
{
    private const int Minutes = 10 * 60;

    /// <summary>
    /// Who lost an answer logs in and asks again at once. The same question on the same connection, or later, is a new one.
    /// </summary>
    public bool Repeats(string request, string connection, int now) => Request == request && Connection != connection && now - Date < Minutes;
}
