using System.Diagnostics.CodeAnalysis;

namespace Game;

/// <summary>Holds the asked flag on platforms that request reviews themselves.</summary>
public sealed class IOSAskForReviewSAB : DirezizApplicationBehaviour
{
    [Serialized]
    private VarField<boolCVK, bool> _isAskedForReview = new();

    [Serialized, SuppressMessage("Style", "IDE0051")]
    private EventSignalContainer? _askForReviewEvent;

    public override void OnApplicationPrepare(bool wasPrepared)
    {
        base.OnApplicationPrepare(wasPrepared);
        _isAskedForReview.Get(null);
    }

    /// <summary>Reads the flag and requests nothing.</summary>
    public void OnRequestAskForReview() => _ = _isAskedForReview.Value;
}
