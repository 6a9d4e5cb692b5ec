namespace Game;

/// <summary>Swaps a level's card for another one, for players in skill order 1.</summary>
public abstract class SkillOrderAbTestSwap : DirezizGameModeBehaviour
{
    /// <summary>The player's A/B group.</summary>
    [Serialized]
    private VarField<intCVK, int> _skillOrder = new();

    [Serialized]
    private ItemKeyProvider _abilityKey;

    /// <summary>Whether this component takes part in the A/B test.</summary>
    [Serialized]
    private bool _activated;

    /// <summary>
    /// Must run before the start phase, in which the offer checks its card to decide whether to show.
    /// </summary>
    public override void OnGameModeGreet(bool wasGreet)
    {
        base.OnGameModeGreet(wasGreet);
        _skillOrder.Get(null);
        if (_activated && _skillOrder.Value == 1)
            SwapTo(_abilityKey);
    }

    protected abstract void SwapTo(ItemKeyProvider ability);
}

public sealed class RQSkillOrderAbTestSetAbilityOfferPanel : SkillOrderAbTestSwap
{
    [Serialized]
    private EnableOfferOnEvent _enableOfferOnEvent;

    [Serialized]
    private SceneObject[] EnableObjects = [];

    protected override void SwapTo(ItemKeyProvider ability) =>
        (_enableOfferOnEvent.EnableObjects, _enableOfferOnEvent.AbilityKey) = (EnableObjects, ability);
}

public sealed class RQSkillOrderAbTestSetCardAchievement : SkillOrderAbTestSwap
{
    [Serialized]
    private CardAchieved CardAchieved;

    protected override void SwapTo(ItemKeyProvider ability) => CardAchieved.AbilityKey = ability;
}
