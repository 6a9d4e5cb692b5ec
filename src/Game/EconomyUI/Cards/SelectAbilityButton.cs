/*
 * Turns a button press into an event carrying the ability held at that moment, either the
 * serialized one or the card last bound.
 */
namespace Game;

/// <summary>Reports its ability as the player's choice when its button is pressed.</summary>
public sealed class SelectAbilityButton : DirezizGameModeBehaviour, ICardBound
{
    [Serialized]
    private ItemKeyEventSignalContainer _event;

    [Serialized]
    private ItemKeyProvider _selectedPower;

    [Serialized]
    private Button _button;

    /// <summary>
    /// The listener reads this field on each press, so rebinding needs no new registration.
    /// </summary>
    public void Bind(AbilityCard card) => _selectedPower = card;

    protected override void WhenCreated()
    {
        base.WhenCreated();
        _button.OnClick.AddListener(Select);
    }

    protected override void WhenDestroyed()
    {
        _button.OnClick.RemoveListener(Select);
        base.WhenDestroyed();
    }

    private void Select() => _event.Raise(_selectedPower);
}
