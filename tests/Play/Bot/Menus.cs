using System.Collections;
using Game;

namespace Tests.Play;

/// <summary>Advances through every screen with its main button, or else with its close button.</summary>
internal sealed class Menus(Random random)
{
    /// <summary>Presses of one button after which it counts as refused, as an offer that is too expensive.</summary>
    private const int Patience = 3;

    private double _nextPress;
    private bool _isReading;
    private Button? _lastPressed;
    private int _repeats;
    private IEnumerator? _errand;
    private LevelFlowDataSet? _shoppedBefore;

    /// <summary>Whether the good player visits the shops before each attempt.</summary>
    public bool GoesShopping { get; set; }

    /// <summary>Whether it watches every video that is offered, except those that skip a level.</summary>
    public bool TakesVideos { get; set; }

    public void Forget() => (_isReading, _lastPressed) = (false, null);

    public void Decide(Skill skill)
    {
        if (Time.UnscaledNow < _nextPress)
            return;
        _nextPress = Time.UnscaledNow + 0.4 + random.NextDouble() * 0.6;
        // The first call only starts the delay, so that a screen is visible before the bot responds.
        if (!_isReading)
        {
            _isReading = true;
            return;
        }
        if (_errand?.MoveNext() == true)
            return;
        var buttons = Bot.Pressable();
        _errand = skill == Skill.Good ? FindErrand(buttons) : null;
        if (_errand is not null)
            return;
        var cards = buttons.Count(button => button.GetComponent<SelectAbilityButton>() is not null);
        if (Advertisement.Current is not null)
            Bot.Press(TakesVideos ? Key.Enter : Key.Escape);
        else if (TakesVideos && buttons.Find(IsVideo) is { } video && !IsRefused(video))
            Bot.Click(video);
        else if (cards > 0)
            Bot.Press(Key.D1 + (skill == Skill.Careless ? 0 : random.Next(cards)));
        else if (buttons.Find(button => button.Name == "Get") is { } offer && !IsRefused(offer))
            Bot.Click(offer);
        else if (buttons.Find(button => button.IsMain) is { } main && !IsRefused(main))
            Bot.Press(Key.Enter);
        else if (buttons.Exists(button => button is IFocusable { IsCancel: true, SkipsFocus: false }))
            Bot.Press(Key.Escape);
    }

    private IEnumerator? FindErrand(List<Button> buttons)
    {
        if (Shopper.IsBuilderOpen)
            return Shopper.BuildDeck();
        if (!GoesShopping || _shoppedBefore == Bot.Level || !buttons.Exists(button => button.Name == "Shop"))
            return null;
        _shoppedBefore = Bot.Level;
        return Shopper.MakeRounds();
    }

    private static bool IsVideo(Button button) =>
        button.GetComponent<BoolVariableDependentButton>() is not null && button.Name != "Skip";

    private bool IsRefused(Button button)
    {
        _repeats = button == _lastPressed ? _repeats + 1 : 0;
        _lastPressed = button;
        return _repeats % (Patience + 1) == Patience;
    }
}
