/*
 * Checks the order in which the client sends requests, and what it does after time-outs, errors
 * and repeated questions. TestApi stands in for the server: its Reply decides each answer by
 * endpoint name, null meaning a time-out, and Calls lists what arrived. The client's
 * OnTimeoutAction and OnErrorAction play the player's part, and requests wait for the tasks these
 * return. Most tests therefore compare Calls with the full expected sequence, logins
 * ("initialize") included.
 */
using Larn.Game.Net;
using Larn.Protocol.Requests;

namespace Larn.Game.Tests.Net;

public sealed class NetworkClientTests : IDisposable
{
    private readonly TestGame game = new();
    private readonly TestApi api;

    public NetworkClientTests() => api = new(game);

    private NetworkClient Client => api.Client;

    public void Dispose()
    {
        api.Dispose();
        game.Dispose();
    }

    [Fact]
    public void RequestsGoOutOneByOneInOrder()
    {
        var gate = new TaskCompletionSource();
        // Only get_unit is held back, so anything else in Calls before the gate opens would have
        // overtaken it.
        api.Reply = async name =>
        {
            if (name == "get_unit") await gate.Task;
            return name == "home" ? new HomeResponse(1, 2, 3, 4, 5) { success = true } : new TestApi.Success();
        };
        var ends = new List<string>();
        Note(Client.Send(new GetUnitRequest()), "get_unit", ends);
        Note(Client.Send(new GetItemRequest()), "get_item", ends);
        var home = Client.Send(new HomeRequest());

        game.Until(() => !api.Calls.IsEmpty);
        Assert.Equal(["get_unit"], api.Calls);
        gate.SetResult();

        Assert.Equal(5, api.Run(home).presentbox_num);
        Assert.Equal(["get_unit", "get_item", "home"], api.Calls);
        // The callers also go on in the order of sending, and both before the answer to home is
        // returned.
        Assert.Equal(["get_unit", "get_item"], ends);
    }

    [Fact]
    public void ARetryLogsInFirstAndEndsOnce()
    {
        var asked = new List<bool>();
        // Notes whether a retry was offered and accepts it.
        Client.OnTimeoutAction = canRetry => Answer(asked, canRetry, true);
        HangUpOn("get_live", times: 1);

        api.Run(Client.Send(new GetLiveRequest()));
        api.Run(Client.Send(new GetUnitRequest()));

        Assert.Equal([true], asked);
        // The time-out costs the session, so a login goes before the repeat. The later get_unit
        // needs no second one.
        Assert.Equal(["get_live", "initialize", "get_live", "get_unit"], api.Calls);
        Assert.Equal("key", (string?)api.LastBody["connect_key"]);
        // The flag stays set after the retry has succeeded.
        Assert.True(Client.IsTimeOutErr);
    }

    [Fact]
    public void WhatMustNotHappenTwiceIsGivenUp()
    {
        var asked = new List<bool>();
        Client.OnTimeoutAction = canRetry => Answer(asked, canRetry, true);
        HangUpOn("continue_live", times: 1);

        // For a paid continue the client offers no retry, and the player's yes below changes
        // nothing: the call fails with GivenUpException. What waited behind it still goes out,
        // after a new login.
        var paid = Client.Send(new ContinueLiveRequest(1, 1, 0));
        var next = Client.Send(new GetUnitRequest());

        Assert.Throws<GivenUpException>(() => api.Run(paid));
        api.Run(next);
        api.Run(Client.Send(new GetItemRequest()));
        Assert.Equal([false], asked);
        Assert.Equal(["continue_live", "initialize", "get_unit", "get_item"], api.Calls);
    }

