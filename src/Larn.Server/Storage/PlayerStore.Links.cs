/*
 * Stores the links between browsers and player accounts. A link begins with a browser alone; the
 * caller fills in the rest on the LinkAccount and saves it. Lookups by id, browser or credentials
 * share one query and give null when there is no match.
 */
using Larn.Server.Accounts;

namespace Larn.Server.Storage;

public sealed partial class PlayerStore
{
    public LinkAccount? FindLink(int orvikId) => Links("orvik_id = $0", orvikId);

    public LinkAccount? FindLink(string browser) => Links("browser = $0", browser);

    public LinkAccount? FindLinkBy(string credentials) => Links("credentials = $0", credentials);

    /// <summary>
    /// The insert doesn't name orvik_id, so the row is read back to learn it.
    /// </summary>
    public LinkAccount AddLink(string browser)
    {
        database.Execute("INSERT INTO link (browser, expires) VALUES ($0, 0)", browser);
        return FindLink(browser)!;
    }

    /// <summary>
    /// Finds the row by orvik_id and overwrites the other columns; for an unknown id it changes
    /// nothing.
    /// </summary>
    public void Save(LinkAccount link) => database.Execute(
        "UPDATE link SET browser = $1, user_id = $2, scene = $3, credentials = $4, expires = $5 WHERE orvik_id = $0",
        link.OrvikId, link.Browser, link.UserId, link.Scene, link.Credentials, link.Expires);

    /// <summary>The device that made the account can't ask for it again.</summary>
    public void ForgetDevice(int userId) => database.Execute("UPDATE player SET device = NULL WHERE user_id = $0", userId);

    /// <summary>
    /// The condition is put into the SQL as it is, so it must be a constant; just the value is a
    /// parameter.
    /// </summary>
    private LinkAccount? Links(string condition, object value) => database.Rows(
        $"SELECT orvik_id, browser, user_id, scene, credentials, expires FROM link WHERE {condition}",
        static row => new LinkAccount(row.GetInt32(0), row.GetString(1))
        {
            UserId = row.IsDBNull(2) ? null : row.GetInt32(2),
            Scene = row.IsDBNull(3) ? null : row.GetString(3),
            Credentials = row.IsDBNull(4) ? null : row.GetString(4),
            Expires = row.GetInt64(5),
        },
        value).FirstOrDefault();
}
