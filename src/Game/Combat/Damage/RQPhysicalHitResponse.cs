namespace Game;

/// <summary>Converts every physical hit to damage while a level runs. One instance listens to the shared hit channel.</summary>
public sealed class RQPhysicalHitResponse : DirezizGameModeBehaviour
{
    /// <summary>Hits raised under this key are handled too.</summary>
    [Serialized]
    private OrdynEventField<MainToMainInteractionArgs> _physicalHitOrdynEvent = new();

    /// <summary>Applies to hits by the player's side on enemies.</summary>
    [Serialized]
    private float _enemyDamageMultiplier = 1;

    [Serialized]
    private GenericKey? _enemyTag;

    [Serialized]
    private GenericKey? _playerTag;

    /// <summary>A main with this tag is notified of hits but takes no damage.</summary>
    [Serialized]
    private GenericKey? _damageInvulnerableTag;

    [Serialized]
    private MainToMainEventSignalContainer? _physicalHitEvent;

    private readonly Action<MainToMainInteractionArgs> _hit;
    private readonly Action<OrdynSenderArgs, MainToMainInteractionArgs> _keyedHit;
    private bool _isRegisteredPhysicalHitEvent;

    public RQPhysicalHitResponse() => (_hit, _keyedHit) = (OnPhysicalHit, (_, hit) => OnPhysicalHit(hit));

    public override void OnGameModeStart(bool wasRunning)
    {
        base.OnGameModeStart(wasRunning);
        if (_isRegisteredPhysicalHitEvent)
            return;
        _physicalHitOrdynEvent.Register(null, _keyedHit);
        _physicalHitEvent?.Register(_hit);
        _isRegisteredPhysicalHitEvent = true;
    }

    public override void OnGameModeEnd(bool wasEnded)
    {
        base.OnGameModeEnd(wasEnded);
        Unregister();
    }

    public void OnPhysicalHit(MainToMainInteractionArgs hit)
    {
        // The source may be destroyed before its projectile arrives.
        if (hit is not { Source: { } source, Target: { } target } || !Alive(source) || !Alive(target))
            return;
        if (source.TryGetDataSet<AgentTargetingDataSet>()?.Allows(target) == false)
            return;
        target
            .TryGetDataSet<HittableDataSet>()
            ?.NotifyAttack(new AttackEventArg(source, hit.PositionalEffectData.SourcePoint));
        if (Has(target, _damageInvulnerableTag))
            return;
        if (Attribute(target, RQAttributes.HealthAttribute) is not { } health)
            return;
        if (Attribute(source, RQAttributes.PowerAttribute) is not { } power)
            return;
        var multiplier = Has(source, _playerTag) && Has(target, _enemyTag) ? _enemyDamageMultiplier : 1;
        health.Current -= multiplier * (DamagePerPower(source) * power.Current);
    }

    protected override void OnValidDestroy()
    {
        base.OnValidDestroy();
        Unregister();
    }

    private static bool Has(IMainBehaviour main, GenericKey? tag) => Alive(tag) && main.ContainsTag(tag.ID);

    private static OrdynNumericAttributeDataSet? Attribute(IMainBehaviour main, GenericKey key) =>
        main.TryGetDataSet<OrdynNumericAttributeDataSet>(key.ID);

    /// <summary>A source without skill data, such as an explosion, deals just its power.</summary>
    private static float DamagePerPower(IMainBehaviour source)
    {
        if (source.TryGetDataSet<AbilityTypeDataSet>("Skill") is not { } skills)
            return 1;
        return skills.HasCurrentAbility ? skills.GetCurrentAbilityData().AbilityDamage : 0;
    }

    private void Unregister()
    {
        if (!_isRegisteredPhysicalHitEvent)
            return;
        _physicalHitOrdynEvent.Unregister(null, _keyedHit);
        _physicalHitEvent?.Unregister(_hit);
        _isRegisteredPhysicalHitEvent = false;
    }
}
