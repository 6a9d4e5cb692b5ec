namespace Vantor;

/// <summary>Raises an event every frame.</summary>
public interface IUpdateBehaviour : ICastableInterface
{
    event Action onUpdate;
}

/// <summary>Raises an event every physics step.</summary>
public interface IFixedUpdateBehaviour : ICastableInterface
{
    event Action onFixedUpdate;
}

/// <summary>Raises an event at the end of every frame.</summary>
public interface ILateUpdateBehaviour : ICastableInterface
{
    event Action onLateUpdate;
}
