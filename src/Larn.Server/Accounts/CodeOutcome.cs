namespace Larn.Server.Accounts;

/// <summary>What became of a code that a player has entered.</summary>
public enum CodeOutcome
{
    Taken,
    /// <summary>It is wrong, outdated or used.</summary>
    Wrong,
    /// <summary>Nothing yet: the browser is linked to another player.</summary>
    WouldReplace,
}
