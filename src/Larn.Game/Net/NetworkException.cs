using Larn.Protocol.Requests;

namespace Larn.Game.Net;

/// <summary>A request that came to nothing. The player has been told why.</summary>
public abstract class RequestException(string message, bool mayBeDone, Exception? cause = null) : Exception(message, cause)
{
    /// <summary>The server may have done it all the same: an answer got lost on the way, or can't be read.</summary>
    public bool MayBeDone { get; internal set; } = mayBeDone;
}

/// <summary>The server refused a request, or its answer could not be read; then there are no details.</summary>
public class NetworkException(ErrorDetail? error, Exception? cause = null)
    : RequestException(error == null ? "Unreadable answer" : $"{error.type} {error.code}: {error.developerMessage}", mayBeDone: error == null, cause)
{
    public HttpErrorText HttpError { get; } = new(error?.type, error?.code ?? 0, error?.developerMessage, error?.userMessage);

    public bool Is(EErrorType type) => HttpError.type == type.ToString();

    public static NetworkException Of(ErrorDetail? error) => error?.code switch
    {
        null => new(null),
        ErrorCode.VersionMismatch => new VersionMismatchException(error),
        ErrorCode.Maintenance => new MaintenanceException(error),
        ErrorCode.InvalidConnectionKey => new InvalidConnectionKeyException(error),
        ErrorCode.ShortageDia => new ShortageDiaException(error),
        ErrorCode.AlreadyAuthedOrvik => new AlreadyAuthedOrvikException(error),
        _ => new(error),
    };
}

/// <param name="userMessage">For the player to read.</param>
public sealed record HttpErrorText(string? type, int status_code, string? developerMessage, string? userMessage);

public sealed class VersionMismatchException(ErrorDetail error) : NetworkException(error);

public sealed class MaintenanceException(ErrorDetail error) : NetworkException(error);

public sealed class InvalidConnectionKeyException(ErrorDetail error) : NetworkException(error);

public sealed class ShortageDiaException(ErrorDetail error) : NetworkException(error);

public sealed class AlreadyAuthedOrvikException(ErrorDetail error) : NetworkException(error);

/// <summary>A request timed out and was given up.</summary>
public sealed class GivenUpException() : RequestException("The request timed out and was given up.", mayBeDone: true);

/// <summary>The host list refuses this client; the message is for the player.</summary>
public sealed class DomainException(string message) : Exception(message);

/// <summary>The disk is full or must not be written to.</summary>
public sealed class DiskException(string message, Exception? cause = null) : Exception(message, cause);
