using System.Diagnostics.CodeAnalysis;

namespace Game;

/// <summary>Starts the attribution service before its first frame. A desktop counts as Android.</summary>
public sealed class AttriboInitializer : Component
{
    [Serialized, SuppressMessage("Style", "IDE0051")]
    private string _iosAppToken = "";

    [Serialized]
    private string _androidAppToken = "";

    protected override void WhenStarted()
    {
        base.WhenStarted();
        Attribo.Start(Attribo.DefaultSettings(_androidAppToken));
    }
}
