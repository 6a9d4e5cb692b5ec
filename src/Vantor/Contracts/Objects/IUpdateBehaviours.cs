namespace Vantor;

/// <summary>A source of calls for every frame.</summary>
public interface IUpdateBehaviour : ICastableInterface
{
    event Action onUpdate;
}

/// <summary>A source of calls for every physics step.</summary>
public interface IFixedUpdateBehaviour : ICastableInterface
{
    event Action onFixedUpdate;
}

/// <summary>A source of calls after every frame.</summary>
public interface ILateUpdateBehaviour : ICastableInterface
{
    event Action onLateUpdate;
}
