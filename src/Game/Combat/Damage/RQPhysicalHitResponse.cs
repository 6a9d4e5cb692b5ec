namespace Game;

/// <summary>Turns every blow into damage while a level runs. There is one, and all who strike raise its channel.</summary>
public sealed class RQPhysicalHitResponse : DirezizGameModeBehaviour
{
    /// <summary>Blows raised under this key count too.</summary>
    [Serialized]
    private OrdynEventField<MainToMainInteractionArgs> _physicalHitOrdynEvent = new();

    /// <summary>For blows of the player's side against enemies.</summary>
    [Serialized]
    private float _enemyDamageMultiplier = 1;

    [Serialized]
    private GenericKey? _enemyTag;

    [Serialized]
    private GenericKey? _playerTag;

    /// <summary>Who has this tag is told of the blow but not hurt.</summary>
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
        // A thrower may be gone before what it threw arrives.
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

    /// <summary>What has no skills at all, such as an explosion, deals just its power.</summary>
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