    [Fact]
    public void ARepeatGoesBeforeAllThatWaited()
    {
        // Left open for a while, like a dialog the player has not answered yet.
        var answer = new TaskCompletionSource<bool>();
        Client.OnTimeoutAction = _ => answer.Task;
        HangUpOn("finish_live", times: 1);

        var finish = Client.Send(new FinishLiveRequest(1, 1, 1, 0, 0, 0, 0, 0, 0, 0, 0, 0, [], [], 0, false, false, []));
        var waiting = Client.Send(new GetUnitRequest());
        game.Until(() => Client.IsTimeOutErr);
        // A request sent during the question logs in and goes through, while get_unit, sent before
        // the time-out, keeps waiting behind finish_live.
        api.Run(Client.Send(new HomeRequest()));
        Assert.False(waiting.IsCompleted);
        answer.SetResult(true);

        api.Run(finish);
        api.Run(waiting);
        // Once the player agrees, finish_live is repeated before get_unit, and the login made for
        // home serves for both.
        Assert.Equal(["finish_live", "initialize", "home", "finish_live", "get_unit"], api.Calls);
    }

    [Fact]
    public void EachTimeOutIsAnsweredForItself()
    {
        var answers = new List<TaskCompletionSource<bool>>();
        Client.OnTimeoutAction = _ =>
        {
            answers.Add(new());
            return answers[^1].Task;
        };
        HangUpOn("get_item", times: 1);
        HangUpOn("update_deck", times: 1);

        var item = Client.Send(new GetItemRequest());
        game.Until(() => answers.Count == 1);
        // The time-out of get_item calls for a new login. It fails once here, so update_deck
        // brings up a second question while the first is still open.
        HangUpOn("initialize", times: 1);
        var deck = Client.Send(new UpdateDeckRequest(1, []));
        game.Until(() => answers.Count == 2);
        // Refusing the second question must fail only update_deck; get_item still waits for its
        // own answer and goes through after it.
        answers[1].SetResult(false);
        Assert.Throws<GivenUpException>(() => api.Run(deck));
        answers[0].SetResult(true);

        api.Run(item);
        Assert.Equal("get_item", api.Calls.Last());
    }

    [Fact]
    public void AFailedLoginFailsWhatWaitsForIt()
    {
        Client.OnTimeoutAction = static _ => Task.FromResult(true);
        // get_item times out and the login before its repeat reports maintenance. The waiting
        // request ends with that error instead of asking again.
        api.Reply = static name => Task.FromResult<ResponseBase?>(name == "initialize" ? Error(ErrorCode.Maintenance) : null);

        Assert.Throws<MaintenanceException>(() => api.Run(Client.Send(new GetItemRequest())));
        Assert.Equal(["get_item", "initialize"], api.Calls);
    }

    [Theory]
    [InlineData(0, typeof(VersionMismatchException))]
    [InlineData(1002, typeof(MaintenanceException))]
    [InlineData(1003, typeof(NetworkException))]
    [InlineData(1004, typeof(InvalidConnectionKeyException))]
    [InlineData(3006, typeof(ShortageDiaException))]
    [InlineData(3009, typeof(AlreadyAuthedOrvikException))]
    public void ErrorsReachTheCallerOnceThePlayerHasSeenThem(int code, Type type)
    {
        // Stands for the player reading the message; the caller must not get the exception before
        // this is completed.
        var seen = new TaskCompletionSource();
        NetworkException? shown = null;
        Client.OnErrorAction = error =>
        {
            shown = error;
            return seen.Task;
        };
        api.Reply = _ => Task.FromResult<ResponseBase?>(Error(code));

        var answer = Client.Send(new GetItemRequest());
        game.Until(() => shown != null);
        Assert.False(answer.IsCompleted);
        seen.SetResult();

        var error = Assert.ThrowsAny<NetworkException>(() => game.Run(answer));
        // ThrowsAny also accepts derived types, so the exact type is compared here.
        Assert.Equal((type, "for the player"), (error.GetType(), error.HttpError.userMessage));
    }

