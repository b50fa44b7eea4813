using Larn.Platform;
using Larn.Protocol.Requests;

namespace Larn.Game.Net;

/// <summary>
/// Sends requests to the game server one after another. After a time-out the player decides whether the request is sent
/// again; it then goes before all others. Meanwhile new requests go out, and those in the queue wait. Everything but the exchange itself runs on the main thread.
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

    /// <summary>The login that has to go before everything else; null while the connection holds.</summary>
    protected abstract InitializeRequest? NextLogin();

    protected async Task<T> Request<T>(RequestBase<T> request) where T : ResponseBase
    {
        await slot.Take(request, first: request.Endpoint.IsLogin);
        try
        {
            return await InTurn(request, request);
        }
        finally
        {
            slot.Leave(request);
        }
    }

    /// <param name="owner">Whose turn it is: the request itself, or the one that it logs in for.</param>
    private async Task<T> InTurn<T>(RequestBase<T> request, RequestBase owner) where T : ResponseBase
    {
        var isLost = false;
        while (true)
        {
            try
            {
                if (!request.Endpoint.IsLogin && NextLogin() is { } login) await InTurn(login, owner);
                if (await Send(request) is { } response) return response;
            }
            catch (RequestException error) when (isLost)
            {
                error.MayBeDone = true;
                throw;
            }
            isLost = true;
            slot.StepAside(owner);
            if (!await IsRetryWanted(request.Endpoint.CanRetry)) throw new GivenUpException();
            await slot.Take(owner, first: true);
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
