namespace Vantor;

public sealed class ClipsterPlayDataPool : ClassPool<ClipsterPlayDataSetup, ClipsterPlayData>
{
    protected override ClipsterPlayData CloneOperation() => Key.CreatePlayDataInstance();
}

/// <summary>Prewarms the play data pools of a scene.</summary>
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
