/*
 * Checks the completion flag at start and on each later change, and switches two lists of objects
 * when it is true.
 */
namespace Game;

/// <summary>Swaps the shop for the launch button once all pieces are bought.</summary>
public sealed class RocketLaunchButtonControl : Component
{
    [Serialized]
    private VarField<boolCVK, bool> _allPiecesCompleted = new();

    [Serialized]
    private List<SceneObject> _activateObjectsOnComplete = [];

    [Serialized]
    private List<SceneObject> _deactivateObjectsOnComplete = [];

    protected override void WhenStarted()
    {
        base.WhenStarted();
        _allPiecesCompleted.Get(null)?.onVariableValueChanged += Apply;
        // Covers a rocket completed before this component started, for which no change event would
        // arrive.
        Apply(_allPiecesCompleted.Value);
    }

    protected override void WhenDestroyed()
    {
        base.WhenDestroyed();
        _allPiecesCompleted.Variable?.onVariableValueChanged -= Apply;
    }

    private void Apply(bool isCompleted)
    {
        // The swap goes one way: a flag returning to false leaves both lists as they are.
        if (!isCompleted)
            return;
        _activateObjectsOnComplete.SetActiveAll(true);
        _deactivateObjectsOnComplete.SetActiveAll(false);
    }
}
