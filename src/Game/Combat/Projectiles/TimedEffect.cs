namespace Game;

internal static class TimedEffect
{
    /// <summary>Creates an effect outside any pool and destroys it after the duration of its first particle system.</summary>
    public static void Spawn(SceneObject? template, Vector3 position, Quaternion rotation)
    {
        if (!Alive(template))
            return;
        var effect = Instantiate(template, position, rotation);
        Destroy(effect, effect.GetComponentInChildren<ParticleSystem>()?.Duration ?? 0);
    }
}
