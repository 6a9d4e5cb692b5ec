/*
 * Maps four signals onto one global flag: the start of play and ShowBanner pass through the level
 * check, while the end of play and HideBanner clear the flag. Both paths end in SetFlag, which
 * writes the value and then raises RefreshBanner.
 */
namespace Game;

/// <summary>Switches a global banner flag on during play, from the fourth level on.</summary>
public sealed class ControlBanner : ListeningApplicationBehaviour
{
    private const int FirstLevelWithBanner = 4;

    [Serialized]
    private EventSignalContainer GameplayStarted;

    [Serialized]
    private EventSignalContainer GameplayEnded;

    [Serialized]
    private EventSignalContainer ShowBanner;

    [Serialized]
    private EventSignalContainer HideBanner;

    /// <summary>Raised after every switch.</summary>
    [Serialized]
    private EventSignalContainer RefreshBanner;

    /// <summary>The level number, counted from 1.</summary>
    [Serialized]
    private RelationVariableField<intCVK, int> levelCountData = new();

    [Serialized]
    private BlackboardKey AdBlackboard;

    /// <summary>Key of the banner flag.</summary>
    [Serialized]
    private boolCVK BannerCVK;

    private IVariable<bool>? bannerVariable;

    public override void OnApplicationPrepare(bool wasPrepared)
    {
        base.OnApplicationPrepare(wasPrepared);
        // Bound before listening, because TurnOnBanner reads the level.
        levelCountData.GetGlobal();
        Listen(GameplayStarted, TurnOnBanner);
        Listen(ShowBanner, TurnOnBanner);
        Listen(GameplayEnded, TurnOffBanner);
        Listen(HideBanner, TurnOffBanner);
    }

    /// <summary>
    /// Below the limit this writes false instead of leaving the flag alone: level 3 gives false,
    /// level 4 gives true.
    /// </summary>
    public void TurnOnBanner() => SetFlag(levelCountData.Value >= FirstLevelWithBanner);

    public void TurnOffBanner() => SetFlag(false);

    private void SetFlag(bool isOn)
    {
        // Looked up on the first switch and then kept; while the lookup yields null, each later
        // switch tries again.
        bannerVariable ??= BannerCVK.GetGlobal(AdBlackboard);
        if (bannerVariable is null)
            return;
        bannerVariable.Value = isOn;
        RefreshBanner.Raise();
    }
}
