/*
 * Answers what a player sees of themselves and of others, and takes the nickname, introduction and
 * title that they choose. Questions about another player go through the store; questions about
 * oneself use the Player passed in. Updates check what was sent and then change that Player's
 * Profile, without a save of their own. CheckedNickname and CheckedText also serve the tutorial
 * and the deck names, so a change to them reaches those too.
 */
using Larn.Protocol.Player;
using Larn.Protocol.Requests;
using Larn.Server.Players;
using Larn.Server.Social;
using Larn.Server.Storage;
using Larn.Server.Transport;
using static Larn.Protocol.Definitions.LarnDefines;

namespace Larn.Server.Accounts;

/// <summary>What a player shows of themselves, and what others show.</summary>
public sealed class ProfileRules(PlayerStore store)
{
    /// <summary>
    /// An unknown target gives an answer without a second player, where GetProfile refuses the
    /// request.
    /// </summary>
    public GetUserResponse GetUser(GetUserRequest request, Player player) => new(
        player.Profile, store.Face(request.target_user_id) is { } other ? player.Meet(other) : null);

    public GetProfileResponse GetProfile(GetProfileRequest request, Player player)
    {
        // A target of 0 means the asking player, as does their own id.
        var isOwn = request.target_user_id == 0 || request.target_user_id == player.Profile.user_id;
        var other = isOwn ? null : store.Face(request.target_user_id) ?? throw new GameError("NoSuchPlayer");
        // A face may have no stored state behind it; then a state is made from the face.
        var life = other == null ? player.State : store.Find(request.target_user_id) ?? CompanionLife.Of(other, player.Tables);
        // Wrapped as a Player, another's state goes through the same Goods and Summarize as one's
        // own. Tables, clock and chance are those of the asking player.
        var shown = new Player(life, player.Tables, player.Now, player.Chance);
        var (goods, state) = (shown.Goods, shown.State);
        return new(
            [.. Summarize(shown)],
            state.Dictionary.Count,
            goods.Collection(EDataType.FocusMovie).Count + goods.Collection(EDataType.RewardMovie).Count + state.OtherMovies.Count,
            isOwn ? player.Profile : null,
            other == null ? null : player.Meet(other));
    }

    /// <summary>
    /// Counts records, not plays: one with 5 clears adds 1 to the cleared. A record whose live or
    /// stage is no longer in the tables has no difficulty and is left out, and a difficulty without
    /// records gets no row.
    /// </summary>
    private static IEnumerable<GetProfileResponse.LiveSummaryDataDetail> Summarize(Player player) =>
        from record in player.State.Stages
        let difficulty = player.Tables.Lives.Search(record.LiveId)?.StageData.FirstOrDefault(stage => stage.StageId == record.StageId)?.Difficulty
        where difficulty != null
        group record by (int)difficulty into records
        orderby records.Key
        select new GetProfileResponse.LiveSummaryDataDetail(
            records.Key,
            records.Count(static record => record.Clears > 0),
            records.Count(static record => record.FullCombos > 0),
            records.Count(static record => record.FullExcellents > 0));

    public UpdateNicknameResponse UpdateNickname(UpdateNicknameRequest request, Player player)
    {
        player.Profile.nickname = CheckedNickname(request.nickname);
        return new();
    }

    public UpdateIntroductionResponse UpdateIntroduction(UpdateIntroductionRequest request, Player player)
    {
        player.Profile.introduction = CheckedText(request.introduction, CommentMaxLength);
        return new();
    }

    public GetTitleResponse GetTitle(GetTitleRequest request, Player player) =>
        new([.. player.Goods.Collection(EDataType.Title).Select(static id => new TitleStructure { title_id = id })]);

    public UpdateTitleResponse UpdateTitle(UpdateTitleRequest request, Player player)
    {
        // A title must be owned before it can be worn.
        if (player.Goods.Count(EDataType.Title, request.title_id) == 0) throw new GameError("NoSuchTitle");
        player.Profile.title_id = request.title_id;
        return new();
    }

    internal static string CheckedNickname(string? nickname) =>
        string.IsNullOrWhiteSpace(nickname) ? throw new GameError("EmptyName") : CheckedText(nickname, NicknameMaxLength);

    internal static string CheckedText(string text, int longest)
    {
        // A text of exactly the longest length passes. Length counts UTF-16 units, so a sign
        // outside the basic plane counts as two. An empty text passes both tests, which lets a
        // player clear their introduction; CheckedNickname refuses it beforehand.
        if (text.Length > longest) throw new GameError("TooLong") { Value = longest };
        return text.All(WrittenText.IsUsable) ? text : throw new GameError("UnusableChar");
    }
}
