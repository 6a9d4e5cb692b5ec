namespace Game;

/// <summary>Tracks a full-screen ad from display to close.</summary>
public abstract class BaseTamskVideoAdHandler : BaseTamskAdHandler
{
    /// <summary>Load the next ad as soon as one has ended.</summary>
    [Serialized]
    private bool _loadAfterEachHidden;

    [Serialized]
    private AdEventSignalContainer _failedToDisplay;

    [Serialized]
    private AdEventSignalContainer _displayed;

    [Serialized]
    private AdEventSignalContainer _hidden;

    public AdEventSignalContainer FailedToDisplay => _failedToDisplay;

    public AdEventSignalContainer Displayed => _displayed;

    public AdEventSignalContainer Hidden => _hidden;

    protected override void RegisterQuellnetCallbacks()
    {
        base.RegisterQuellnetCallbacks();
        Format.Displayed += OnDisplayed;
        Format.Hidden += OnHidden;
        Format.DisplayFailed += OnFailedToDisplay;
    }

    protected override void UnregisterQuellnetCallbacks()
    {
        base.UnregisterQuellnetCallbacks();
        Format.Displayed -= OnDisplayed;
        Format.Hidden -= OnHidden;
        Format.DisplayFailed -= OnFailedToDisplay;
    }

    /// <summary>The ad opens a moment later, but nothing else may happen until then.</summary>
    protected override void OnRequestShowAd(AdRequestArgs args, Dictionary<string, object>? data)
    {
        IsBeingDisplayed.Value = true;
        base.OnRequestShowAd(args, data);
    }

    protected virtual void OnDisplayed(string adUnit, AdInfo info)
    {
        IsBeingDisplayed.Value = true;
        IsReady.Value = false;
        AdLog.Info($"On Displayed {AdDebugName} - Ad Unit = {adUnit}");
        _displayed.Raise(EventArgs(adUnit, info));
    }

    protected virtual void OnHidden(string adUnit, AdInfo info)
    {
        IsBeingDisplayed.Value = false;
        AdLog.Info($"On Hidden {AdDebugName} - Ad Unit = {adUnit}");
        if (_loadAfterEachHidden)
        {
            AdLog.Info($"Loading new {AdDebugName} ad after hidden.");
            ExecuteLoad();
        }
        _hidden.Raise(EventArgs(adUnit, info));
    }

    protected virtual void OnFailedToDisplay(string adUnit, AdError error, AdInfo info)
    {
        IsReady.Request();
        IsBeingDisplayed.Value = false;
        // A failed show consumes the ad, and no hidden event follows to load the next one.
        if (_loadAfterEachHidden && !IsReady.Value)
            ExecuteLoad();
        _failedToDisplay.Raise(EventArgs(adUnit, info, (int)error.Code));
        AdLog.Info($"On Failed To Display {AdDebugName} - Ad Unit = {adUnit} - Error = {error}");
    }
}
