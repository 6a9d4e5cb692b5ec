namespace Game;

/// <summary>Binds a button to the number key of its position in the row, and shows that number.</summary>
public sealed class ChoiceKey : Component, IFrameTick
{
    [Serialized]
    private Button _button;

    [Serialized]
    private Text _label;

    /// <summary>Names the key; while a gamepad is used, only the card that its south button picks has one.</summary>
    [Serialized]
    private SceneObject _badge;

    private int _index = -1;

    public void FrameTick()
    {
        // The cards of a replaced deck stay in the row until the end of the frame, so the position can change.
        if (_index != Transform.SiblingIndex)
        {
            _index = Transform.SiblingIndex;
            _label.Value = $"{_index + 1}";
        }
        _badge.SetActive(!Input.IsGamepadInUse || _button.IsFocused);
        if (Input.WasPressed(Key.D1 + _index) && Focus.IsReachable(_button))
            _button.Click();
    }
}
