/*
 * Watches the health variable from enter to exit and sets the flag when a reported value is at or
 * above the overcharge value. The overcharge variable is not subscribed to, so changing it alone
 * triggers no check; its current value is read at the next health change.
 */
namespace Vantor;

/// <summary>Sets a flag when health reaches the overcharge value. It never clears the flag.</summary>
public sealed class EnemyOverchargeRequirementState : MonoStateComponent
{
    /// <summary>The health variable.</summary>
    [Serialized]
    private floatCVK _healthDefinerCVK;

    [Serialized]
    private floatCVK _overchargeValueCVK;

    [Serialized]
    private boolCVK _shouldDieCVK;

    private readonly VariableSubscriptions<float> _changes;
    private IVariable<float>? _overchargeValue;
    private IVariable<bool>? _shouldDie;

    public EnemyOverchargeRequirementState() => _changes = new(Check);

    protected override void OnActorEnter()
    {
        base.OnActorEnter();
        _overchargeValue = _overchargeValueCVK.Get(VariableBlackboard);
        _shouldDie = _shouldDieCVK.Get(VariableBlackboard);
        // Subscribed last, so that Check finds the variables it dereferences already looked up.
        _changes.Subscribe(_healthDefinerCVK.Get(VariableBlackboard));
    }

    protected override void OnActorExit()
    {
        base.OnActorExit();
        _changes.UnsubscribeAll();
    }

    private void Check(float health)
    {
        if (health >= _overchargeValue!.Value)
            _shouldDie!.Value = true;
    }
}
