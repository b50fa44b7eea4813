using System.Security.Cryptography;
using System.Text;
using System.Text.Json;
using Larn.Protocol.Player;
using Larn.Server.Players;

namespace Larn.Server.Storage;

/// <summary>A flipped bit in a record leaves the file whole, and locks the player out or takes something away.</summary>
public sealed partial class PlayerStore
{
    /// <summary>Players whose record isn't as it was saved.</summary>
    internal static int[] FindDamaged(Database database)
    {
        var store = new PlayerStore(database, null);
        return [.. database.Rows("SELECT user_id FROM player", static row => row.GetInt32(0)).Where(id => !store.IsWhole(id))];
    }

    /// <summary>Puts the record of a copy in the place of a damaged one. False when it is no better there.</summary>
    internal static bool Restore(int userId, Database database, Database copy)
    {
        var (store, former) = (new PlayerStore(database, null), new PlayerStore(copy, null));
        if (!former.IsWhole(userId)) return false;
        return store.InTransaction(() =>
        {
            if (!store.IsWhole(userId)) store.Save(former.Find(userId)!);
            return true;
        });
    }

    /// <summary>What others see of players is made anew from their records; of those we invented, when the server starts.</summary>
    internal static void ReplaceDamagedFaces(Database database)
    {
        var store = new PlayerStore(database, null);
        var faces = database.Rows("SELECT user_id, data FROM face", static row => (Id: row.GetInt32(0), Data: row.GetString(1)));
        foreach (var (id, _) in faces.Where(static face => !IsReadable<OtherUserStructure>(face.Data)).ToList())
        {
            database.Execute("DELETE FROM face WHERE user_id = $0", id);
            if (store.IsWhole(id)) store.Show(store.Find(id)!.Describe());
        }
    }

    private bool IsWhole(int userId) => database
        .Rows("SELECT state, hash FROM player LEFT JOIN seal ON seal.user_id = player.user_id AND version = $1 WHERE player.user_id = $0",
            static row => row[1] is byte[] seal ? seal.AsSpan().SequenceEqual(SealOf(row.GetString(0))) : IsReadable<PlayerState>(row.GetString(0)),
            userId, Upgrades.Newest)
        .SingleOrDefault();

    private static bool IsReadable<T>(string text) where T : class
    {
        try { return Parse<T>(text) != null; }
        catch (JsonException) { return false; }
    }

    private static byte[] SealOf(string state) => SHA256.HashData(Encoding.UTF8.GetBytes(state));
}
