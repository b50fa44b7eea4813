namespace Larn.Server.Storage;

/// <summary>A later version of the game has written this store.</summary>
public sealed class NewerStoreException(long version) : Exception($"The store is of version {version}; this server knows {Upgrades.Newest}.");
