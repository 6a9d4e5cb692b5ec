/*
 * Splits a page change in two. A click merely writes the page to the current page variable; the
 * variable's change event then stops the old page, stores the index and begins the new one. Each
 * tab button needs a ButtonOnClickSender on its object.
 */
namespace Vantor;

/// <summary>Shows the page whose tab button was clicked; buttons and pages are matched by position.</summary>
public sealed class PageChangerState : MonoStateComponent
{
    [Serialized]
    private RelationVariableField<ListActorCVK, List<Actor>> _pageList = new();

    [Serialized]
    private RelationVariableField<ListButtonCVK, List<Button>> _buttonList = new();

    [Serialized]
    private RelationVariableField<intCVK, int> _pageIndex = new();

    [Serialized]
    private RelationVariableField<ActorCVK, Actor> _currentPage = new();

    protected override void OnActorEnter()
    {
        base.OnActorEnter();
        _pageList.Get(VariableBlackboard);
        _buttonList.Get(VariableBlackboard);
        _pageIndex.Get(VariableBlackboard);
        // Uses the event that carries the old value, since the handler has to stop the page being
        // left.
        this.Subscribe(
            _currentPage.Get(VariableBlackboard),
            (v, h) => v.onValueChangedOldValue += h,
            (v, h) => v.onValueChangedOldValue -= h,
            (PageChangerState s, Actor old, Actor page) => s.OnPageChanged(old, page)
        );
        foreach (var button in _buttonList.Value)
            this.Subscribe(
                button.GetComponent<ButtonOnClickSender>(),
                (b, h) => b.onButtonClicked += h,
                (b, h) => b.onButtonClicked -= h,
                (PageChangerState s, Button clicked) => s.OnTabClicked(clicked)
            );
    }

    private void OnTabClicked(Button tab)
    {
        // The button at index 2 opens the page at index 2, so there must be at least as many pages
        // as buttons.
        var page = _pageList.Value[_buttonList.Value.IndexOf(tab)];
        _currentPage.Value = page;
        page.Transform.SiblingIndex = int.MaxValue;
    }

    private void OnPageChanged(Actor? old, Actor page)
    {
        // Null when no page was current before. The old page stops before the new one begins.
        old?.StopIfNot();
        _pageIndex.Value = _pageList.Value.IndexOf(page);
        page.BeginIfNot();
    }
}
