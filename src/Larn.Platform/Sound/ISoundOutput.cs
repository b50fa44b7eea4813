namespace Larn.Platform.Sound;

/// <summary>Takes the mix away, a piece at a time.</summary>
internal interface ISoundOutput : IDisposable
{
    /// <summary>Looks after the device; false while there is none.</summary>
    bool Check();
}
