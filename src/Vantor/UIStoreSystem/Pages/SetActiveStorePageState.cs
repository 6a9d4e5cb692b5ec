/*
 * Stops the page that is still current, then picks one by the stored index, makes it current and
 * begins it. The index lives in a variable, which lets the store reopen where it was left.
 */
namespace Vantor;

/// <summary>Begins the page that a store opens with.</summary>
public sealed class SetActiveStorePageState : MonoStateComponent
{
    /// <summary>Open with the first page instead of the one shown last.</summary>
    [Serialized]
    private bool _startFromBeginning;

    [Serialized]
    private RelationVariableField<ListActorCVK, List<Actor>> _pageList = new();

    [Serialized]
    private RelationVariableField<intCVK, int> _currentPageIndex = new();

    [Serialized]
    private RelationVariableField<ActorCVK, Actor> _currentPage = new();

    protected override void OnActorEnter()
    {
        base.OnActorEnter();
        _pageList.Get(VariableBlackboard);
        _currentPageIndex.Get(VariableBlackboard);
        _currentPage.Get(VariableBlackboard);
        if (_startFromBeginning)
            _currentPageIndex.Value = 0;
        _currentPage.Value?.StopIfNot();
        // The index must lie within the list, so an empty list throws here.
        var page = _pageList.Value[_currentPageIndex.Value];
        _currentPage.Value = page;
        page.Transform.SiblingIndex = int.MaxValue;
        // If a listener of the variable has already begun the page, this call changes nothing.
        page.BeginIfNot();
    }
}
