/*
 * Looks up one moment when the main enters the state and sets the listed tags each time that
 * moment passes, on the main that the address resolves to.
 */
namespace Vantor;

/// <summary>Adds tags to a main whenever a moment passes.</summary>
public sealed class OrdynAddTagsOnMoment : InitializedMonoStateComponent
{
    [Serialized]
    private string _addMomentID = "";

    [Serialized]
    private OrdynAnimationMomentState _momentState;

    [Serialized]
    private VantAddressField _mainAddress;

    [Serialized]
    private List<GenericKey> _addedTags = [];

    /// <summary>Also removes tags that the main carried before the moment.</summary>
    [Serialized]
    private bool _removeAddedTagsOnExit;

    protected override void OnInitialize(IScriptableObjectPool? pool) { }

    protected override void OnBBMainEnter()
    {
        base.OnBBMainEnter();
        this.OnMoment(_momentState.GetMoment(_addMomentID), (s, _) => s.SetTags(true));
    }

    protected override void OnBBMainExit()
    {
        base.OnBBMainExit();
        // Runs even if the moment was never reached during this stay.
        if (_removeAddedTagsOnExit)
            SetTags(false);
    }

    /// <summary>
    /// The address is resolved on each call; if it yields no main, nothing happens.
    /// </summary>
    private void SetTags(bool present) => _mainAddress.GetAddressMain(Main)?.SetTags(_addedTags, present);
}
