namespace Game;

/// <summary>Keeps an object active while a window is open.</summary>
public sealed class MomentWindowShowObjectState : BaseOrdynMomentWindowEffectState
{
    [Serialized]
    private SceneObject _object;

    protected override void OnBeginStartFX() => _object.SetActive(true);

    protected override void OnFinalizeCurrentFX() => _object.SetActive(false);
}
