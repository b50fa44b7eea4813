/*
 * Reads and sets the player's birthday, kept in the state as one yyyymmdd number.
 */
using System.Globalization;
using Larn.Protocol;
using Larn.Protocol.Requests;
using Larn.Server.Players;
using Larn.Server.Transport;

namespace Larn.Server.Accounts;

/// <summary>The birthday that the shop asks for.</summary>
public sealed class AgeRules
{
    public GetBirthdayResponse GetBirthday(GetBirthdayRequest request, Player player) => new(player.State.Birthday);

    public SetBirthdayResponse SetBirthday(SetBirthdayRequest request, Player player)
    {
        var today = DateOnly.FromDateTime(JapanTime.At(player.Now));
        // D8 pads to eight digits, so 0 becomes 00000000 and fails to parse, as does 20230229,
        // which is not in a leap year.
        var isDate = DateOnly.TryParseExact($"{request.birthday:D8}", "yyyyMMdd", CultureInfo.InvariantCulture, DateTimeStyles.None, out var date);
        if (!isDate || date.Year < 1900 || date > today) throw new GameError("NoSuchDate");
        player.State.Birthday = request.birthday;
        return new();
    }
}
