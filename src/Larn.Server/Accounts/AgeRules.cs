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
        var (year, month, day) = (request.birthday / 10000, request.birthday / 100 % 100, request.birthday % 100);
        if (year is < 1900 or > 9999 || month is < 1 or > 12 || day < 1 || day > DateTime.DaysInMonth(year, month)) throw new GameError("NoSuchDate");
        player.State.Birthday = request.birthday;
        return new();
    }
}
