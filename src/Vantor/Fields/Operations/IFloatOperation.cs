namespace Vantor;

/// <summary>An active modification of a float variable.</summary>
public interface IFloatOperation
{
    void CheckoutStart();

    /// <summary>Ends the operation and, if configured, reverts its changes.</summary>
    void CheckoutExit();

    void Update();

    /// <summary>Returns the operation to its pool.</summary>
    void Return();

    /// <summary>Called when the same applier applies the same effect again.</summary>
    void OnReapply();

    /// <summary>Raised when the operation completes on its own.</summary>
    event Action<SceneObject, GeneralFloatOperationEffect> onFinish;
}
