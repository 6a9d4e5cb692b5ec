namespace Game;

/// <summary>Limits an ability's duration: once the time is up, it requests a cancel every frame until the state is left.</summary>
public sealed class CancelAbilityAfterSecondsState : MonoStateComponent
{
    [Serialized]
    private float _cancelAfterSec = 1;

    private double _cancelAt;

    protected override void OnBBMainEnter()
    {
        base.OnBBMainEnter();
        _cancelAt = Time.Now + _cancelAfterSec;
        this.OnUpdate(s => s.CancelIfDue());
    }

    private void CancelIfDue()
    {
        if (Time.Now >= _cancelAt)
            Main.GetDataSet<OrdynGeneralAbilityDataSet>().RequestCancelAbility();
    }
}
