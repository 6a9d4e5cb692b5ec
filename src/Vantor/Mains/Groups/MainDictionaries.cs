namespace Vantor;

/// <summary>Maps mains to numbers, such as detection progress.</summary>
public sealed class MainToFloatDictionary : Dictionary<IMainBehaviour, float>;

public sealed class MainToIntDictionary : Dictionary<IMainBehaviour, int>;
