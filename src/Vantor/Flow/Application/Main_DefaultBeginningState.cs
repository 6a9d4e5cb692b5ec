using System.Collections;

namespace Vantor;

/// <summary>
/// Starts the application: data, services, launch dates, first run, preparation, pools and the main UI, in that order.
/// </summary>
public sealed class Main_DefaultBeginningState : MonoStateComponent
{
    private const int FrameRate = 60;

    /// <summary>Sets the target frame rate to 60.</summary>
    [Serialized]
    private bool _setApplicationFrameRate = true;

    /// <summary>Receives the name of the scene that is active once the services are ready.</summary>
    [Serialized]
    private VarField<stringCVK, string> _mainSceneName = new();

    /// <summary>True until the first launch has been handled. Must be in a saved blackboard.</summary>
    [Serialized]
    private VarField<boolCVK, bool> _isFirstTimeRun = new();

    [Serialized]
    private VarField<boolCVK, bool> _isMainInitialized = new();

    [Serialized]
    private VarField<DateTimeCVK, DateTime> _firstTimeLaunchTime = new();

    /// <summary>Receives the time of the previous launch.</summary>
    [Serialized]
    private VarField<DateTimeCVK, DateTime> _previousLastLaunch = new();

    /// <summary>Receives the time of the current launch.</summary>
    [Serialized]
    private VarField<DateTimeCVK, DateTime> _lastLaunch = new();

    /// <summary>In calendar days, ignoring the time of day.</summary>
    [Serialized]
    private VarField<intCVK, int> _daysPassedSinceFirstLaunch = new();

    [Serialized]
    private EventSignalContainer _applicationLoadDataEvent;

    [Serialized]
    private EventSignalContainer _afterApplicationLoadedDataEvent;

    [Serialized]
    private EventSignalContainer _targetFramerateEvent;

    [Serialized]
    private EventSignalContainer _applicationFirstTimeRunEvent;

    [Serialized]
    private EventSignalContainer _generateMainPools;

    [Serialized]
    private EventSignalContainer _applicationPreparedEvent;

    [Serialized]
    private EventSignalContainer _startMainUIEvent;

    [Serialized]
    private EventDelegationContainer _initializeSDKsDelegation;

    [Serialized]
    private EventDelegationContainer _applicationPrepareDelegation;

    /// <summary>For debugging; the startup flow never calls it.</summary>
    public void SetFirstLaunchTime(int day, int month, int year, int hour, int minute, int second) =>
        _firstTimeLaunchTime.Value = new DateTime(year, month, day, hour, minute, second, DateTimeKind.Local);

    protected override void OnActorEnter()
    {
        base.OnActorEnter();
        StartRoutine(Begin());
    }

    private IEnumerator Begin()
    {
        if (_setApplicationFrameRate)
        {
            Application.TargetFrameRate = FrameRate;
            Log.Info($"Application Target Frame Rate = {FrameRate}");
        }
        yield return null;
        _applicationLoadDataEvent.Raise();
        _afterApplicationLoadedDataEvent.Raise();
        _targetFramerateEvent.Raise();
        Log.Info("Vantor Main Data Initialized...");

        _initializeSDKsDelegation.Start();
        while (_initializeSDKsDelegation.IsDelegating)
            yield return null;
        Log.Info("Vantor Main SDK Initialization Completed");

        RecordLaunch();
        _applicationPrepareDelegation.Start();
        while (_applicationPrepareDelegation.IsDelegating)
            yield return null;

        _generateMainPools.Raise();
        _isMainInitialized.Get(null);
        _isMainInitialized.Value = true;
        _applicationPreparedEvent.Raise();
        Log.Info("Vantor Main Application Prepare Completed");
        VDebug.Log("Vantor Starting Main UI...");
        _startMainUIEvent.Raise();
        FinishIfNot();
    }

    private void RecordLaunch()
    {
        _mainSceneName.Get(VariableBlackboard);
        _mainSceneName.Value = Scenes.Active.Name;
        _isFirstTimeRun.Get(VariableBlackboard);
        _previousLastLaunch.Get(VariableBlackboard);
        _lastLaunch.Get(VariableBlackboard);
        _firstTimeLaunchTime.Get(VariableBlackboard);
        _daysPassedSinceFirstLaunch.Get(VariableBlackboard);
        if (_isFirstTimeRun.Value)
        {
            _previousLastLaunch.Value = DateTime.Now;
            _lastLaunch.Value = DateTime.Now;
            _firstTimeLaunchTime.Value = DateTime.Now;
            _daysPassedSinceFirstLaunch.Value = 0;
            _applicationFirstTimeRunEvent.Raise();
            _isFirstTimeRun.Value = false;
        }
        else
        {
            _previousLastLaunch.Value = _lastLaunch.Value;
            _lastLaunch.Value = DateTime.Now;
            _daysPassedSinceFirstLaunch.Value = (_lastLaunch.Value.Date - _firstTimeLaunchTime.Value.Date).Days;
        }
        VDebug.Log($"Previous Last Launch Day = {_previousLastLaunch.Value.Day}");
        VDebug.Log($"Now Last Launch Day = {_lastLaunch.Value.Day}");
    }
}
