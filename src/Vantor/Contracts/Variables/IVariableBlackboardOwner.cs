namespace Vantor;

/// <summary>An object that owns a blackboard.</summary>
public interface IVariableBlackboardOwner : ICastableInterface
{
    IVariableBlackboard VariableBlackboard { get; }

    void PrepareDataIfNot();
}
