using Larn.Platform;
using Larn.Protocol.Requests;

namespace Larn.Game.Net;

/// <summary>
/// Sends requests to the game server one after another. After a time-out the player decides whether the request is sent
/// again; meanwhile new requests go out, and those in the queue wait. Everything but the exchange itself runs on the main thread.
/// </summary>
public abstract class RequestTransport(ServerList servers, Func<string, string?> keyOf)
{
    private readonly SendingSlot slot = new();
    private readonly ApiExchange exchange = new(servers, keyOf);

    /// <summary>
    /// Tells the player of a time-out and asks whether to send the request again; that may be offered only if the argument is true.
    /// </summary>
    public Func<bool, Task<bool>>? OnTimeoutAction { get; set; }

    /// <summary>Tells the player of an error. The request fails when this has ended.</summary>
    public Func<NetworkException, Task>? OnErrorAction { get; set; }

    /// <summary>Runs before each sending, so that nothing leaves with an outdated key.</summary>
    protected abstract void OnSending(RequestBase request);

    protected abstract void OnAnswer(RequestBase request, ResponseBase response);

    protected abstract void OnFailure(bool isTimeout);

    /// <summary>Opens a new connection.</summary>
    public abstract Task ReInitialize();

    protected async Task<T> Request<T>(RequestBase<T> request) where T : ResponseBase
    {
        var isLogin = request.Endpoint.IsLogin;
        await slot.Take(request, first: isLogin);
        try
        {
            while (true)
            {
                if (await Send(request) is { } response) return response;
                slot.StepAside(request);
                if (!await IsRetryWanted(request.Endpoint.CanRetry)) throw new GivenUpException();
                if (!isLogin) await ReInitialize();
                await slot.Take(request, first: true);
            }
        }
        finally
        {
            slot.Leave(request);
        }
    }

    /// <summary>Null after a time-out.</summary>
    private async Task<T?> Send<T>(RequestBase<T> request) where T : ResponseBase
    {
        try
        {
            OnSending(request);
            var (response, serverTime) = await Stage.Current.InBackground(() => exchange.Post(request));
            Clock.Set(serverTime);
            OnAnswer(request, response);
            return response.success ? response : throw NetworkException.Of(response.error_data);
        }
        catch (Exception error) when (Http.IsTransportFailure(error))
        {
            OnFailure(isTimeout: true);
            return null;
        }
        catch (NetworkException error)
        {
            OnFailure(isTimeout: false);
            if (OnErrorAction != null) await OnErrorAction(error);
            throw;
        }
    }

    private async Task<bool> IsRetryWanted(bool canRetry) => OnTimeoutAction != null && await OnTimeoutAction(canRetry) && canRetry;
}
