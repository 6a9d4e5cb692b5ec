namespace Game;

/// <summary>Skips a lost level for a rewarded video.</summary>
public sealed class SkipLvlRVHandle : RewardedOfferState
{
    [Serialized]
    private Button _skipButton;

    [Serialized]
    private EventSignalContainer _incrementLevel;

    [Serialized]
    private EventSignalContainer _nextLevelRequest;

    /// <summary>Raised in place of the next-level request when an offer is due.</summary>
    [Serialized]
    private EventSignalContainer _abilityOffer;

    [Serialized]
    private VarField<boolCVK, bool> _hasAbilityOffer = new();

    protected override Button Button => _skipButton;

    protected override string Placement => "RVSkip";

    protected override void OnActorEnter()
    {
        base.OnActorEnter();
        _hasAbilityOffer.Get(VariableBlackboard);
    }

    protected override void Grant()
    {
        _incrementLevel.Raise();
        ClosePanel();
        (_hasAbilityOffer.Value ? _abilityOffer : _nextLevelRequest).Raise();
    }
}
