namespace Vantor;

/// <summary>Names an event that a behaviour keeps.</summary>
public abstract class BaseBehaviourEventKey : DataAsset;

public sealed class BehaviourEventKey : BaseBehaviourEventKey;

public abstract class BehaviourEventKey<T> : BaseBehaviourEventKey;
