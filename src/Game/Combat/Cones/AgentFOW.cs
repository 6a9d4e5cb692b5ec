using System.Collections;

namespace Game;

/// <summary>A view cone that locks onto the first player it sees until the search is restarted.</summary>
public sealed class AgentFOW : RayFanCone
{
    [Serialized]
    public bool EnableFOW;

    [Serialized]
    public bool updateEveryFrame = true;

    /// <summary>Seconds between passes when it doesn't update every frame.</summary>
    [Serialized]
    public float updateInterval = 0.1f;

    protected override void WhenStarted()
    {
        base.WhenStarted();
        StartRoutine(UpdateCone());
    }

    private IEnumerator UpdateCone()
    {
        var delay = updateEveryFrame ? Wait.EndOfFrame : Wait.Seconds(updateInterval);
        while (true)
        {
            while (!EnableFOW)
                yield return null;
            CalculatePoints();
            yield return delay;
            ProcessRaycastHits();
            if (updateEveryFrame)
                yield return null;
        }
    }

    private void CalculatePoints()
    {
        foreach (var ray in CastObstacleRays())
        {
            if (!FindsTargets)
                return;
            visibleTargets.Clear();
            if (FindTarget(ray) is not ({ SceneObject.Tag: "Player" }, var player))
                continue;
            visibleTargets.Add(player);
            FindsTargets = false;
        }
    }
}
