namespace Game;

/// <summary>Lets a projectile's trails fade where it ended instead of vanishing with it.</summary>
internal sealed class Trails
{
    private readonly (SceneObject Trail, Transform? Parent, Pose Pose, ParticleSystem? Particles)[] _trails;

    /// <summary>Records the trails' current parents and poses.</summary>
    public Trails(SceneObject?[] trails) =>
        _trails = [
            .. trails
                .OfType<SceneObject>()
                .Select(trail =>
                    (trail, trail.Transform.Parent, Pose.Of(trail.Transform), trail.GetComponent<ParticleSystem>())
                ),
        ];

    public void Detach(Transform? newParent)
    {
        foreach (var (trail, _, _, particles) in _trails)
        {
            if (!Alive(trail))
                continue;
            trail.Transform.SetParent(newParent);
            particles?.Stop();
        }
    }

    public void Reattach()
    {
        foreach (var (trail, parent, pose, particles) in _trails)
        {
            if (!Alive(trail) || trail.Transform.Parent == parent)
                continue;
            trail.Transform.SetParent(parent);
            trail.Transform.SetLocalPose(pose);
            particles?.Play();
        }
    }

    /// <summary>Destroys each trail once its last particle has died.</summary>
    public void DestroyWhenFaded()
    {
        foreach (var (trail, _, _, particles) in _trails)
            Destroy(trail, particles?.Lifetime ?? 0);
    }
}
