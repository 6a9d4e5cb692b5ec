namespace Vantor;

public sealed class ClipsterPlayDataPool : ClassPool<ClipsterPlayDataSetup, ClipsterPlayData>
{
    protected override ClipsterPlayData CloneOperation() => Key.CreatePlayDataInstance();
}

/// <summary>Makes the pools of a scene's play data beforehand.</summary>
public sealed class ClipsterPlayDataPoolDictionaryInitializer : Component
{
    [Serialized]
    private List<ClassPoolInitializeArgs<ClipsterPlayDataSetup, ClipsterPlayData>> _initializeArgs = [];

    protected override void WhenCreated()
    {
        base.WhenCreated();
        ClassPoolDictionary<ClipsterPlayDataSetup, ClipsterPlayDataPool, ClipsterPlayData>.Initialize(_initializeArgs);
    }
}
