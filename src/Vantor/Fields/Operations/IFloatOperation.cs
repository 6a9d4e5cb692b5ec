namespace Vantor;

/// <summary>A running change of a float variable.</summary>
public interface IFloatOperation
{
    void CheckoutStart();

    /// <summary>Ends the operation and takes back what it changed, if it is meant to.</summary>
    void CheckoutExit();

    void Update();

    /// <summary>Hands the record back for reuse.</summary>
    void Return();

    /// <summary>The same effect was applied again by the same applier.</summary>
    void OnReapply();

    /// <summary>Raised when the operation ends by itself.</summary>
    event Action<SceneObject, GeneralFloatOperationEffect> onFinish;
}
