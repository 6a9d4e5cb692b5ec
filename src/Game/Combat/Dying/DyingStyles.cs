namespace Game;

/// <summary>The dead simply stay as they are.</summary>
public sealed class NothingDyingState : MonoStateComponent
{
    protected override void OnBBMainEnter()
    {
        base.OnBBMainEnter();
        FinishIfNot();
    }
}

/// <summary>The dead vanish; whoever chose this death shows the splinters.</summary>
public sealed class ShatterDyingState : MonoStateComponent
{
    protected override void OnBBMainEnter()
    {
        base.OnBBMainEnter();
        Main.GetDataSet<CharacterDataSet>().Clipster.SceneObject.SetActive(false);
        FinishIfNot();
    }
}
