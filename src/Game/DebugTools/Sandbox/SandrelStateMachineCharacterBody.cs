/*
 * Registers transitions whose conditions read the enemy data from the blackboard. The data decides
 * the state; this class only reads it, so other code must keep the grounded and disabled flags
 * current.
 */
namespace Game;

/// <summary>Switches a sandbox body between grounded, airborne and disabled according to its enemy data.</summary>
public sealed class SandrelStateMachineCharacterBody : MoldedStateMachineComponent
{
    [Serialized]
    private VarField<EnemyDataCVK, EnemyData> _enemyData = new();

    [Serialized]
    private StateField _initialState = new();

    [Serialized]
    private StateField _airborne = new();

    [Serialized]
    private StateField _grounded = new();

    [Serialized]
    private StateField _disabled = new();

    protected override StateField InitialState => _initialState;

    private EnemyData Enemy => _enemyData.Value;

    protected override void OnBBMainEnter()
    {
        // Fetched before the base call, so that the data is in place for conditions evaluated from
        // there on.
        _enemyData.Get(VariableBlackboard);
        base.OnBBMainEnter();
    }

    protected override void OnRequireAddTransitions()
    {
        AddCallbackTransition(_airborne, _grounded, () => Enemy.IsGrounded);
        AddCallbackTransition(_grounded, _airborne, () => !Enemy.IsGrounded);
        // The two ways out of disabled exclude each other by IsGrounded: a body enabled again in
        // mid-air goes straight to airborne, without passing through grounded.
        AddCallbackTransition(_disabled, _airborne, () => !Enemy.IsDisabled && !Enemy.IsGrounded);
        AddCallbackTransition(_disabled, _grounded, () => !Enemy.IsDisabled && Enemy.IsGrounded);
        AddAnyCallbackTransition(_disabled, () => Enemy.IsDisabled);
    }
}
