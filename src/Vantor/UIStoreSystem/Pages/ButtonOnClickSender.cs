namespace Vantor;

/// <summary>Relays the clicks of the button on its object, together with that button.</summary>
public sealed class ButtonOnClickSender : Component
{
    private Button? _button;
    private Action<Button>? _onButtonClicked;

    public event Action<Button> onButtonClicked
    {
        add
        {
            if (_button is null)
            {
                _button = GetComponent<Button>()!;
                _button.OnClick.AddListener(() => _onButtonClicked?.Invoke(_button));
            }
            _onButtonClicked += value;
        }
        remove => _onButtonClicked -= value;
    }
}
