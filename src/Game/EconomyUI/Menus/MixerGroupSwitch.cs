namespace Game;

/// <summary>Silences a mixer group while a global flag is false.</summary>
public sealed class MixerGroupSwitch : Component
{
    [Serialized]
    private VarField<boolCVK, bool> _isAudible = new();

    [Serialized]
    private AudioMixerGroup _group;

    protected override void WhenCreated()
    {
        base.WhenCreated();
        _isAudible.Get(null)?.onVariableValueChanged += Apply;
        Apply(_isAudible.Value);
    }

    protected override void WhenDestroyed()
    {
        base.WhenDestroyed();
        _isAudible.Variable?.onVariableValueChanged -= Apply;
    }

    private void Apply(bool isAudible) => _group.Volume = isAudible ? 1 : 0;
}
