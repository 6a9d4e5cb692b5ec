using System.Diagnostics.CodeAnalysis;

namespace Game;

/// <summary>Starts the game analytics. Only an iPhone would ask for tracking authorization first.</summary>
public sealed class InitializeMetricon : InitializeProcess
{
    [Serialized, SuppressMessage("Style", "IDE0051")]
    private bool _iosEnabled;

    [Serialized]
    private MetriconSOATTListener _soAttListener;

    protected override void OnProcess()
    {
        (_soAttListener.RuntimeInitializerBlackboard, _soAttListener.Process) = (Blackboard, this);
        Log.Info("Metricon WILL NOT request tracking authorization in ANDROID");
        Services.Analytics.Initialize();
        TryNotifyFinished();
    }
}
