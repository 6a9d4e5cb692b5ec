/*
 * Raises one of two events when the game mode ends with the win key as its outcome, and neither
 * for another outcome. The variables are looked up at application prepare, but their values are
 * read only when the end event arrives, so the outcome and the offers must be set before that
 * event is raised.
 */
namespace Game;

/// <summary>After a won level, shows the offers if there are any; otherwise requests the next level.</summary>
public sealed class LevelCompleteHandle : ListeningApplicationBehaviour
{
    [Serialized]
    private VarField<boolCVK, bool> _hasAbilityOffer = new();

    [Serialized]
    private VarField<boolCVK, bool> _hasCaveShopOffer = new();

    [Serialized]
    private EventSignalContainer _nextLevelRequest;

    [Serialized]
    private EventSignalContainer _abilityOffer;

    [Serialized]
    private EventSignalContainer _gameModeEnd;

    [Serialized]
    private VarField<GenericKeyCVK, GenericKey> _outCome = new();

    [Serialized]
    private GenericKey _winKey;

    /// <summary>False for a level without a flow.</summary>
    private static bool IsBonusLevel => Alive(RQMainGroups.LevelFlow) && RQMainGroups.LevelFlowData.BonusLevel;

    public override void OnApplicationPrepare(bool wasPrepared)
    {
        base.OnApplicationPrepare(wasPrepared);
        Listen(_gameModeEnd, OnGameModeEnd);
        _outCome.Get(null);
        _hasAbilityOffer.Get(null);
        _hasCaveShopOffer.Get(null);
    }

    private void OnGameModeEnd()
    {
        if (_outCome.Value != _winKey)
            return;
        // A bonus level counts as an offer even with both flags false, and a cave shop offer alone
        // also goes out through _abilityOffer.
        var hasOffer = _hasAbilityOffer.Value || _hasCaveShopOffer.Value || IsBonusLevel;
        (hasOffer ? _abilityOffer : _nextLevelRequest).Raise();
    }
}
