namespace Game;

/// <summary>A component that shows, sells or grants one ability card.</summary>
public interface ICardBound
{
    void Bind(AbilityCard card);
}

/// <summary>Binds one card to every component on and below its object, so that one template serves all cards.</summary>
public sealed class CardBinding : Component, IAuthoringStep
{
    /// <summary>The card that the components show, sell or grant.</summary>
    [Serialized]
    private AbilityCard _card;

    public static void Bind(SceneObject root, AbilityCard card)
    {
        foreach (var part in root.GetComponentsInChildren<ICardBound>(includeInactive: true))
            part.Bind(card);
    }

    void IAuthoringStep.Author()
    {
        if (Alive(_card))
            Bind(SceneObject, _card);
    }
}
