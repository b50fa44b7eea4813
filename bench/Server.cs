/*
 * Puts 200 simulated players on one real server and checks both speed and bookkeeping. Measure
 * lets a single player run first, then starts all others together and pools their request times.
 * Each Player registers, goes through the tutorial, plays two lives and compares what the server
 * says it owns with what the answers promised. All requests go through Send, which keeps the
 * session key and the timings.
 */
using System.Diagnostics;
using Larn.Game.Net;
using Larn.Protocol;
using Larn.Protocol.Masters;
using Larn.Protocol.Requests;
using Larn.Server;
using Larn.Server.Transport;

namespace Larn.Bench;

/// <summary>
/// Many players arrive at once, play two lives alike and look at what they have, each with a moment of thought between two requests.
/// Every live is reported twice, as after a lost answer, and must pay once.
/// </summary>
internal static class Server
{
    private const int Clients = 200, LongestThought = 1000, FullRate = 10000;

    public static void Run(string[] args) => Measure().Wait();

    private static async Task Measure()
    {
        var folder = Directory.CreateTempSubdirectory("larn-bench").FullName;
        await using (var server = await GameServer.Start(new ServerOptions { DataFolder = folder }))
        {
            var keys = CryptKeys.Read(ContentFolder.Host);
            var live = Larn.Server.Tables.Read(ContentFolder.Host, keys).Lives.Masters.First(static live => live.Id > 0);
            // All players share this exchange, while key, user id and times belong to each player.
            var exchange = new ApiExchange(new(Task.FromResult(server.Address)) { Domain = server.Address.AbsoluteUri }, name => keys[name]);
            // The first player meets code that has never run.
            await new Player(exchange, live).Play("first");
            // New players, so the requests of the warm-up count in none of the figures.
            var players = Enumerable.Range(0, Clients).Select(_ => new Player(exchange, live)).ToArray();
            await Task.WhenAll(players.Select(static (player, i) => player.Play($"device {i}")));
            double[] times = [.. players.SelectMany(static player => player.Times).Order()];
            Console.WriteLine($"clients {Clients}\nerrors {players.Sum(static player => player.Errors)}");
            Console.WriteLine($"lost {players.Count(static player => player.HasLost)}\nmedian_ms {times[times.Length / 2]:0.00}");
        }
        Directory.Delete(folder, recursive: true);
    }

    private sealed class Player(ApiExchange exchange, LiveMaster live)
    {
        /// <summary>
        /// Comes from the server's answers and goes out with the next request; empty until the
        /// first one arrives.
        /// </summary>
        private string? connectKey;
        private int userId;

        /// <summary>
        /// Needs no lock, as a player sends one request after the other and the lists are read
        /// after all have finished.
        /// </summary>
        public List<double> Times { get; } = [];
        public int Errors { get; private set; }

        /// <summary>Something that an answer promised is not there.</summary>
        public bool HasLost { get; private set; } = true;

        /// <summary>
        /// HasLost starts out true and is cleared by the final comparison alone, so a player who
        /// breaks off half-way counts as an error and as lost.
        /// </summary>
        public async Task Play(string device)
        {
            try
            {
                var account = await Send(new CreateIdRequest("", "", "", "", "", "", device));
                // Every later request carries this id, so it has to be stored before the login is
                // sent.
                userId = account.user_id;
                InitializeRequest login = new(account.user_token, "", "", "", "", "", "", device);
                await Send(login);
                await Send(new UpdateTutorialStep1Request("ベンチ"));
                await Send(new UpdateTutorialStep2Request(1));
                var stage = live.StageData[0];
                var supporter = (await Send(new GetSupporterRequest(live.Id, stage.StageId))).supporter_data[0];
                // Counted after the tutorial, so that its gifts are part of the starting point and
                // not taken for gains.
                var owned = await Count();
                for (var round = 0; round < 2; round++)
                {
                    await Send(new StartLiveRequest(live.Id, stage.StageId, 1, supporter.user_id, FullRate, null, 0, 0, 0, 0, 0));
                    var score = stage.ScoreRank[^1].RankValue;
                    // One request object with one action number serves both reports, which is how
                    // the second can be known as a repeat.
                    FinishLiveRequest end = new(live.Id, stage.StageId, 1, 0, score, 90, 100, 40, 0, 0, 0, 0, [], [], 40, true, true, [])
                    {
                        action_number = RequestBase.NewActionNumber(),
                    };
                    var gains = await Send(end);
                    // Logs in again between the two reports, as a client would that never saw the
                    // first answer.
                    await Send(login);
                    await Send(end);
                    // Gains are added once although the live was reported twice. If the server
                    // paid twice, the count at the end would be higher than this.
                    owned = owned.With(gains);
                }
                // Records compare by value, so a difference in gold, experience, materials or
                // presents is enough.
                HasLost = await Count() != owned;
            }
            catch (Exception error)
            {
                Errors++;
                Console.Error.WriteLine(error.Message);
            }
        }

        private async Task<Possessions> Count()
        {
            var all = await Send(new GetUserAllRequest());
            var presents = (await Send(new GetPresentboxRequest())).present_data;
            var materials = all.mix_material_data.Sum(static one => one.num) + all.evo_material_data.Sum(static one => one.num);
            return new(all.user_game_structure.gold, all.user_game_structure.exp, materials, presents.Length);
        }

        /// <summary>
        /// The random pause of up to a second spreads the players out and lies before the
        /// timestamp, so it isn't measured. The time of a refused request is kept too, as it is
        /// added before the answer is checked.
        /// </summary>
        private async Task<T> Send<T>(RequestBase<T> request) where T : ResponseBase
        {
            await Task.Delay(Random.Shared.Next(LongestThought));
            request.AddCommonParam(ClientVersion.Number, 0, connectKey ?? "", userId, 0);
            var start = Stopwatch.GetTimestamp();
            var (answer, _) = await exchange.Post(request);
            Times.Add(Stopwatch.GetElapsedTime(start).TotalMilliseconds);
            // An answer without a key leaves the last one in force.
            connectKey = answer.connect_key ?? connectKey;
            return answer.success ? answer : throw NetworkException.Of(answer.error_data);
        }
    }

    /// <summary>What a live adds to.</summary>
    private sealed record Possessions(int Gold, int Exp, int Materials, int Presents)
    {
        /// <summary>
        /// Presents grow by the number of rewards, not by their amounts: ranks with 2, 1 and 0
        /// rewards make 3 presents.
        /// </summary>
        public Possessions With(FinishLiveResponse gains) => new(
            Gold + gains.get_gold[0].total_gold,
            Exp + gains.get_player_exp[0].total_player_exp,
            Materials + gains.drop_data.Sum(static drop => drop.data_num),
            Presents + gains.score_rank.Concat(gains.combo_rank).Concat(gains.clear_rank).Sum(static rank => rank.reward_data.Length));
    }
}
