namespace Engine;

/// <summary>Deforms the parts below by weights from 0 to 100. Each shape is a clip that is held at that percentage of its length.</summary>
public sealed class BlendShapes : AnimationPlayer
{
    private const float FullWeight = 100;

    [Serialized]
    private List<AnimationClip> _shapes = [];

    public float GetWeight(int index) => (Layers[index].Current?.NormalizedTime ?? 0) * FullWeight;

    public void SetWeight(int index, float weight)
    {
        var state =
            Layers[index].Current ?? Layers[index].Play(new ClipTransition(_shapes[index]) { FadeDuration = 0 });
        (state.Speed, state.NormalizedTime) = (0, weight / FullWeight);
    }
}
