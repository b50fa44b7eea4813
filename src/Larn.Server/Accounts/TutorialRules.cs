/*
 * Leads a new player through the tutorial and remembers how far they have come. UpdateTutorial
 * checks that the step may be taken, does its work, and raises the stored progress after that has
 * succeeded. Two steps change more than the progress: Name sets the nickname, and Begin hands out
 * the first cards and fills the first deck. The later steps need those cards.
 */
using Larn.Protocol.Player;
using Larn.Protocol.Requests;
using Larn.Server.Players;
using Larn.Server.Social;
using Larn.Server.Transport;
using static Larn.Protocol.Definitions.LarnDefines;

namespace Larn.Server.Accounts;

public sealed class TutorialRules(Companions companions)
{
    /// <summary>The leader stands in the middle.</summary>
    private static readonly int[] Places = [3, 2, 4, 1, 5];

    public GetTutorialResponse GetTutorial(GetTutorialRequest request, Player player) => new(player.State.Tutorial, companions.Supporters(player));

    public ResponseBase UpdateTutorial(UpdateTutorialRequest request, Player player)
    {
        var step = (ETutorial)request.tutorial_id;
        // Refuses steps outside the range after Start up to Finish. Steps after Unit also need at
        // least one card, so nobody can skip the choice of a member.
        if (step is <= ETutorial.Start or > ETutorial.Finish || step > ETutorial.Unit && player.State.Cards.Count == 0) throw new GameError();
        ResponseBase answer = step switch
        {
            ETutorial.Nickname => Name(request.nickname, player),
            ETutorial.Unit => Begin(request.girl_id, player),
            ETutorial.Adv1 => new UpdateTutorialStep3Response(companions.Supporters(player)),
            ETutorial.LiveStart => new UpdateTutorialStep4Response(),
            ETutorial.LiveFinish => new UpdateTutorialStep5Response(),
            _ => new UpdateTutorialStep6Response(),
        };
        // Progress never falls: a player at step 5 who sends step 2 again gets its answer and
        // stays at 5.
        player.State.Tutorial = Math.Max(player.State.Tutorial, request.tutorial_id);
        return answer;
    }

    private static UpdateTutorialStep1Response Name(string? nickname, Player player)
    {
        player.Profile.nickname = ProfileRules.CheckedNickname(nickname);
        return new(1);
    }

    /// <summary>The chosen member leads the first deck; four others of her group, as far as it goes, stand beside her.</summary>
    private static UpdateTutorialStep2Response Begin(int girlId, Player player)
    {
        var (state, tables) = (player.State, player.Tables);
        // A repeated request finds cards in the box and gets the present cards and decks back, so
        // the gift is made once.
        if (state.Cards.Count == 0)
        {
            var offered = tables.Cards.Masters.Where(card => card.InitialSelect == 1).ToArray();
            if (offered.All(card => card.GirlId != girlId)) throw new GameError("NoSuchMember");
            var group = GroupOf(girlId);
            // The chosen member sorts first, then her group, then the rest, who fill up when the
            // group is too small. DistinctBy leaves one card for each girl. The order matters
            // below: members[0] is taken as the leader, the greeter and the card that is lent.
            var members = offered
                .OrderByDescending(card => card.GirlId == girlId)
                .ThenByDescending(card => GroupOf(card.GirlId) == group)
                .DistinctBy(card => card.GirlId)
                .Take(FormationMemberCount)
                .Select(card => player.Cards.Add(card).unit_structure)
                .ToArray();
            state.Decks[0].member_data = [.. members.Select((card, place) => Member(card, place))];
            player.Cards.Push(members[0]);
            player.Cards.Lend(members[0]);
        }
        return new([.. state.Cards], [.. state.Decks]);

        EBelonging? GroupOf(int id) => tables.Girls.Search(id)?.BelongingMain;
    }

    /// <summary>
    /// Place counts from 0 in the order of choice: 0 is the leader at position 3, 1 stands at 2,
    /// and 2 at 4. Places has five entries, so a larger formation needs more of them.
    /// </summary>
    private static DeckStructure.MemberDataDetail Member(UnitStructure card, int place) => new()
    {
        user_unit_id = card.user_unit_id,
        unit_id = card.unit_id,
        member_type = (int)(place == 0 ? EDeckMemberType.Leader : EDeckMemberType.Member),
        disp_order = Places[place],
    };
}
