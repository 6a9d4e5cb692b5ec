using System.Diagnostics.CodeAnalysis;

namespace Game;

/// <summary>Starts the attribution service when it is created, for the whole run. A desktop counts as Android.</summary>
public sealed class AttriboInitialization : Component
{
    [Serialized]
    private bool _enableForAndroid;

    [Serialized, SuppressMessage("Style", "IDE0051")]
    private bool _enableForIos;

    [Serialized]
    private string _androidAppToken = "";

    [Serialized, SuppressMessage("Style", "IDE0051")]
    private string _iosAppToken = "";

    protected override void WhenCreated()
    {
        base.WhenCreated();
        if (!_enableForAndroid)
            return;
        Attribo.LogStart(_androidAppToken);
        Scenes.Keep(Attribo.Start(Attribo.DefaultSettings(_androidAppToken)));
    }
}
