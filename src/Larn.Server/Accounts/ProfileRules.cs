using Larn.Protocol.Requests;
using Larn.Server.Players;
using Larn.Server.Storage;
using Larn.Server.Transport;
using static Larn.Protocol.Definitions.LarnDefines;

namespace Larn.Server.Accounts;

/// <summary>The player's own record, profile and home screen.</summary>
public sealed class ProfileRules(PlayerStore store)
{
    public GetUserResponse GetUser(GetUserRequest request, Player player) => new(
        player.Profile, store.Face(request.target_user_id) is { } other ? player.Meet(other) : null);

    public GetUserAllResponse GetUserAll(GetUserAllRequest request, Player player)
    {
        var state = player.State;
        return new(
            player.Profile,
            [.. state.Cards],
            [.. state.Decks],
            [.. state.MixMaterials.Select(pair => new Protocol.Player.MixMaterialStructure { mix_material_id = pair.Key, num = pair.Value })],
            [.. state.EvoMaterials.Select(pair => new Protocol.Player.EvoMaterialStructure { evo_material_id = pair.Key, num = pair.Value })],
            [.. state.Items.Select(pair => new Protocol.Player.ItemStructure { item_id = pair.Key, num = pair.Value })],
            [.. state.FocusMovies],
            [.. state.RewardMovies],
            [.. state.RewardImages],
            [.. state.OtherMovies]);
    }

    public HomeResponse Home(HomeRequest request, Player player) => new(0, 0, 0, 0, player.State.Presents.Count);

    public GetProfileResponse GetProfile(GetProfileRequest request, Player player)
    {
        var isOwn = request.target_user_id == 0 || request.target_user_id == player.Profile.user_id;
        var other = isOwn ? null : store.Face(request.target_user_id) ?? throw new GameError("プレイヤーが見つかりません。");
        var state = isOwn ? player.State : store.Find(request.target_user_id) ?? new();
        var summary =
            from stage in state.Stages
            let difficulty = player.Tables.Lives.Search(stage.LiveId)?.StageData.FirstOrDefault(data => data.StageId == stage.StageId)?.Difficulty
            where difficulty != null
            group stage by (int)difficulty into stages
            select new GetProfileResponse.LiveSummaryDataDetail(
                stages.Key, stages.Count(stage => stage.Clears > 0), stages.Count(stage => stage.FullCombos > 0), stages.Count(stage => stage.FullExcellents > 0));
        var movies = state.FocusMovies.Count + state.RewardMovies.Count + state.OtherMovies.Count;
        return new([.. summary], state.Dictionary.Count, movies, isOwn ? player.Profile : null, other == null ? null : player.Meet(other));
    }

    public UpdateNicknameResponse UpdateNickname(UpdateNicknameRequest request, Player player)
    {
        player.Profile.nickname = CheckedNickname(request.nickname);
        return new();
    }

    public UpdateIntroductionResponse UpdateIntroduction(UpdateIntroductionRequest request, Player player)
    {
        if (request.introduction.Length > CommentMaxLength) throw new GameError($"コメントは{CommentMaxLength}文字までです。");
        player.Profile.introduction = request.introduction;
        return new();
    }

    public GetTitleResponse GetTitle(GetTitleRequest request, Player player) =>
        new([.. player.State.Titles.Select(id => new Protocol.Player.TitleStructure { title_id = id })]);

    public UpdateTitleResponse UpdateTitle(UpdateTitleRequest request, Player player)
    {
        if (!player.State.Titles.Contains(request.title_id)) throw new GameError("その称号は持っていません。");
        player.Profile.title_id = request.title_id;
        return new();
    }

    public GetBirthdayResponse GetBirthday(GetBirthdayRequest request, Player player) => new(player.State.Birthday);

    public SetBirthdayResponse SetBirthday(SetBirthdayRequest request, Player player)
    {
        var (year, month, day) = (request.birthday / 10000, request.birthday / 100 % 100, request.birthday % 100);
        if (year is < 1900 or > 9999 || month is < 1 or > 12 || day < 1 || day > DateTime.DaysInMonth(year, month)) throw new GameError("日付が正しくありません。");
        player.State.Birthday = request.birthday;
        return new();
    }

    public GetPopupResponse GetPopup(GetPopupRequest request, Player player) => new([.. player.State.Popups]);

    public SetPopupResponse SetPopup(SetPopupRequest request, Player player)
    {
        player.State.Popups.Add(request.popup_id);
        return new();
    }

    internal static string CheckedNickname(string? nickname)
    {
        if (string.IsNullOrWhiteSpace(nickname)) throw new GameError("名前を入力してください。");
        return nickname.Length <= NicknameMaxLength ? nickname : throw new GameError($"名前は{NicknameMaxLength}文字までです。");
    }
}
