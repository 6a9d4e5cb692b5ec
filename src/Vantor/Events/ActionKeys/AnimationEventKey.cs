namespace Vantor;

/// <summary>Names an event of animation clips.</summary>
public sealed class AnimationEventKey : DataAsset
{
    [Serialized]
    private string _eventName = "";

    public string EventName => _eventName;
}
