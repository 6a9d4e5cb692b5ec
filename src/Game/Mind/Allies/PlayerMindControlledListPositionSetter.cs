namespace Game;

/// <summary>
/// Assigns each ally a formation position around the mind; positions are reused if there are more allies.
/// </summary>
public sealed class PlayerMindControlledListPositionSetter : PlayerState
{
    protected override void OnBBMainEnter()
    {
        base.OnBBMainEnter();
        this.OnUpdate(s => s.AssignPosts());
    }

    private void AssignPosts()
    {
        var (allies, posts) = (Player.MindControlledList.Elements, Player.AllyingTransformList);
        if (posts.Count == 0)
            return;
        for (var i = 0; i < allies.Count; i++)
            if (allies[i].TryGetDataSet<MindControllableDataSet>() is { } ally)
                ally.Destination = posts[i % posts.Count].Position;
    }
}
