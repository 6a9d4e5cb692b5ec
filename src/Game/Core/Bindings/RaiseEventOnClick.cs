namespace Game;

/// <summary>Raises a channel when the button on its object is clicked.</summary>
public sealed class RaiseEventOnClick : Component
{
    [Serialized]
    private EventSignalContainer _event;

    private Button? _button;

    protected override void WhenCreated()
    {
        base.WhenCreated();
        _button = GetComponent<Button>();
        _button?.OnClick.AddListener(Raise);
    }

    protected override void WhenDestroyed()
    {
        _button?.OnClick.RemoveListener(Raise);
        base.WhenDestroyed();
    }

    private void Raise() => _event.Raise();
}
