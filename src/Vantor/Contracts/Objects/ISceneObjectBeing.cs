namespace Vantor;

/// <summary>Raises events when its object is destroyed or returned to its pool.</summary>
public interface ISceneObjectBeing : IComponentInterface
{
    /// <summary>Raised along with both <see cref="onDestroy"/> and <see cref="onReturnPool"/>.</summary>
    event Action<ISceneObjectBeing> onAnyDispose;

    event Action<ISceneObjectBeing> onDestroy;

    event Action<ISceneObjectBeing> onReturnPool;
}