    [Fact]
    public void WarningsInFrontAreSkippedAndRubbishIsAnError()
    {
        api.Warnings = "Notice: x<br />Warning: y<br />";
        Assert.True(api.Run(Client.Send(new GetItemRequest())).success);

        // Without the closing break the notice can't be told from the answer, so the whole is
        // unreadable: an error with no type and status 0.
        api.Warnings = "Notice: x";
        var error = Assert.Throws<NetworkException>(() => api.Run(Client.Send(new GetItemRequest())));
        Assert.Equal((null, 0), (error.HttpError.type, error.HttpError.status_code));
    }

    [Fact]
    public void AnswersServeForAMinuteOfGameTime()
    {
        api.Run(Client.Send(new GetSupporterRequest(12, 3)));
        Assert.Equal(1546300800, Clock.Now, tolerance: 1);
        api.Run(Client.Send(new GetSupporterRequest(12, 3)));
        // The arguments 12, 3 and 1, 23 have the same digits in a row, yet must count as different
        // requests. The repeat before is served from the kept answer, which makes two calls.
        api.Run(Client.Send(new GetSupporterRequest(1, 23)));
        Assert.Equal(2, api.Calls.Count);

        // One second more than a minute, so the answer kept for 12, 3 is too old and the request
        // goes out again.
        api.Now += TimeSpan.FromSeconds(61);
        api.Run(Client.Send(new GetUnitRequest()));
        api.Run(Client.Send(new GetSupporterRequest(12, 3)));
        Assert.Equal(["get_supporter", "get_supporter", "get_unit", "get_supporter"], api.Calls);
    }

    [Fact]
    public void SuccessesOutdateKeptAnswers()
    {
        api.Run(Client.Send(new GetLiveRequest()));
        api.Run(Client.Send(new GetProfileRequest(7)));
        // This and the next two are served from kept answers; get_profile does not outdate
        // get_live.
        api.Run(Client.Send(new GetProfileRequest(7)));
        api.Run(Client.Send(new GetLiveRequest()));
        api.Run(Client.Send(new GetProfileRequest(7)));
        Assert.Equal(["get_live", "get_profile"], api.Calls);

        // Finishing a live outdates both kept answers, so the same two requests reach the server
        // again.
        api.Run(Client.Send(new FinishLiveRequest(1, 1, 1, 0, 0, 0, 0, 0, 0, 0, 0, 0, [], [], 0, false, false, [])));
        api.Run(Client.Send(new GetLiveRequest()));
        api.Run(Client.Send(new GetProfileRequest(7)));
        Assert.Equal(["get_live", "get_profile", "finish_live", "get_live", "get_profile"], api.Calls);

        // Answers kept for one user must not serve another, hence a sixth call.
        Client.SetUserId(2);
        api.Run(Client.Send(new GetLiveRequest()));
        Assert.Equal(6, api.Calls.Count);
    }

    /// <summary>
    /// Nothing awaits this method, so a test can send the next request at once. If the answer
    /// failed, the exception would surface outside the test's own calls.
    /// </summary>
    private static async void Note<T>(Task<T> answer, string name, List<string> ends)
    {
        await answer;
        ends.Add(name);
    }

    /// <summary>
    /// A Success with success set to false and the error data filled in, so it goes the way of a
    /// normal answer.
    /// </summary>
    private static TestApi.Success Error(int code) =>
        new() { success = false, error_data = new("critical", code, "for developers", "for the player") };

    private static Task<bool> Answer(List<bool> asked, bool canRetry, bool answer)
    {
        asked.Add(canRetry);
        return Task.FromResult(answer);
    }

    /// <summary>
    /// Wraps the Reply of the moment: the first calls of this endpoint get null, and all others go
    /// to the former Reply. Several wraps can be stacked, but a Reply assigned afterwards replaces
    /// them all. The count goes down only when the name matches.
    /// </summary>
    private void HangUpOn(string endpoint, int times)
    {
        var before = api.Reply;
        api.Reply = name => name == endpoint && times-- > 0 ? Task.FromResult<ResponseBase?>(null) : before(name);
    }
}
