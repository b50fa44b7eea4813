/*
 * Makes an empty table for each catalogue entry, keyed by record type, and can fill them from a
 * folder. Load decrypts each file's text with the key found under the table's KeyName, then the
 * table parses the UTF-8 bytes into rows that Set takes over.
 */
using System.Text;
using Larn.Protocol.Ciphers;

namespace Larn.Protocol.Masters;

/// <summary>One of each master table.</summary>
public sealed class MasterSet
{
    private readonly Dictionary<Type, MasterData> tables = MasterCatalogue.Tables.ToDictionary(table => table.RecordType, table => table.CreateData());

    public MasterData this[Type recordType] => tables[recordType];
    public MasterData<TMaster> Get<TMaster>() where TMaster : class, IMasterData => (MasterData<TMaster>)tables[typeof(TMaster)];

    /// <summary>Reads the files that a resource server hands out.</summary>
    public static MasterSet Load(string folder, IReadOnlyDictionary<string, string> keys)
    {
        var set = new MasterSet();
        // The tables fill in parallel without a lock, because each pass only reads the dictionary
        // and writes to its own table. A missing file or key ends the load with an
        // AggregateException.
        Parallel.ForEach(MasterCatalogue.Tables, table =>
        {
            var json = TextCipher.DecryptEcb(File.ReadAllText(Path.Combine(folder, table.FileName)), keys[table.KeyName]);
            set[table.RecordType].Set(table.Read(Encoding.UTF8.GetBytes(json)));
        });
        return set;
    }
}
