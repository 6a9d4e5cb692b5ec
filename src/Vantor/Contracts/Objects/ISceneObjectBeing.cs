namespace Vantor;

/// <summary>Tells when its object goes away: destroyed, or back in its pool.</summary>
public interface ISceneObjectBeing : IComponentInterface
{
    /// <summary>Comes with both of the others.</summary>
    event Action<ISceneObjectBeing> onAnyDispose;

    event Action<ISceneObjectBeing> onDestroy;

    event Action<ISceneObjectBeing> onReturnPool;
}
