/*
 * Installs the deck, a flag and an attempt count into the blackboard it is given, so that they
 * exist there for later lookups. A further choice needs both a field and an install call in
 * ApplyOverrides.
 */
namespace Game;

/// <summary>Declares the saved variables of the player's choices.</summary>
public sealed class PlayerChoicesVBO : VariableBlackboardOverrider
{
    [Serialized]
    private VariableCreateField<ListstringCVK, List<string>> _currentDeck = new();

    [Serialized]
    private VariableCreateField<boolCVK, bool> _isSomethingDone = new();

    [Serialized]
    private VariableCreateField<intCVK, int> _levelAttemptCount = new();

    public override void ApplyOverrides(BaseVariableBlackboard blackboard)
    {
        _currentDeck.InstallVariableTo(blackboard);
        _isSomethingDone.InstallVariableTo(blackboard);
        _levelAttemptCount.InstallVariableTo(blackboard);
    }
}
