/*
 * Starts the attribution service if the Android switch is on, records that in a blackboard
 * variable, and reports the process as finished either way.
 */
using System.Diagnostics.CodeAnalysis;

namespace Game;

/// <summary>Starts the attribution service. A desktop counts as Android.</summary>
public sealed class InitializeAttriboProcess : InitializeProcess
{
    [Serialized]
    private boolCVK _isInitializedCVK;

    [Serialized]
    private AttributionLogLevel _logLevel = AttributionLogLevel.Info;

    [Serialized]
    private AttributionEnvironment _attriboEnvironment = AttributionEnvironment.Production;

    [Serialized, SuppressMessage("Style", "IDE0051")]
    private string _iosToken = "";

    [Serialized]
    private string _androidToken = "";

    /// <summary>
    /// When false, the service is not started and the initialized variable is left untouched.
    /// </summary>
    [Serialized]
    private bool _enableForAndroid;

    [Serialized, SuppressMessage("Style", "IDE0051")]
    private bool _enableForIOS;

    [Serialized]
    private bool _allowSuppressLogLevel = true;

    [Serialized]
    private bool _sendInBackground = true;

    protected override void OnProcess()
    {
        if (_enableForAndroid)
        {
            Attribo.LogStart(_androidToken);
            Attribo.Start(
                new(_androidToken, _attriboEnvironment, _allowSuppressLogLevel)
                {
                    LogLevel = _logLevel,
                    SendsInBackground = _sendInBackground,
                }
            );
            // Set after the call to Start has returned, so the variable does not announce the
            // service too early. The null check tolerates a blackboard that yields no such
            // variable, but the blackboard itself must exist.
            _isInitializedCVK.Get(Blackboard!)?.Value = true;
        }
        else
        {
            Log.Info("Attribo not enabled for Android");
        }
        // Stands outside both branches so that a disabled service does not hold up whatever waits
        // for this process.
        TryNotifyFinished();
    }
}
