/*
 * Runs one ability from entry to the end of its clip. OnClipEnd marks the state finished and
 * clears the character's request, and the character's transition function reads both to return to
 * movement.
 */
namespace Game;

/// <summary>Plays one clip from its start, and withdraws the character's ability request at its end.</summary>
public sealed class AbilityState : MyBaseState
{
    [Serialized]
    private ClipTransition _myAnimation;

    [Serialized]
    private string _stateName = "";

    private MyCharacter _myCharacter;
    private AnimationState _state;

    public override string StateName => _stateName;

    public bool IsFinished { get; private set; }

    protected override void OnEnter(MyCharacter character)
    {
        (_myCharacter, IsFinished) = (character, false);
        _state = character.Clipster.Play(_myAnimation);
        _state.NormalizedTime = 0;
        _state.Events.End += OnClipEnd;
    }

    /// <summary>
    /// Uses the animation state stored by OnEnter, so an exit must follow an entry.
    /// </summary>
    protected override void OnExit() => _state.Events.End -= OnClipEnd;

    private void OnClipEnd() => (IsFinished, _myCharacter.UseAbility) = (true, false);
}
