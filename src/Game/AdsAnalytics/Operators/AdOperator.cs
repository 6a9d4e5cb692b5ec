/*
 * Gives ad operators neutral defaults, so that a subclass has to write only ExecuteLoad and
 * overrides the rest as needed.
 */
namespace Game;

/// <summary>An operator that is never ready and shows nothing; subclasses add what their service can do.</summary>
public abstract class AdOperator : IVantorTamskAdOperator
{
    public string AdUnit { get; set; } = "";

    public IVariable<int>? CurrentLevelIndex { get; set; }

    public IVariable<bool>? IsReady { get; set; }

    public bool IsShowing { get; protected set; }

    public virtual void Initialize() { }

    public virtual void Finish() { }

    public virtual bool GetIsReadyFromSDK() => false;

    public abstract void ExecuteLoad();

    public virtual void RequestShow(AdRequestArgs args, Dictionary<string, object>? data) { }

    public virtual void RequestHide(AdRequestArgs args, Dictionary<string, object>? data) { }

    /// <summary>
    /// Returns true, after logging, when the format already holds an ad for AdUnit, so that the
    /// caller can skip a second load. AdUnit must be set first.
    /// </summary>
    protected bool WarnIfLoaded(IAdFormat format, string formatName)
    {
        if (!format.IsReady(AdUnit))
            return false;
        AdLog.Info($"Trying to load {formatName} ad that was already loaded!");
        return true;
    }
}
