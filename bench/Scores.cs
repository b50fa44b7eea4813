/*
 * Simulates whole lives without drawing them, straight on the judgement rules. Load must come
 * first, since the decks and the charts' live data are looked up in the tables it fills. Begin
 * then has the server's tutorial rules deal the newcomer's deck and supporter, and Grown makes the
 * stronger decks. Run crosses each main live and difficulty with each deck, and Score plays the
 * chart once for each row of Plays.
 */
using System.Globalization;
using System.Text;
using Larn.Game.Rhythm;
using Larn.Game.Rhythm.Charts;
using Larn.Game.Rhythm.Scoring;
using Larn.Game.Rhythm.Skills;
using Larn.Protocol;
using Larn.Protocol.Ciphers;
using Larn.Protocol.Masters;
using Larn.Protocol.Player;
using Larn.Server.Accounts;
using Larn.Server.Players;
using Larn.Server.Social;
using Larn.Server.Storage;
using Larn.Server.Transport;
using static Larn.Protocol.Definitions.LarnDefines;
using EDifficulty = Larn.Game.Rhythm.EDifficulty;

namespace Larn.Bench;

/// <summary>
/// What a fair, a good and a perfect play of every chart score, with a newcomer's cards and with fully grown ones: the figures
/// behind the score ranks of the live table. A party that falls before the end has no rank.
/// </summary>
internal static class Scores
{
    /// <summary>Of a hundred notes so many are Perfect, Great, Good, Bad and Miss.</summary>
    private static readonly int[][] Plays = [[45, 35, 15, 4, 1], [86, 11, 2, 0, 1], [100, 0, 0, 0, 0]];

    /// <param name="args">The member that the newcomer begins with.</param>
    public static void Run(string[] args)
    {
        using var game = new BenchGame();
        var keys = CryptKeys.Read(ContentFolder.Host);
        Load(keys);
        var (newcomer, supporter) = Begin(keys, args is [var girl] ? int.Parse(girl, CultureInfo.InvariantCulture) : 1);
        (string Name, UnitStructure[] Deck)[] decks =
            [("new", newcomer), .. from rarity in new[] { ERarity.Sr, ERarity.Ssr, ERarity.SsrP } select ($"{rarity}", Grown(rarity))];
        // Difficulties are positions in StageData, so a live with fewer stages simply ends its
        // loop earlier.
        foreach (var live in Tables.LiveMaster.Masters.Where(live => live.LiveCategory == ELiveCategory.Main))
            for (var difficulty = EDifficulty.Easy; (int)difficulty < live.StageData.Length; difficulty++)
            {
                Console.Write($"{live.Id}:{difficulty}");
                foreach (var (name, deck) in decks)
                {
                    // Decks are kept without the supporter, who is slotted in at SupportIndex; the
                    // members from there on move up by one.
                    UnitStructure[] party = [.. deck[..CenterEffectUtility.SupportIndex], supporter, .. deck[CenterEffectUtility.SupportIndex..]];
                    Console.Write($"  {name} {string.Join(' ', Plays.Select(play => Score(live, difficulty, party, play)))}");
                }
                Console.WriteLine();
            }
    }

    /// <summary>The server's own gift to a new player, and the first who offers help.</summary>
    private static (UnitStructure[] Deck, UnitStructure Supporter) Begin(CryptKeys keys, int girl)
    {
        using var store = PlayerStore.InMemory();
        var tables = Larn.Server.Tables.Read(ContentFolder.Host, keys);
        var companions = new Companions(store, tables, TimeProvider.System);
        // The single empty deck is there for the tutorial step to fill; it is read back below.
        var player = new Player(new PlayerState { Decks = [new()] }, tables, 0, Random.Shared);
        new TutorialRules(companions).UpdateTutorial(new((int)ETutorial.Unit, null, girl), player);
        // Sorted by display order, because a member's position in the party decides on which side
        // of the supporter it stands.
        var members = player.State.Decks[0].member_data.OrderBy(member => member.disp_order);
        return ([.. members.Select(member => player.Cards.Find(member.user_unit_id))], companions.Supporters(player)[0].support_unit_structure!);
    }

    /// <summary>
    /// Each table is decrypted with the key that its catalogue entry names, then saved through the
    /// game's own Tables, and at the end all are loaded together.
    /// </summary>
    private static void Load(CryptKeys keys)
    {
        foreach (var table in MasterCatalogue.Tables)
        {
            var text = File.ReadAllText(Path.Combine(ContentFolder.Host, "resource", "mst", table.FileName));
            Tables.SaveMaster(table.Type, table.Read(Encoding.UTF8.GetBytes(TextCipher.DecryptEcb(text, keys[table.KeyName]))));
        }
        Tables.LoadMasterData();
    }

    /// <summary>
    /// The first cards of this rarity in table order, each at its highest level and with skill
    /// level 5.
    /// </summary>
    private static UnitStructure[] Grown(ERarity rarity)
    {
        var cards = Tables.UnitMaster.Masters.Where(card => card.Rarity == rarity).Take(FormationMemberCount);
        return [.. from card in cards
                   let status = card.StatusAt(card.MaxLevel)
                   select new UnitStructure { unit_id = card.Id, hp = status.Hp, gp = status.Gp, skill_level = 5 }];
    }

    /// <summary>
    /// Plays the chart in time order and returns the score with its rank, or with a dash once HP
    /// runs out.
    /// </summary>
    private static string Score(LiveMaster live, EDifficulty difficulty, UnitStructure[] party, int[] play)
    {
        var context = new PlayContext
        {
            ChartFilePath = Path.Combine(ContentFolder.Host, "resource", "chart", $"{live.Id:D8}", "notes.bin"),
            Difficulty = difficulty,
            PartyUnits = party,
            GP = CenterEffectUtility.GetTotalGP(party, live.Attribute),
        };
        // The party begins at full HP, and both values have to be set before the first note is
        // judged.
        context.HP = context.MaxHP = CenterEffectUtility.GetTotalHP(party);
        var chart = new ChartLoader(context);
        chart.Prepare();
        context.TotalNoteCount = chart.TotalNoteCount;

        var stage = live.StageData[(int)difficulty];
        var rules = new JudgementRules(context, new PartySkills(context), chart.NoteModels!, stage.Level - 1);
        // The fixed seed gives each deck and play the same draws, so scores differ by cards and
        // skill, not by luck.
        var luck = new Random(1);
        // Lanes are flattened but each note keeps its lane number, which the rules need. The sort
        // below is stable, so notes struck together stay in lane order.
        var notes = chart.NoteModels!.SelectMany((notes, lane) => notes.Select(note => (lane, note)));
        foreach (var (lane, note) in notes.OrderBy(item => item.note.JustTimeSec))
        {
            context.ElapsedGameTime = note.JustTimeSec;
            // Draws from 0 to 99 and walks down the shares until one covers it. With 45, 35, 15,
            // 4, 1 a draw of 82 leaves 37, then 2, then -13, which stops at rating 2, Good. The
            // shares must add up to 100, or a high draw would run past the end of the row.
            var (rating, rest) = (0, luck.Next(100));
            while ((rest -= play[rating]) >= 0) rating++;
            // The drawn rating goes through Rate first, and what that returns is applied.
            rules.Apply(rules.Rate((EJudgeRating)rating, lane), lane);
            if (context.HP <= 0) return $"{(int)context.Score}-";
        }
        return $"{(int)context.Score}{stage.ScoreRankOf((int)context.Score)}";
    }
}
