namespace Vantor;

/// <summary>Enables and disables a group of colliders, sets their layer and ignores their collisions with others.</summary>
public sealed class ColliderHandler : BaseColliderHandler
{
    private readonly HashSet<Collider> _ignored = [];

    public void SetLayer(string layerName) => Colliders.Select(collider => collider.SceneObject).SetLayer(layerName);

    public void AddIgnoredColliders(List<Collider> colliders)
    {
        foreach (var other in colliders)
        {
            Ignore(other, true);
            _ignored.Add(other);
        }
    }

    public void RestoreCurrentIgnores()
    {
        foreach (var other in _ignored)
            Ignore(other, false);
        _ignored.Clear();
    }

    private void Ignore(Collider other, bool ignore)
    {
        foreach (var own in Colliders)
            Physics.Ignore(own, other, ignore);
    }
}
