namespace Engine;

/// <summary>A transition that several owners share.</summary>
public sealed class TransitionAsset : DataAsset
{
    [Serialized]
    private AnimationTransition _transition;

    public AnimationTransition Transition => _transition;
}
