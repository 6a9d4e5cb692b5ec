namespace Vantor;

/// <summary>
/// A rule that overwrites one value on every tick of an update group. If two rules write the same value, the later one
/// wins.
/// </summary>
public abstract class ConfiguredUpdateRule : MonoStateComponent
{
    private readonly Action _apply;

    protected ConfiguredUpdateRule() => _apply = Apply;

    protected abstract ConfiguredUpdateField Update { get; }

    protected abstract void GetDataSets();

    protected abstract void Apply();

    protected override void OnBBMainEnter()
    {
        base.OnBBMainEnter();
        GetDataSets();
        Update.RegisterUpdate(this, _apply);
    }

    protected override void OnBBMainExit()
    {
        base.OnBBMainExit();
        Update.UnregisterUpdate(this, _apply);
    }
}
