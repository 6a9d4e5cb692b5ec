namespace Game;

/// <summary>
/// An ad handler's interface to an ad service. The handler sets the three properties when it is entered.
/// </summary>
public interface IVantorTamskAdOperator
{
    string AdUnit { get; set; }

    IVariable<int>? CurrentLevelIndex { get; set; }

    IVariable<bool>? IsReady { get; set; }

    /// <summary>Whether the operator's ad is on screen, according to the calls and events that it has seen.</summary>
    bool IsShowing { get; }

    void Initialize();

    void Finish();

    bool GetIsReadyFromSDK();

    void ExecuteLoad();

    void RequestShow(AdRequestArgs args, Dictionary<string, object>? data);

    void RequestHide(AdRequestArgs args, Dictionary<string, object>? data);
}

public interface IVantorUnloadableAdOperator
{
    void ExecuteUnload();
}
