using Larn.Server.Accounts;

namespace Larn.Server.Storage;

public sealed partial class PlayerStore
{
    public LinkAccount? FindLink(int orvikId) => Links("orvik_id = $0", orvikId);

    public LinkAccount? FindLink(string browser) => Links("browser = $0", browser);

    public LinkAccount AddLink(string browser)
    {
        database.Execute("INSERT INTO link (browser, expires) VALUES ($0, 0)", browser);
        return FindLink(browser)!;
    }

    public void Save(LinkAccount link) => database.Execute(
        "UPDATE link SET user_id = $1, scene = $2, credentials = $3, expires = $4 WHERE orvik_id = $0",
        link.OrvikId, link.UserId, link.Scene, link.Credentials, link.Expires);

    /// <summary>The device that made the account can't ask for it again.</summary>
    public void ForgetDevice(int userId) => database.Execute("UPDATE player SET device = NULL WHERE user_id = $0", userId);

    private LinkAccount? Links(string condition, object value) => database.Rows(
        $"SELECT orvik_id, user_id, scene, credentials, expires FROM link WHERE {condition}",
        static row => new LinkAccount(row.GetInt32(0))
        {
            UserId = row.IsDBNull(1) ? null : row.GetInt32(1),
            Scene = row.IsDBNull(2) ? null : row.GetString(2),
            Credentials = row.IsDBNull(3) ? null : row.GetString(3),
            Expires = row.GetInt64(4),
        },
        value).FirstOrDefault();
}
