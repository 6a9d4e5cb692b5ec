namespace Engine;

/// <summary>Stands in the middle of its members, so that a virtual camera can follow or look at all of them.</summary>
public sealed class CameraTargetGroup : Component, IAfterFrameTick
{
    private readonly List<(Transform Target, float Weight, float Radius)> _members = [];

    /// <summary>Reaches from the middle round every member.</summary>
    public float Radius { get; private set; }

    public int Count => _members.Count;

    public void AddMember(Transform target, float weight, float radius) => _members.Add((target, weight, radius));

    public void RemoveMember(Transform target) => _members.RemoveAll(member => member.Target == target);

    public void AfterFrameTick()
    {
        var sum = Vector3.Zero;
        var weights = 0f;
        foreach (var (target, weight, _) in _members)
        {
            if (!Alive(target))
                continue;
            sum += target.Position * weight;
            weights += weight;
        }
        if (weights <= 0)
            return;
        var middle = sum / weights;
        Radius = 0;
        foreach (var (target, _, radius) in _members)
            if (Alive(target))
                Radius = Math.Max(Radius, Vector3.Distance(middle, target.Position) + radius);
        Transform.Position = middle;
    }
}
