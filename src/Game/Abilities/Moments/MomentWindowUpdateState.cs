namespace Game;

/// <summary>A window effect that does the same work in every frame, whatever its phase.</summary>
public abstract class MomentWindowUpdateState : BaseOrdynMomentWindowEffectState
{
    protected sealed override void UpdateAppearing() => OnWindowUpdate();

    protected sealed override void UpdateStaying() => OnWindowUpdate();

    protected abstract void OnWindowUpdate();
}
