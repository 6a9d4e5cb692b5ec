namespace Vantor;

/// <summary>Identifies an action with one argument.</summary>
public class ActionKey<T1> : BaseActionKey;

public class ActionKey<T1, T2> : BaseActionKey;

public class ActionKey<T1, T2, T3> : BaseActionKey;

public class ActionKey<T1, T2, T3, T4> : BaseActionKey;

public sealed class TransformActionKey : ActionKey<Transform>;
