namespace Drevno;

/// <summary>A component whose object the <see cref="CollectorManager"/> can destroy after a delay.</summary>
public interface ITimedDestroyable
{
    /// <summary>The delay in seconds.</summary>
    float DestroyTime { get; set; }

    SceneObject SceneObject { get; }
}
