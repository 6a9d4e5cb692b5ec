namespace Engine;

/// <summary>
/// Stays at the weighted center of its members, so that a virtual camera can follow or look at all of them.
/// </summary>
public sealed class CameraTargetGroup : Component, IAfterFrameTick
{
    private readonly List<(Transform Target, float Weight, float Radius)> _members = [];

    /// <summary>The radius of a sphere around the center that encloses every member.</summary>
    public float Radius { get; private set; }

    public int Count => _members.Count;

    public void AddMember(Transform target, float weight, float radius) => _members.Add((target, weight, radius));

    public void RemoveMember(Transform target) => _members.RemoveAll(member => member.Target == target);

    public void AfterFrameTick()
    {
        var sum = Vector3.Zero;
        var totalWeight = 0f;
        foreach (var (target, weight, _) in _members)
        {
            if (!Alive(target))
                continue;
            sum += target.Position * weight;
            totalWeight += weight;
        }
        if (totalWeight <= 0)
            return;
        var center = sum / totalWeight;
        Radius = 0;
        foreach (var (target, _, radius) in _members)
            if (Alive(target))
                Radius = Math.Max(Radius, Vector3.Distance(center, target.Position) + radius);
        Transform.Position = center;
    }
}
