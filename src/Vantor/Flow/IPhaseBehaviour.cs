namespace Vantor;

/// <summary>A behavior that receives the pools before it is notified of a phase.</summary>
public interface IPhaseBehaviour
{
    void Configure(IScriptableObjectPool? soPool, ISceneObjectPoolKeeper? goPool);
}
