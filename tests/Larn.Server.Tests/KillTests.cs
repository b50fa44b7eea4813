/*
 * Tests that the server loses no answered request, and counts no repeated one twice, when its
 * process is killed under load. Eight scripted players sign up once, then play at the same time
 * until a set number of answers has arrived and the server is killed. A new process starts on the
 * same data folder, and each player compares its own tally with what the server now reports. The
 * players and their tallies live through all rounds, so a loss in one round would also show in
 * later ones.
 */
using System.Diagnostics;
using Larn.Protocol.Requests;

namespace Larn.Server.Tests;

/// <summary>Kills a real server while players play, and compares what they were told with what it knows afterwards.</summary>
public sealed class KillTests : IDisposable
{
    private const int Players = 8, Rounds = 3;

    private readonly string folder = Directory.CreateTempSubdirectory("larn-kill").FullName;
    private Process? server;

    /// <summary>
    /// The process has to be gone before the folder it works in is deleted.
    /// </summary>
    public void Dispose()
    {
        server?.Kill();
        server?.WaitForExit();
        server?.Dispose();
        Directory.Delete(folder, true);
    }

    [Fact]
    public async Task WhatWasAnsweredSurvives()
    {
        TestContent.Write(Path.Combine(folder, "content"));
        var address = await Start();
        var players = await Task.WhenAll(Enumerable.Range(0, Players).Select(async i =>
        {
            var client = new TestClient(address);
            await client.SignUp($"device {i}");
            return new ScriptedPlayer(client);
        }));
        for (var round = 0; round < Rounds; round++)
        {
            var answers = 0;
            // The kill comes at answer 60, 97 and 134, so that the rounds break off at different
            // points of play.
            var enough = 60 + 37 * round;
            var playing = players.Select(player => player.PlayUntilCutOff(() =>
            {
                // Players count in parallel, hence Interlocked; the equality lets just one of them
                // kill the server, though further answers may still be counted.
                if (Interlocked.Increment(ref answers) == enough) server!.Kill();
            })).ToArray();
            await Task.WhenAll(playing);
            // The old process must have ended before another one opens the same folder.
            await server!.WaitForExitAsync();
            server.Dispose();
            address = await Start();
            foreach (var player in players) await player.Compare(address);
        }
    }

    private async Task<Uri> Start()
    {
        server = ServerProgram.Start(folder, "--data", folder, "--generous", "yes");
        return await ServerProgram.AddressOf(server);
    }

    private sealed class ScriptedPlayer(TestClient client)
    {
        /// <summary>
        /// Takes the constructor's parameter once; from then on the methods use this field, which
        /// Compare replaces.
        /// </summary>
        private TestClient client = client;
        private int finished, gold;

        /// <summary>The end of a live that had no answer yet.</summary>
        private long? finishing;

        /// <param name="answered">Called after every answer.</param>
        public async Task PlayUntilCutOff(Action answered)
        {
            try
            {
                while (true)
                {
                    // Refills LP, since the loop would otherwise run out of it and StartLive would
                    // fail.
                    await client.Send(new DebugRequest((int)Protocol.Definitions.LarnDefines.EDebug.LpMax));
                    answered();
                    Assert.True((await client.StartLive()).success);
                    answered();
                    await Finish();
                    answered();
                }
            }
            catch (HttpRequestException) { }
        }

        /// <summary>Does what a client does: logs in and sends again what got no answer. It must count once.</summary>
        public async Task Compare(Uri address)
        {
            client.Dispose();
            // The initializer still reads the old client, because the assignment happens after it.
            client = new TestClient(address) { UserId = client.UserId, Token = client.Token };
            Assert.True((await client.LogIn()).success);
            if (finishing != null) await Finish();
            var stage = (await client.Send(new GetLiveRequest())).live_data.Single().stage_data.Single();
            Assert.Equal(finished, stage.clear_num);
            // Before the first finished live the player has been told no gold, so there is nothing
            // to compare.
            if (finished > 0) Assert.Equal(gold, (await client.Send(new GetUserRequest(0))).user_game_structure.gold);
        }

        private async Task Finish()
        {
            // Keeps the number of an unanswered attempt. If the connection breaks below, the field
            // stays set and Compare sends the same number again, whether or not the server had
            // already counted the live.
            finishing ??= RequestBase.NewActionNumber();
            var answer = await client.FinishLive(1000, finishing);
            finishing = null;
            Assert.True(answer.success);
            finished++;
            gold = answer.player_data[0].user_game_structure.gold;
            // Had the server counted both the lost attempt and its repetition, clear_num would be
            // one ahead here.
            Assert.Equal(finished, answer.clear_num);
        }
    }
}
