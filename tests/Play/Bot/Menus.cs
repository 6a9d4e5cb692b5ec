using Game;

namespace Tests.Play;

/// <summary>Gets through every screen: the main button, which is never a video, or else the way out.</summary>
internal sealed class Menus(Random random)
{
    /// <summary>Presses of one button after which it counts as refused, as an offer that is too expensive.</summary>
    private const int Patience = 3;

    private double _nextPress;
    private bool _isReading;
    private Button? _lastPressed;
    private int _repeats;

    public void Forget() => (_isReading, _lastPressed) = (false, null);

    public void Decide(Skill skill)
    {
        if (Time.UnscaledNow < _nextPress)
            return;
        _nextPress = Time.UnscaledNow + 0.4 + random.NextDouble() * 0.6;
        // The first look only starts the wait, so that a screen is seen before it is answered.
        if (!_isReading)
        {
            _isReading = true;
            return;
        }
        var buttons = Bot.Pressable();
        var cards = buttons.Count(button => button.GetComponent<SelectAbilityButton>() is not null);
        if (Advertisement.Current is not null)
            Bot.Press(Key.Escape);
        else if (cards > 0)
            Bot.Press(Key.D1 + (skill == Skill.Careless ? 0 : random.Next(cards)));
        else if (buttons.Find(button => button.IsMain) is { } main && !IsRefused(main))
            Bot.Press(Key.Enter);
        else if (buttons.Exists(button => button is IFocusable { IsCancel: true, SkipsFocus: false }))
            Bot.Press(Key.Escape);
    }

    private bool IsRefused(Button main)
    {
        _repeats = main == _lastPressed ? _repeats + 1 : 0;
        _lastPressed = main;
        return _repeats % (Patience + 1) == Patience;
    }
}
