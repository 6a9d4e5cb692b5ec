namespace Game;

/// <summary>Limits an ability's duration: once the time is up, it requests a cancel every frame until the state is left.</summary>
public sealed class CancelAbilityAfterSecondsState : MonoStateComponent
{
    [Serialized]
    private float _cancelAfterSec = 1;

    /// <summary>The user's attribute that multiplies the duration, for an ability whose timing it changes.</summary>
    [Serialized]
    private GenericKey? _multiplierAttKey;

    private double _cancelAt;

    protected override void OnBBMainEnter()
    {
        base.OnBBMainEnter();
        _cancelAt = Time.Now + _cancelAfterSec * Multiplier();
        this.OnUpdate(s => s.CancelIfDue());
    }

    private float Multiplier() =>
        _multiplierAttKey is { } key
            ? Main.GetDataSet<OrdynGeneralAbilityDataSet>()
                .AbilityUser.GetDataSet<OrdynNumericAttributeDataSet>(key.ID)
                .Current
            : 1;

    private void CancelIfDue()
    {
        if (Time.Now >= _cancelAt)
            Main.GetDataSet<OrdynGeneralAbilityDataSet>().RequestCancelAbility();
    }
}
