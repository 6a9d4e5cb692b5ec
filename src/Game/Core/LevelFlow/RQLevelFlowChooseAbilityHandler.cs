/*
 * Opens the power-up panel when an ability choice is requested, and holds the player's side still
 * until a power is selected. BeginChoice makes the host and allies kinematic, forbids their
 * abilities, sets the time scale to 0 and raises Level.IsChoosingAbility; EndChoice undoes this.
 * Leaving the state in mid-choice runs EndChoice too, unless the main is being destroyed.
 */
namespace Game;

/// <summary>Freezes the player's side and stops time while an ability is being chosen.</summary>
public sealed class RQLevelFlowChooseAbilityHandler : LevelFlowState
{
    /// <summary>An announcement has to wait until the choice, whose title it would stand beside, is made.</summary>
    private bool _isAnnouncementPostponed;

    public IMainBehaviour? CurrentPlayerHost => Player.HostMain;

    public UniqueList<IMainBehaviour> PlayerMindControlledList => Player.MindControlledList;

    protected override void OnAnyEnter()
    {
        base.OnAnyEnter();
        this.Subscribe(Level.ChooseAbilityEvent, s => s.BeginChoice());
        this.Subscribe(Level.PowerSelectedEvent, (s, _) => s.EndChoice());
    }

    protected override void OnAnyExit()
    {
        base.OnAnyExit();
        // Play can end in the same frame that the choice opens; its panel would cover the next screen.
        if (Level.IsChoosingAbility && !Main.IsBeingDestroyed)
        {
            EndChoice();
            Level.UIManager.ToggleJoystickPanel(false);
        }
        // Repeated outside the branch, so the flag and the time scale are also reset when the main
        // is being destroyed and EndChoice is skipped.
        Level.IsChoosingAbility = false;
        Time.Scale = 1;
    }

    /// <summary>
    /// Opens the panel only if the host or at least one ally lacks the disallow tag. With a tagged
    /// host and one untagged ally it opens, and the host is frozen as well; with a tagged host and
    /// no allies it returns before anything has changed.
    /// </summary>
    private void BeginChoice()
    {
        if (Level.KillLastHostIfLastEnemyCondition)
            return;
        // The mind can have left the host that the request was for.
        var canApplyCard = CurrentPlayerHost is { } host && !KeepsAbility(host);
        foreach (var ally in PlayerMindControlledList.Elements)
        {
            // A tagged ally neither counts towards opening the panel nor is frozen.
            if (KeepsAbility(ally))
                continue;
            Freeze(ally);
            canApplyCard = true;
        }
        if (!canApplyCard)
            return;
        if (CurrentPlayerHost is not null)
            Freeze(CurrentPlayerHost);
        Body(RQMainGroups.Player).Velocity = Vector3.Zero;
        ForbidAbilities(RQMainGroups.Player);
        Level.IsChoosingAbility = true;
        Time.Scale = 0;
        Level.UIManager.OpenPowerUpPanel();
        // Must be read before the next line hides the text, or it would come out false and
        // EndChoice would not show the announcement again.
        _isAnnouncementPostponed = Level.AnnouncerText is { IsActiveAndEnabled: true };
        Level.AnnouncerText?.SceneObject.SetActive(false);
    }

    private void EndChoice()
    {
        // Goes by the current allies and host, with no record of who was frozen, so tagged allies
        // are released too.
        foreach (var ally in PlayerMindControlledList.Elements)
            Release(ally);
        if (CurrentPlayerHost is { } host)
            Release(host);
        Body(RQMainGroups.Player).Velocity = Vector3.Zero;
        RQAttributes.GetBaseBodyAbilityUsage(RQMainGroups.Player).CanUseAbilities = true;
        Time.Scale = 1;
        Level.IsChoosingAbility = false;
        Level.UIManager.ClosePowerUpPanel();
        if (_isAnnouncementPostponed)
            Announce(null);
        _isAnnouncementPostponed = false;
    }

    private bool KeepsAbility(IMainBehaviour character) =>
        character.ContainsTag(Level.DisallowAbilitySelectWhenInhaleTag);

    private static Rigidbody Body(IMainBehaviour character) => character.GetDataSet<OrdynMovementDataSet>().Rigidbody;

    private static void Freeze(IMainBehaviour character)
    {
        Body(character).IsKinematic = true;
        ForbidAbilities(character);
    }

    private static void ForbidAbilities(IMainBehaviour character)
    {
        var usage = RQAttributes.GetBaseBodyAbilityUsage(character);
        usage.CanUseAbilities = false;
        usage.IsDesireUseAbility = false;
    }

    private static void Release(IMainBehaviour character)
    {
        var usage = RQAttributes.GetBaseBodyAbilityUsage(character);
        usage.RequestCancelCurrentAbility();
        Body(character).IsKinematic = false;
        usage.CanUseAbilities = true;
    }
}
