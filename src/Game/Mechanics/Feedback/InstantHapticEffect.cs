namespace Game;

/// <summary>Plays a haptic pulse if the effect's target has all the given tags.</summary>
public sealed class InstantHapticEffect : EffectState
{
    [Serialized]
    private List<GenericKey> _mustContainedTagsOnTarget = [];

    [Serialized]
    private HapticType _hapticType;

    protected override void OnMainEnter()
    {
        base.OnMainEnter();
        foreach (var tag in _mustContainedTagsOnTarget)
            if (Target?.ContainsTag(tag.ID) != true)
                return;
        Services.Haptics.Play(_hapticType);
    }
}
