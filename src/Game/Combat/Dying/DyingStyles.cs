namespace Game;

/// <summary>A dying style that finishes at once and shows nothing.</summary>
public sealed class NothingDyingState : MonoStateComponent
{
    protected override void OnBBMainEnter()
    {
        base.OnBBMainEnter();
        FinishIfNot();
    }
}

/// <summary>Hides the model; the disable that chose this style shows the shards.</summary>
public sealed class ShatterDyingState : MonoStateComponent
{
    protected override void OnBBMainEnter()
    {
        base.OnBBMainEnter();
        Main.GetDataSet<CharacterDataSet>().Clipster.SceneObject.SetActive(false);
        FinishIfNot();
    }
}
