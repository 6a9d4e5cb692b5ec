namespace Vantor;

/// <summary>Identifies an animation clip event.</summary>
public sealed class AnimationEventKey : DataAsset
{
    [Serialized]
    private string _eventName = "";

    public string EventName => _eventName;
}
