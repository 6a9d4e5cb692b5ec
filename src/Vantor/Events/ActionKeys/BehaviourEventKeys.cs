namespace Vantor;

/// <summary>Identifies an event owned by a behavior.</summary>
public abstract class BaseBehaviourEventKey : DataAsset;

public sealed class BehaviourEventKey : BaseBehaviourEventKey;

public abstract class BehaviourEventKey<T> : BaseBehaviourEventKey;
