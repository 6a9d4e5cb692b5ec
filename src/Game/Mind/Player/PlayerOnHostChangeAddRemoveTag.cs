namespace Game;

/// <summary>Permanently tags every new host as the player's.</summary>
public sealed class PlayerOnHostChangeAddRemoveTag : PlayerState
{
    protected override void OnBBMainEnter()
    {
        base.OnBBMainEnter();
        SubscribeToHostChange();
    }

    protected override void OnHostChanged(IMainBehaviour? host) => host?.AddTag(Player.TagAddedToHostOnOccupy);
}
