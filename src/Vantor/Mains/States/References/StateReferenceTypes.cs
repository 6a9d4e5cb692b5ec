/*
 * Options that tell state references where to look and how an empty state behaves.
 */
namespace Vantor;

public enum StateType
{
    MonoState,
    AssetState,
}

public enum MonoStateFindMethod
{
    Serialized,
    Key,
    Transform,
}

public enum EmptyStateType
{
    Stay,
    FinishSelfImmediately,
}
